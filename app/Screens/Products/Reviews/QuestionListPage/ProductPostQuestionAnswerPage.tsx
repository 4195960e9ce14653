/*
 * Shows the form for a new question in a sheet and takes it through to the posted result. The
 * stored author fills the name and email, and either one is asked for only when the stored value
 * is unusable or the service has refused a post. On submit the values become a request that goes
 * to the given post function. Its outcome either leaves the sheet open with an error in the
 * footer, or clears the draft, shows a snackbar and closes the sheet.
 */
import { useState } from 'react';
import { Button } from '@/components/buttons/Button';
import type { FormValues } from '@/components/fields/checks';
import { contactChecks, phoneOrEmail } from '@/components/fields/contactField';
import { EMAIL_INPUT } from '@/components/fields/emailInput';
import { FieldError } from '@/components/fields/FieldError';
import { PrimaryMultilineTextInput, PrimaryTextInput } from '@/components/fields/textInputs';
import { useForm } from '@/components/fields/useForm';
import { PrimaryLoader } from '@/components/overlays/PrimaryLoader';
import { Sheet } from '@/components/overlays/Sheet';
import { forgetDraft } from '@/foundation/drafts';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showSnackbar } from '@/foundation/messages/messages';
import type { ReviewedProduct } from '@/foundation/navigation/params/catalogue';
import type { Author } from '../author';
import { questionRequest, type QuestionField } from './questionForm';
import type { PostQuestion } from './useQuestionPost';

interface PostQuestionProps {
  product?: ReviewedProduct;
  author: Author;
  post: PostQuestion;
  onWriteQuestionClose: () => void;
}

/** The sheet with the question form, mounted for one opening. */
export function ProductPostQuestionAnswerPage({
  product,
  author: { name = '', email = '' },
  post,
  onWriteQuestionClose,
}: PostQuestionProps) {
  const { localize } = useLocalization();
  const texts = localize.postQuestion;
  // The draft is keyed by sku, so text typed for one product does not turn up under another.
  const draft = `question ${product?.sku}`;
  const [isPosting, setIsPosting] = useState(false);
  const [wasRefused, setWasRefused] = useState(false);

  const checks = contactChecks(localize.login.validation);
  const asksForName = wasRefused || !name.trim();
  // A stored email that is present but fails the contact checks, such as "olivia@", is asked for
  // again just like a missing one.
  const asksForEmail = wasRefused || !email || !checks.every(({ passes }) => passes(email, {}));

  async function submit(values: FormValues<QuestionField>) {
    setIsPosting(true);
    const outcome = await post(questionRequest(values, product));
    setIsPosting(false);
    // With no outcome there is nothing to tell: the sheet stays open and the draft is kept.
    if (!outcome) return;
    if (!outcome.isAccepted) {
      // A refusal may be down to the contact details, so both fields appear, and they stay for as
      // long as this sheet is mounted.
      if (outcome.isRefused) setWasRefused(true);
      return { form: outcome.message ?? texts.message.questionError };
    }
    // The draft goes only after acceptance. Clearing it earlier would lose the text when a post
    // fails.
    forgetDraft(draft);
    showSnackbar(texts.message.questionSubmitted);
    onWriteQuestionClose();
  }

  // A skipped field is not shown, yet its initial value still reaches submit, so a known
  // customer's name and email are posted without being asked for.
  const form = useForm<QuestionField>(
    {
      name: {
        label: texts.name,
        initial: name,
        skipped: !asksForName,
        input: { autoCapitalize: 'none' },
      },
      email: {
        label: localize.forgotPassword.email,
        initial: email,
        skipped: !asksForEmail,
        input: EMAIL_INPUT,
        read: phoneOrEmail,
        checks,
      },
      questionAnswer: {
        label: texts.writeAQuestion,
        input: { autoCapitalize: 'words' },
        // Returns the text unchanged, so spaces around the question are posted as typed.
        read: (text) => text,
      },
    },
    submit,
    { draft },
  );

  return (
    <>
      <Sheet
        open
        title={texts.postAQuestion}
        footer={
          <>
            <FieldError error={form.errors.form} />
            <Button
              title={texts.buttonTitleSubmit}
              disabled={!form.isFilled}
              busy={isPosting}
              onPress={form.submit}
            />
          </>
        }
        closeOnDragDown={false}
        onClose={onWriteQuestionClose}
      >
        {asksForName && <PrimaryTextInput {...form.field('name')} />}
        {asksForEmail && <PrimaryTextInput {...form.field('email')} />}
        <PrimaryMultilineTextInput {...form.field('questionAnswer')} />
      </Sheet>
      <PrimaryLoader visible={isPosting} />
    </>
  );
}
