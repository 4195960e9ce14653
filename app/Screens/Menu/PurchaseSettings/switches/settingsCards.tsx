import { StyleSheet, View } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { HtmlText } from '@/components/content/HtmlText';
import { space } from '@/foundation/theme/tokens';

interface StepNoteProps {
  text: string;
  /** The customer has tried to switch the feature on without it. */
  isUrgent: boolean;
}

export function StepNote({ text, isUrgent }: StepNoteProps) {
  const tone = isUrgent ? 'danger' : 'secondary';
  return (
    <View style={styles.note}>
      {isUrgent && <Icon name="alert" size={16} tone={tone} />}
      <Text variant="caption" tone={tone} style={styles.fill}>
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
  isUrgent: boolean;
  /** Shown while the prerequisite is not filled. */
  textMessage: string;
  onPress: () => void;
}

/** One prerequisite, which leads to the page that sets it. */
export function DetailCardView(props: DetailCardProps) {
  const { title, notFilled, isUrgent, textMessage, onPress } = props;
  return (
    <Touchable
      label={`${title}, ${notFilled ? textMessage : 'complete'}`}
      feedback="sink"
      style={styles.compact}
      onPress={() => onPress()}
    >
      <Card style={styles.row}>
        <Icon
          name={notFilled ? 'info' : 'checkCircle'}
          size={22}
          tone={notFilled ? 'muted' : 'success'}
        />
        <Text variant="bodyStrong" style={styles.fill}>
          {title}
        </Text>
        <Icon name="chevronRight" size={18} tone="muted" />
      </Card>
      {notFilled && <StepNote text={textMessage} isUrgent={isUrgent} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  compact: { gap: space.xs },
  row: { flexDirection: 'row', alignItems: 'center' },
  note: { flexDirection: 'row', gap: space.xs, paddingHorizontal: space.xs },
});
