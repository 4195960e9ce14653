/* What the app tells the screen reader, and whether there is one. */
import type { Device } from './device.ts';
import { standIn } from './standIn.ts';

export function createScreenReader({ system, note, emit }: Device) {
  let isOn = false;
  const announceForAccessibility = (text: string) => note('announcement', text);
  const tellWhetherOn = (answer: (isOn: boolean) => void) => answer(isOn);

  return {
    modules: {
      AccessibilityInfo: standIn({
        announceForAccessibility,
        isTouchExplorationEnabled: tellWhetherOn,
      }),
      AccessibilityManager: standIn({
        announceForAccessibility,
        announceForAccessibilityWithOptions: announceForAccessibility,
        getCurrentVoiceOverState: tellWhetherOn,
      }),
    },
    turn(on: boolean) {
      isOn = on;
      emit(system === 'ios' ? 'screenReaderChanged' : 'touchExplorationDidChange', on);
    },
  };
}
