/*
 * Shows one question with at most one answer, and lets the shopper vote on that answer. The
 * question supplies the byline, while shownAnswerOf settles which answer is shown, and the vote
 * row below works on the same one.
 */
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import type { YotPoQuestion } from '@/foundation/records/reviews';
import { space } from '@/foundation/theme/tokens';
import { FeedbackCard } from './FeedbackCard';
import { shownAnswerOf } from './feedbackFacts';
import type { AnswerVoting } from './useVotes';
import { VoteRow } from './VoteRow';

export function ProductQuestionAnswerCard({
  questionAnswer: question,
  pendingVotes,
  onPressQuestionAnswerVoteUp,
  onPressQuestionAnswerVoteDown,
}: AnswerVoting & { questionAnswer: YotPoQuestion }) {
  // Without an answer both the "A:" turn and the vote row are missing, since votes belong to the
  // answer. Its id also finds its pending vote in pendingVotes.
  const answer = shownAnswerOf(question);
  return (
    <FeedbackCard author={question.asker?.display_name} writtenAt={question.created_at}>
      <View style={styles.exchange}>
        {typeof question.content === 'string' && (
          <Turn mark="Q:" variant="bodyStrong" words={question.content} />
        )}
        {answer && <Turn mark="A:" variant="body" words={answer.content} />}
      </View>
      {answer && (
        <VoteRow
          entry={answer}
          pending={pendingVotes?.get(answer.id)}
          onVoteUp={onPressQuestionAnswerVoteUp}
          onVoteDown={onPressQuestionAnswerVoteDown}
        />
      )}
    </FeedbackCard>
  );
}

interface TurnProps {
  mark: string;
  variant: 'body' | 'bodyStrong';
  words: string;
}

/**
 * The mark stays bold and accented in both turns; variant changes just the words, which sets the
 * question apart from its answer.
 */
function Turn({ mark, variant, words }: TurnProps) {
  return (
    <View style={styles.turn}>
      <Text variant="bodyStrong" tone="accent" style={styles.mark}>
        {mark}
      </Text>
      <Text variant={variant} style={styles.words}>
        {words}
      </Text>
    </View>
  );
}

/**
 * The fixed width of the mark lines up the words of both turns, and wrapped lines stay clear of
 * it.
 */
const styles = StyleSheet.create({
  exchange: { gap: space.sm },
  turn: { flexDirection: 'row' },
  mark: { width: space.xl },
  words: { flex: 1 },
});
