import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { WebPage } from '@/components/content/WebPage';
import { AppConfiguration } from '@/foundation/configuration';
import { color, space } from '@/foundation/theme/tokens';
import { hidingScript } from '@/platform/webView/hidingScript';

const TITLE = 'Report An Issue';

// A survey's first link leads away from it, to the survey service.
const SURVEY_SCRIPT = hidingScript({ hideFirst: ['a'] });

/** The issue-report survey. It fills its container, and its host closes it. */
export function HotjarWebviewComponent({ hotJarURL = '' }: { hotJarURL?: string }) {
  const [surveyURL, setSurveyURL] = useState(hotJarURL || AppConfiguration.issueSurveyURL);
  if (hotJarURL && hotJarURL !== surveyURL) setSurveyURL(hotJarURL);

  return (
    <View style={styles.page}>
      <Text role="heading" variant="subtitle" align="center" style={styles.title}>
        {TITLE}
      </Text>
      <WebPage url={surveyURL} title={TITLE} script={SURVEY_SCRIPT} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: color.surface },
  title: { marginBottom: space.sm },
});
