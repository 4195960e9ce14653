/*
 * Turns an HTML string into native text. `readHtml` splits it into paragraphs, each with a heading
 * flag, a list depth, a marker and runs of equally styled text. Each paragraph becomes a row with
 * an optional marker column, and `MarkedText` draws its runs nested in one text, so that they wrap
 * together.
 */
import { StyleSheet, View } from 'react-native';
import { Text, type TextProps } from '@/components/basics/Text';
import { space } from '@/foundation/theme/tokens';
import { OPEN_SANS } from '@/foundation/theme/typography';
import { openLink } from '@/platform/links';
import { readHtml, type Run } from './readHtml';

interface HtmlTextProps extends Pick<TextProps, 'variant' | 'tone'> {
  html: string;
}

/** Descriptions and terms that the back end writes in HTML, set in the client's own type. */
export function HtmlText({ html, variant, tone }: HtmlTextProps) {
  // The first list level isn't padded, as its marker column already sets the words in: depths 0
  // and 1 give 0, depth 2 gives 20 and depth 3 gives 40. An item without a marker still gets the
  // column, which keeps its words in line with the others.
  return (
    <View style={styles.paragraphs}>
      {readHtml(html).map(({ runs, heading, depth, marker }, index) => (
        <View
          key={index}
          style={[styles.paragraph, { paddingLeft: Math.max(0, depth - 1) * INDENT }]}
        >
          {depth > 0 || marker ? (
            <Text variant={variant} tone="secondary" style={styles.marker}>
              {marker}
            </Text>
          ) : null}
          <Text
            role={heading ? 'heading' : undefined}
            variant={variant}
            tone={heading ? 'ink' : tone}
            style={[styles.words, heading && styles.bold]}
          >
            {runs.map((run, position) => (
              <MarkedText key={position} {...run} />
            ))}
          </Text>
        </View>
      ))}
    </View>
  );
}

function MarkedText({ text, bold, italic, underlined, struck, link }: Run) {
  // Only a run with a link gets the role, tone and press handler; spreading undefined adds
  // nothing.
  const linking = link && ({ role: 'link', tone: 'link', onPress: () => openLink(link) } as const);
  return (
    <Text
      {...linking}
      struck={struck}
      style={[
        bold && styles.bold,
        italic && styles.italic,
        (underlined || link !== undefined) && styles.underlined,
      ]}
    >
      {text}
    </Text>
  );
}

/**
 * Must stand above `styles`, which reads it as soon as the module loads; `HtmlText` reads it only
 * when rendering.
 */
const INDENT = 20;

const styles = StyleSheet.create({
  paragraphs: { gap: space.sm },
  paragraph: { flexDirection: 'row' },
  marker: { minWidth: INDENT, paddingRight: space.xs },
  words: { flexShrink: 1 },
  bold: { fontFamily: OPEN_SANS.semiBold },
  italic: { fontStyle: 'italic' },
  underlined: { textDecorationLine: 'underline' },
});
