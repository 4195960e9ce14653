/* Messages expire only under fake timers. On a busy machine they would be gone before a test looks. */
type MessageStore = typeof import('@/foundation/messages/messageStore');

const actual = jest.requireActual<MessageStore>('@/foundation/messages/messageStore');

const LONGER_THAN_ANY_TEST_MS = 600_000;

const areTimersFake = () => 'clock' in setTimeout;

export const messageStore: MessageStore = {
  ...actual,
  flashMessage: (message, milliseconds, until) =>
    actual.flashMessage(message, areTimersFake() ? milliseconds : LONGER_THAN_ANY_TEST_MS, until),
};
