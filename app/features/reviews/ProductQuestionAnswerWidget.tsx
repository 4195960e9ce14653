import { useLocalization } from '@/foundation/localization/useLocalization';
import type { YotPoQuestion } from '@/foundation/records/reviews';
import { FeedbackBlock } from './FeedbackBlock';
import { ProductQuestionAnswerCard } from './ProductQuestionAnswerCard';
import type { AnswerVoting } from './useVotes';

export interface ProductQuestionAnswerWidgetProps extends AnswerVoting {
  questionAnswers?: readonly YotPoQuestion[];
  onPressProductQuestionAnswerViewAll: () => void;
}

/** The first question with its answer. `useProductFeedback` feeds it. */
export function ProductQuestionAnswerWidget({
  questionAnswers,
  onPressProductQuestionAnswerViewAll: onPress,
  ...voting
}: ProductQuestionAnswerWidgetProps) {
  const texts = useLocalization().localize.questionAnswer;
  const first = questionAnswers?.[0];

  return (
    <FeedbackBlock
      title={texts.questionAnswer}
      viewAll={questionAnswers && { title: texts.viewAll, onPress }}
    >
      {first && <ProductQuestionAnswerCard questionAnswer={first} {...voting} />}
    </FeedbackBlock>
  );
}
