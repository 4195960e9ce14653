import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { space } from '@/foundation/theme/tokens';

interface Props {
  question: string;
  answer: string;
  onPress: () => void;
}

/** The line that leads from signing in to joining, and back. */
export function OtherWayIn({ question, answer, onPress }: Props) {
  return (
    <View style={styles.line}>
      <Text tone="secondary">{question}</Text>
      <Button
        variant="link"
        size="medium"
        title={answer}

        onPress={onPress}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    columnGap: space.xs,
  },
});
