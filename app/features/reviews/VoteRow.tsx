import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import type { Votable, VoteDirection } from '@/foundation/records/reviews';
import { color, radius, space } from '@/foundation/theme/tokens';
import { countOf } from './feedbackFacts';

const ICON_SIZE = 16;

const BUTTONS = {
  up: { name: 'Helpful', icon: 'thumbUp', count: 'votes_up', mark: 'upVoted' },
  down: { name: 'Not helpful', icon: 'thumbDown', count: 'votes_down', mark: 'downVoted' },
} as const;

interface VoteRowProps {
  entry: Votable;
  /** The vote on this entry that awaits its answer. */
  pending?: VoteDirection;
  onVoteUp: (id: number) => void;
  onVoteDown: (id: number) => void;
}

/** An entry takes one vote, up or down. */
export function VoteRow({ onVoteUp, onVoteDown, ...state }: VoteRowProps) {
  return (
    <View style={styles.row}>
      <VoteButton direction="up" onVote={onVoteUp} {...state} />
      <VoteButton direction="down" onVote={onVoteDown} {...state} />
    </View>
  );
}

interface VoteButtonProps extends Pick<VoteRowProps, 'entry' | 'pending'> {
  direction: VoteDirection;
  onVote: (id: number) => void;
}

function VoteButton({ direction, entry, pending, onVote }: VoteButtonProps) {
  const { name, icon, count, mark } = BUTTONS[direction];
  const votes = countOf(entry[count]);
  const isChosen = Boolean(entry[mark]);
  const hasVote = Boolean(entry.upVoted || entry.downVoted);
  const unchosenTone = hasVote ? 'muted' : 'secondary';
  const tone = isChosen ? 'accent' : unchosenTone;

  return (
    <Touchable
      label={`${name}, ${votes}${isChosen ? ', your vote' : ''}`}
      aria-busy={pending === direction}
      disabled={hasVote || pending !== undefined}
      hitSlop={{ top: 6, bottom: 6 }}
      style={[styles.button, isChosen && styles.chosen]}
      onPress={() => onVote(entry.id)}
    >
      {pending === direction ? (
        <ActivityIndicator aria-hidden color={color.accent} style={styles.spinner} />
      ) : (
        <Icon name={icon} size={ICON_SIZE} tone={tone} filled={isChosen} />
      )}
      <Text variant="captionStrong" tone={tone} tabular>
        {votes}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.sm },
  button: {
    height: 32,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    paddingHorizontal: space.md,
    borderWidth: 1,
    borderColor: color.line,
    borderRadius: radius.pill,
  },
  chosen: { borderColor: color.accentTint, backgroundColor: color.accentTint },
  spinner: { width: ICON_SIZE, height: ICON_SIZE, transform: [{ scale: 0.8 }] },
});
