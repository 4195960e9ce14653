import { useRef, useState } from 'react';
import { Keyboard } from 'react-native';
import { useVoiceInput } from '@/components/search/useVoiceInput';
import { useAuctionNavigation } from '@/features/auctionHeader/useAuctionNavigation';
import { useLatest } from '@/foundation/hooks/useLatest';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { getAuctionRecentSearch, setAuctionRecentSearch } from '@/foundation/storage/accessors';

const RECENT_SHOWN = 5;

/** Time to read what was understood. */
const VOICE_SUBMIT_MS = 3000;

/** Oldest first. */
async function readRecent() {
  const stored = await getAuctionRecentSearch();
  return Array.isArray(stored) ? stored : [];
}

async function remember(text: string) {
  const recent = await readRecent();
  if (!recent.includes(text)) await setAuctionRecentSearch([...recent, text]);
}

/** The text, the recent searches and the voice input of an auction search bar. */
export function useAuctionSearch(onChosen?: (text: string) => void) {
  const { push } = useAuctionNavigation();
  const [text, setText] = useState('');
  const [isOpen, setIsOpen] = useState(false);
  const [recent, setRecent] = useState<string[]>([]);
  const voiceSubmit = useRef<ReturnType<typeof setTimeout>>(undefined);

  function empty() {
    clearTimeout(voiceSubmit.current);
    setText('');
    setRecent([]);
    setIsOpen(false);
  }
  useOnFocus(() => empty);

  function open() {
    setIsOpen(true);
    void readRecent().then((all) => setRecent(all.slice(-RECENT_SHOWN).reverse()));
  }

  function choose(search: string) {
    if (search.trim() === '') return;
    Keyboard.dismiss();
    empty();
    void remember(search);
    if (onChosen) onChosen(search);
    else push('auctionsSearch', { search });
  }
  const latestChoose = useLatest(choose);

  const voice = useVoiceInput((spoken) => {
    setText(spoken);
    open();
    voiceSubmit.current = setTimeout(() => latestChoose.current(spoken), VOICE_SUBMIT_MS);
  });

  function type(typed: string) {
    voice.cancel();
    clearTimeout(voiceSubmit.current);
    setText(typed);
    if (!isOpen) open();
  }

  function close() {
    voice.cancel();
    Keyboard.dismiss();
    empty();
  }

  function listen() {
    empty();
    voice.start();
  }

  return { text, isOpen, recent, voice: { ...voice, start: listen }, open, type, choose, close };
}
