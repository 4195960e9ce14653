import type { Check, FormValues } from '@/components/fields/checks';
import { AppConfiguration } from '@/foundation/configuration';
import type { Dictionary } from '@/foundation/localization/dictionary';
import type { ReviewedProduct } from '@/foundation/navigation/params/catalogue';
import type { PostQuestionRequest } from '@/foundation/records/reviews';
import { Regex } from '@/foundation/validation/regex';

export type QuestionField = 'name' | 'email' | 'questionAnswer';

const NUMBER_OR_BLANK = /^\s*([+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?)?\s*$/i;

/** An e-mail address will do, or a phone number of ten digits. */
export const contactChecks = ({ login: { validation } }: Dictionary): Check[] => [
  {
    passes: (text) => NUMBER_OR_BLANK.test(text) || Regex.regexEmail.test(text),
    message: validation.invalidEmail,
  },
  {
    passes: (text) => !NUMBER_OR_BLANK.test(text) || Regex.regexPhoneTenDigit.test(text),
    message: validation.invalidPhone,
  },
];

export const questionRequest = (
  { name, email, questionAnswer }: FormValues<QuestionField>,
  product: ReviewedProduct | undefined,
): PostQuestionRequest => ({
  product_tags: '1',
  review_content: questionAnswer,
  display_name: name,
  email,
  appkey: AppConfiguration.yotpoKey,
  sku: product?.sku ?? '',
  product_title: product?.name ?? '',
  product_url: `${AppConfiguration.deepLinkBseUrl}/`,
});
