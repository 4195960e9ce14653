import { useState } from 'react';
import { Keyboard, type TextInputInstance } from 'react-native';
import type { InputProps } from '@/components/basics/Input';
import { useDraft } from '@/foundation/drafts';
import { isFocusReturning } from '@/platform/focus';
import { firstFailure, type Check, type FormValues } from './checks';
import type { TextFieldProps } from './TextField';

export interface FieldRules<Name extends string> {
  /** The floating label, the placeholder and the name for screen readers. */
  label: string;
  placeholder?: string;
  /** Holds until the field is changed, so it may arrive after the first render. */
  initial?: string;
  /** Keyboard, capitals, autofill. */
  input?: InputProps;
  /** Rewrites what is typed, as it is typed. Drop only separators: the rest is for the checks. */
  format?: (text: string) => string;
  /** What is checked and sent of a text. Without it, all but the outer blanks. */
  read?: (text: string) => string;
  /** Run on submit, in this order; the first to fail gives the message. */
  checks?: readonly Check<Name>[];
  /** Run on every keystroke. */
  liveChecks?: readonly Check<Name>[];
  /** Not part of the form at present: neither checked nor waited for. */
  skipped?: boolean;
  /** May stay empty without keeping `isFilled` false. */
  optional?: boolean;
  /** Its return key submits the form, once that is filled. */
  submits?: boolean;
  /** Hidden, never kept in a draft, and sent to the last blank. */
  password?: boolean;
}

/** How far the saving of what was entered is. */
export interface Submission {
  busy?: boolean;
  /** Why it was not saved. */
  problem?: string;
}

interface FormOptions {
  /** Whether a submit shows every failed check, or only the first. */
  errors?: 'all' | 'first';
  /** Under which name what was typed outlasts the form. */
  draft?: string;
  /** While it is being saved: a correction would be lost when the form closes. */
  locked?: boolean;
  /** From `useSubmission`. It locks the form while it is `busy`, and its `problem` shows until the next try. */
  submission?: Submission;
}

type Texts<Name extends string> = Partial<Record<Name, string>>;

/** Under `form` stands what no single field has caused. It shows above the button. */
type Errors<Name extends string> = Texts<Name> & { form?: string };

function readText({ password, read }: Pick<FieldRules<never>, 'password' | 'read'>, text: string) {
  if (password) return text;
  return read ? read(text) : text.trim();
}

const tableOf = <Name extends string, Value>(names: Name[], valueFor: (name: Name) => Value) =>
  Object.fromEntries(names.map((name) => [name, valueFor(name)])) as Record<Name, Value>;

/**
 * Runs a form that is described as data. The return key moves through the fields in the order of
 * the description. A failed check focuses its field. An error disappears when the shopper returns to
 * the field or changes it. If the server refuses the form, let `onValid` resolve with the errors.
 * With a `draft`, a form that was left is found as it was, without its passwords.
 */
export function useForm<Name extends string>(
  fields: Record<Name, FieldRules<NoInfer<Name>>>,
  onValid?: (values: FormValues<Name>) => void | Promise<Errors<Name> | void>,
  options: FormOptions = {},
) {
  const { draft, submission, locked = submission?.busy } = options;
  const [texts, setTexts] = useDraft<Texts<Name>>(draft, 'texts', {});
  const [passwords, setPasswords] = useState<Texts<Name>>({});
  const [errors, setErrors] = useState<Errors<Name>>({});
  const [typing, setTyping] = useState<Name>();
  const [inputs] = useState(() => new Map<Name, TextInputInstance | null>());
  const [revealed] = useState(() => new Set<Name>());

  const names = Object.keys(fields) as Name[];
  const active = names.filter((name) => !fields[name].skipped);
  const shown = tableOf(
    names,
    (name) => (fields[name].password ? passwords : texts)[name] ?? fields[name].initial ?? '',
  );
  const values = tableOf(names, (name) => readText(fields[name], shown[name]));
  const isFilled = active.every((name) => fields[name].optional || values[name] !== '');

  const focus = (name: Name) => inputs.get(name)?.focus();

  /** Brings a field into view, and leaves its error on show. */
  function reveal(name: Name) {
    if (!inputs.get(name)) return;
    revealed.add(name);
    focus(name);
  }

  const setError = (name: Name | 'form', message: string | undefined) =>
    setErrors((others) => ({ ...others, [name]: message }));

  const [shownSubmission, setShownSubmission] = useState(submission);
  if (shownSubmission !== submission) {
    setShownSubmission(submission);
    setError('form', submission?.problem);
  }

  function enter(name: Name, text: string | undefined) {
    const set = fields[name].password ? setPasswords : setTexts;
    set((others) => ({ ...others, [name]: text }));
  }

  /** Fills fields from outside, and takes their errors away. */
  function setValues(changed: Texts<Name>) {
    for (const name of Object.keys(changed) as Name[]) {
      enter(name, changed[name]);
      setError(name, undefined);
    }
  }

  function type(name: Name, typed: string) {
    const { format, liveChecks, input } = fields[name];
    const text = format ? format(typed) : typed;
    enter(name, text);
    setTyping(name);
    const value = readText(fields[name], text);
    setError(name, firstFailure(liveChecks, value, { ...values, [name]: value }));
    input?.onChangeText?.(text);
  }

  /** Shows what is wrong, and says whether all is well. */
  function validate() {
    const found: Errors<Name> = tableOf(active, (name) =>
      firstFailure(fields[name].checks, values[name], values),
    );
    const first = active.find((name) => found[name] !== undefined);
    setErrors(first && options.errors === 'first' ? tableOf([first], () => found[first]) : found);
    setTyping(undefined);
    if (first) reveal(first);
    return first === undefined;
  }

  /** Says whether the form was valid. */
  function submit() {
    Keyboard.dismiss();
    const isValid = validate();
    if (isValid) void onValid?.(values)?.then((refused) => refused && setErrors(refused));
    return isValid;
  }

  function reset() {
    setTexts({});
    setPasswords({});
    setErrors({});
  }

  function moveOnFrom(name: Name) {
    const later = active.slice(active.indexOf(name) + 1);
    const next = later.find(
      (other) => inputs.get(other) && fields[other].input?.editable !== false,
    );
    if (next) focus(next);
    else Keyboard.dismiss();
  }

  /** The properties of a text or drop-down field. */
  function field(name: Name) {
    const { label, placeholder = label, password, input, submits } = fields[name];
    return {
      upperPlaceholder: label,
      placeholder,
      error: errors[name],
      isTyping: typing === name,
      password,
      onFocus() {
        const isRevealed = revealed.delete(name);
        if (!isRevealed && !isFocusReturning()) setError(name, undefined);
      },
      onBlur: () => setTyping(undefined),
      textInputConfiguration: {
        returnKeyType: name === active.at(-1) ? 'done' : 'next',
        onSubmitEditing: () => (submits && isFilled ? submit() : moveOnFrom(name)),
        ...input,
        ...(locked && { editable: false }),
        ref: (instance) => void inputs.set(name, instance),
        value: shown[name],
        onChangeText: (text) => type(name, text),
      },
    } satisfies TextFieldProps & { password?: boolean };
  }

  return { values, errors, isFilled, field, setValues, setErrors, validate, submit, reset, focus };
}

export type Form<Name extends string> = ReturnType<typeof useForm<Name>>;
