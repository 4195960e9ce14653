import { useState } from 'react';
import { Keyboard } from 'react-native';
import { matches, required } from '@/components/fields/checks';
import { EMAIL_INPUT } from '@/components/fields/emailInput';
import { useForm } from '@/components/fields/useForm';
import { forgetDraft, useDraft } from '@/foundation/drafts';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showSnackbar } from '@/foundation/messages/messages';
import type { ReviewScreenParams } from '@/foundation/navigation/params/catalogue';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { Regex } from '@/foundation/validation/regex';
import { YotPoWriteReviewAction, YotPoWriteReviewDataClearAction } from '@/state/actions/reviews';
import { useAppDispatch } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { useAuthor } from '../author';
import { reviewRequest, type ReviewField } from './reviewRequest';

const WORDS = { autoCapitalize: 'words' } as const;

export function useReviewForm(params: ReviewScreenParams['WriteAReview']) {
  const dispatch = useAppDispatch();
  const { goBack } = useNavigate();
  const { validation, message, ...labels } = useLocalization().localize.writeAReview;
  const author = useAuthor();
  const draft = `review of ${params.productSKU}`;
  const [rating, setRating] = useDraft(draft, 'rating', 0);
  const [lacksRating, setLacksRating] = useState(false);
  const [wasRefused, setWasRefused] = useState(false);

  const storedEmail = author?.email ?? '';
  const asksForEmail = wasRefused || !Regex.regexEmail.test(storedEmail);

  const fields = {
    nickName: { label: labels.nickName, input: WORDS, checks: [required(validation.emptyName)] },
    email: {
      label: labels.email,
      initial: storedEmail,
      skipped: !asksForEmail,
      input: EMAIL_INPUT,
      checks: [required(validation.emptyEmail), matches(Regex.regexEmail, validation.invalidEmail)],
    },
    title: { label: labels.title, input: WORDS, checks: [required(validation.emptyTitle)] },
    review: { label: labels.review, input: WORDS, checks: [required(validation.emptyReview)] },
  };
  const form = useForm<ReviewField>(fields, undefined, { draft });

  const post = useRequest(YotPoWriteReviewAction, {
    onSettled: ({ kind }) => {
      if (kind === 'success') forgetDraft(draft);
    },
    onSuccess: () => {
      showSnackbar(message.reviewSubmitted);
      setRating(0);
      form.reset();
      goBack();
    },
    onFailure: ({ kind, httpStatus, reason, message: unconfirmed }) => {
      form.setErrors({
        form: httpStatus ? (reason ?? message.reviewSubmittedError) : unconfirmed,
      });
      // It may be the stored address that the service objects to.
      if (kind === 'refused') setWasRefused(true);
    },
  });

  function rate(stars: number) {
    setRating(stars);
    setLacksRating(false);
  }

  function submit() {
    Keyboard.dismiss();
    setLacksRating(rating === 0);
    if (!form.validate() || rating === 0) return;

    // A guest may have typed an address, and then signed in.
    const email = asksForEmail ? form.values.email : storedEmail;
    const request = reviewRequest(params, rating, { ...form.values, email });
    void post.send(request).then(() => dispatch(YotPoWriteReviewDataClearAction()));
  }

  return {
    /** It is known which fields to show. */
    isReady: author !== undefined,
    asksForEmail,
    field: form.field,
    rating,
    problem: form.errors.form,
    ratingError: lacksRating ? validation.selectRating : undefined,
    rate,
    isPosting: post.pending,
    submit,
  };
}
