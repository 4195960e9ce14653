import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import GermanFlag from '@/assets/flags/germany.svg';
import AmericanFlag from '@/assets/flags/united-states.svg';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Sheet } from '@/components/overlays/Sheet';
import type { Language } from '@/foundation/localization/languages';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { ColorCode } from '@/foundation/theme/colorCode';
import { color, radius, space } from '@/foundation/theme/tokens';
import { LocalizationAction } from '@/state/actions/common';
import { useAppDispatch } from '@/state/hooks';

const LANGUAGES = [
  { code: 'en', name: 'English', Flag: AmericanFlag },
  { code: 'gr', name: 'German', Flag: GermanFlag },
] as const;

export function LanguageBottomSheet() {
  const dispatch = useAppDispatch();
  const { navigate } = useNavigate();
  const [isOpen, setIsOpen] = useState(true);
  const [chosen, setChosen] = useState<Language>();

  function choose(code: Language) {
    setChosen(code);
    dispatch(LocalizationAction(code));
    setIsOpen(false);
    navigate('Splash');
  }

  return (
    <Sheet
      open={isOpen}
      onClose={() => setIsOpen(false)}
      closeOnPressMask={false}
      title="Choose Your Preferred Language"
    >
      <Text tone="secondary">Select a Language</Text>
      {LANGUAGES.map(({ code, name, Flag }) => (
        <Touchable
          key={code}
          feedback="sink"
          onPress={() => choose(code)}
          style={[styles.language, code === chosen && styles.chosen]}
        >
          <Text variant="subtitle" tone={code === chosen ? 'inverse' : 'ink'}>
            {name}
          </Text>
          <View style={styles.flag} aria-hidden>
            <Flag />
          </View>
        </Touchable>
      ))}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  language: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.lg,
    paddingVertical: space.md,
    borderWidth: 1,
    borderColor: color.line,
    borderRadius: radius.lg,
  },
  chosen: { backgroundColor: ColorCode.primaryLight, borderColor: ColorCode.primary },
  flag: { width: 30, height: 30, overflow: 'hidden', borderRadius: radius.pill },
});
