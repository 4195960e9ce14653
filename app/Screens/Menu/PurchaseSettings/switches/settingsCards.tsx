import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { HtmlText } from '@/components/content/HtmlText';
import { space } from '@/foundation/theme/tokens';

export function ErrorMessage({ text }: { text: string }) {
  return (
    <View style={styles.error}>
      <Icon name="alert" size={16} tone="danger" />
      <Text variant="caption" tone="danger" style={styles.fill}>
        {text}
      </Text>
    </View>
  );
}

/** Says what the customer misses while the feature is off. `desc` is HTML. */
export function UnlockFastBuyContent({ title, desc }: { title?: string; desc?: string }) {
  if (!title && !desc) return null;
  return (
    <Card tinted style={styles.compact}>
      {title ? (
        <Text role="heading" variant="subtitle">
          {title}
        </Text>
      ) : null}
      {desc ? <HtmlText html={desc} variant="caption" tone="secondary" /> : null}
    </Card>
  );
}

interface DetailCardProps {
  title: string;
  notFilled: boolean;
  /** Shown while the prerequisite is not filled. */
  textMessage: string;
  onPress: () => void;
}

/** One prerequisite, which leads to the page that sets it. */
export function DetailCardView({ title, notFilled, textMessage, onPress }: DetailCardProps) {
  return (
    <Touchable
      label={`${title}, ${notFilled ? textMessage : 'complete'}`}
      feedback="sink"
      style={styles.compact}
      onPress={() => onPress()}
    >
      <Card style={styles.row}>
        <Icon
          name={notFilled ? 'closeCircle' : 'checkCircle'}
          size={22}
          tone={notFilled ? 'muted' : 'success'}
        />
        <Text variant="bodyStrong" style={styles.fill}>
          {title}
        </Text>
        <Icon name="chevronRight" size={18} tone="muted" />
      </Card>
      {notFilled && <ErrorMessage text={textMessage} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  compact: { gap: space.xs },
  row: { flexDirection: 'row', alignItems: 'center' },
  error: { flexDirection: 'row', gap: space.xs, paddingHorizontal: space.xs },
});
