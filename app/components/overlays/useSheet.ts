import { useState } from 'react';

/** Whether a sheet or dialog is open, and what about: the line to remove, the card to edit. */
export function useSheet<Subject = void>() {
  const [opening, setOpening] = useState<{ subject: Subject }>();
  return {
    isOpen: opening !== undefined,
    subject: opening?.subject,
    open: (subject: Subject) => setOpening({ subject }),
    close: () => setOpening(undefined),
  };
}
