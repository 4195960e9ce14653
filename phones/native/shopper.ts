/** Somebody's account with Google, Facebook or Apple. */
export interface SocialAccount {
  id: string;
  firstName: string;
  lastName: string;
  email: string | null;
}

interface Answers {
  payment: 'pay' | 'cancel';
  signIn: SocialAccount | 'cancel' | 'refuse';
  microphone: 'allow' | 'refuse';
  notifications: 'allow' | 'refuse';
}

type Plans = { [Question in keyof Answers]: Answers[Question] | 'wait' };

export type Shopper = ReturnType<typeof createShopper>;

/** What the shopper does when the phone itself asks. */
export function createShopper() {
  const plans: Plans = {
    payment: 'pay',
    signIn: { id: '1001', firstName: 'Nora', lastName: 'Lindqvist', email: 'nora@example.com' },
    microphone: 'allow',
    notifications: 'allow',
  };
  let waiting: (() => void)[] = [];

  return {
    /** Holds until told otherwise. With `wait` a sheet stays open until the next answer. */
    answer(answers: Partial<Plans>) {
      Object.assign(plans, answers);
      waiting.splice(0).forEach((lookAgain) => lookAgain());
    },
    async ask<Question extends keyof Answers>(question: Question): Promise<Answers[Question]> {
      for (;;) {
        const plan = plans[question];
        if (plan !== 'wait') return plan as Answers[Question];
        await new Promise<void>((lookAgain) => waiting.push(lookAgain));
      }
    },
    /** Closes what is open, when the app's process ends. */
    leave: () => void (waiting = []),
  };
}
