import { StyleSheet, View } from 'react-native';
import { Divider } from '@/components/basics/Divider';
import { Button } from '@/components/buttons/Button';
import { Notice, type NoticeProps } from '@/components/content/Notice';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { space } from '@/foundation/theme/tokens';

interface ProductMessageWidgetProps extends NoticeProps {
  onPressGotIt: () => void;
  /** "notify" leaves out the line above the button. */
  from?: string;
  buttonText?: string;
  busy?: boolean;
}

/** The content of a sheet that only has something to say. */
export function ProductMessageWidget({
  onPressGotIt,
  from,
  buttonText,
  busy,
  ...notice
}: ProductMessageWidgetProps) {
  const { localize } = useLocalization();
  useAnnouncement(notice.message || notice.title);
  return (
    <View style={styles.widget}>
      <View style={styles.words}>
        <Notice {...notice} />
      </View>
      {from !== 'notify' && <Divider style={styles.line} />}
      <Button
        title={buttonText || localize.fPCProductDetail.gotIt}
        busy={busy}
        onPress={() => onPressGotIt()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  widget: { flexGrow: 1, gap: space.md },
  words: { flexGrow: 1, justifyContent: 'center', paddingBottom: space.md },
  line: { marginHorizontal: -space.lg },
});
