import { useEffect, useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useLatest } from '@/foundation/hooks/useLatest';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { SuggestSearchAPIAction, SuggestSearchResetAPIAction } from '@/state/actions/search';
import { useAppDispatch } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import { ANYTHING, isSkuOfHit, offersIn } from './searchRules';

/** Time to read what was understood, and for its product hits to arrive. */
const VOICE_SUBMIT_MS = 2500;

/** The text in the search bar, what the back end offers for it, and where submitting it leads. */
export function useSearch() {
  const dispatch = useAppDispatch();
  const { push } = useNavigate();
  const { send, result } = useRequest(SuggestSearchAPIAction);
  const [text, setText] = useState(ANYTHING);
  const voiceSubmit = useRef<{ spoken: string; timer: ReturnType<typeof setTimeout> }>(undefined);
  const offers = offersIn(result?.data);

  const dropVoiceSubmit = () => clearTimeout(voiceSubmit.current?.timer);
  useOnFocus(() => dropVoiceSubmit);
  useEffect(() => () => void dispatch(SuggestSearchResetAPIAction()), [dispatch]);

  function change(value: string) {
    // A shopper who corrects what was understood is not taken away in the middle of it.
    if (value !== voiceSubmit.current?.spoken) dropVoiceSubmit();
    setText(value);
    void send(value);
  }

  function submit(typed: string) {
    const title = typed.trim();
    if (title === '') return;
    if (isSkuOfHit(title, offers.products)) {
      push('ProductDetail', { title, sku: title, screen: 'Search' });
    } else push('ProductList', { title, search: title, screen: 'Search' });
  }
  const latestSubmit = useLatest(submit);

  function submitSoon(spoken: string) {
    dropVoiceSubmit();
    const timer = setTimeout(() => {
      Keyboard.dismiss();
      if (spoken.length > 1) latestSubmit.current(spoken);
    }, VOICE_SUBMIT_MS);
    voiceSubmit.current = { spoken, timer };
  }

  return { text, offers: result && offers, change, submit, submitSoon };
}
