import { Button } from '@/components/buttons/Button';
import {
  dismissMessage,
  useShownMessage,
  type AlertButton,
} from '@/foundation/messages/messageStore';
import { Dialog } from './Dialog';

const VARIANTS = { default: 'primary', destructive: 'danger', cancel: 'quiet' } as const;

/** Stands in for the phone's own alert where there is none. */
export function AlertDialog() {
  const alert = useShownMessage('alert');
  if (!alert) return null;

  const answer = (button: AlertButton) => {
    dismissMessage(alert.id);
    button.onPress?.();
  };
  const cancel = alert.buttons.find(({ style }) => style === 'cancel');
  const others = alert.buttons.filter((button) => button !== cancel);

  return (
    <Dialog
      key={alert.id}
      open
      title={alert.title}
      message={alert.text}
      onClose={cancel && (() => answer(cancel))}
      actions={(cancel ? [...others, cancel] : others).map((button) => (
        <Button
          key={button.text}
          title={button.text}
          variant={VARIANTS[button.style ?? 'default']}
          onPress={() => answer(button)}
        />
      ))}
    />
  );
}
