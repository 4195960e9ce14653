import { useState } from 'react';
import type { ProductListParams } from '@/foundation/navigation/params/catalogue';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { onIncomingLink } from '@/platform/incomingLinks';

/** What the page was last opened with, how often it was opened, and whether a link ever did so. */
export function useOpening(params: ProductListParams) {
  const [opening, setOpening] = useState({ params, visit: 1 });
  if (params !== opening.params) setOpening({ params, visit: opening.visit + 1 });

  const [cameByLink, setCameByLink] = useState(false);
  if (opening.params.isDeepLink && !cameByLink) setCameByLink(true);
  useOnFocus(() => onIncomingLink(() => setCameByLink(true)));

  return { opening: opening.params, visit: opening.visit, cameByLink };
}
