/*
 * Lists a product's questions with votes on their answers and lets the shopper post a new
 * question. The questions come from the route's parameters and pass through the vote hook, which
 * returns the entries to draw and the props that each card needs. The button to post stands in the
 * footer, or in the empty state when there are no questions, and opens the form sheet. The sheet
 * is handed the author and the post function that this page holds.
 */
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { EmptyState } from '@/components/content/EmptyState';
import { useSheet } from '@/components/overlays/useSheet';
import { ProductQuestionAnswerCard } from '@/features/reviews/ProductQuestionAnswerCard';
import { useAnswerVotes } from '@/features/reviews/useVotes';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showSnackbar } from '@/foundation/messages/messages';
import type { ScreenProps } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useAuthor } from '../author';
import { FeedbackHeader } from '../FeedbackHeader';
import { FeedbackList } from '../FeedbackList';
import { ProductPostQuestionAnswerPage } from './ProductPostQuestionAnswerPage';
import { useQuestionPost } from './useQuestionPost';

/** Shows the questions it was opened with; it loads none of its own. */
export function ProductQuestionAnswerPage({ params }: ScreenProps<'ProductQuestionAnswer'>) {
  const { product, questionAnswers } = params;
  const { goBack } = useNavigate();
  const { questionAnswer: texts, postQuestion } = useLocalization().localize;
  const { questions, voting } = useAnswerVotes(questionAnswers?.questions ?? [], {
    tell: showSnackbar,
  });
  const author = useAuthor();
  // Held by the page and not by the sheet, so the token is requested when the page opens and is
  // kept from one opening of the sheet to the next.
  const post = useQuestionPost();
  const sheet = useSheet();

  const isEmpty = questions.length === 0;
  // The one button is used in two places. It is primary in the empty state, where it is the main
  // thing to do, and secondary below a list.
  const postButton = (
    <Button
      title={postQuestion.postYourQuestionBtn}
      variant={isEmpty ? 'primary' : 'secondary'}
      onPress={sheet.open}
    />
  );
  const invitation = (
    <>
      <Text variant="caption" tone="secondary" align="center">
        {texts.message.didnotGetRightAnswer}
      </Text>
      {postButton}
    </>
  );

  // The footer is dropped when the list is empty, so the button does not show twice. The sheet is
  // mounted only while it is open and the author is known, so each opening starts with fresh form
  // state.
  return (
    <Screen
      header={<FeedbackHeader title="Question & Answer" onPressBack={goBack} />}
      footer={!isEmpty && invitation}
    >
      <FeedbackList
        entries={questions}
        total={questionAnswers?.total_questions ?? questions.length}
        renderEntry={(entry) => <ProductQuestionAnswerCard questionAnswer={entry} {...voting} />}
        empty={
          <EmptyState icon="chat" title={texts.message.noQuestionAnswer}>
            {postButton}
          </EmptyState>
        }
      />
      {sheet.isOpen && author && (
        <ProductPostQuestionAnswerPage
          product={product}
          author={author}
          post={post}
          onWriteQuestionClose={sheet.close}
        />
      )}
    </Screen>
  );
}
