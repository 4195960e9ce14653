import { useSelector } from 'react-redux';
import { dictionaries, type Language } from './languages';

/** All that this layer knows of the store, which lies above it. */
interface LocalizedState {
  LocalizationReducer: { selectedLanguage: Language };
}

export function useLocalization() {
  const selectedLanguage = useSelector(
    (state: LocalizedState) => state.LocalizationReducer.selectedLanguage,
  );
  return { selectedLanguage, localize: dictionaries[selectedLanguage] };
}
