import { journal, type JournaledService } from '@/platform/journal';

/** The arguments of each such call in this test, e.g. `told('engagement', 'favorite')`. */
export const told = (service: JournaledService, call: string) =>
  journal
    .filter((entry) => entry.service === service && entry.call === call)
    .map(({ args }) => args);

/** Everything a service was told in this test, in order, as `[call, ...arguments]`. */
export const toldInOrder = (service: JournaledService) =>
  journal.filter((entry) => entry.service === service).map(({ call, args }) => [call, ...args]);

/** Whether session recording leaves the page out at present. */
export const isHiddenFromRecording = () =>
  told('sessionRecording', 'occludeSensitiveScreen').at(-1)?.[0] === true;

/** The parameters of each custom analytics event of that name. */
export const customEvents = (name: string) =>
  told('analytics', 'recordCustomEvent')
    .filter(([logged]) => logged === name)
    .map(([, params]) => params);
