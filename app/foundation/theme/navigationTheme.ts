import { DarkTheme, DefaultTheme } from '@react-navigation/native';
import { createContext, useState } from 'react';
import { ColorCode } from './colorCode';

const { background, title, card, text, textLight, input, borderColor } = ColorCode;

const lightTheme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background, title, card, text, textLight, input, borderColor },
};

const darkTheme = {
  ...DarkTheme,
  colors: {
    ...DarkTheme.colors,
    background: ColorCode.darkBackground,
    title: ColorCode.darkTitle,
    card: ColorCode.darkCard,
    text: ColorCode.darkText,
    textLight: ColorCode.darkTextLight,
    input: ColorCode.darkInput,
    borderColor: ColorCode.darkBorder,
  },
};

/** Switches the navigators' theme. The pages themselves are drawn for the light one only. */
export const ThemeSwitch = createContext({ setDarkTheme() {}, setLightTheme() {} });

export function useSwitchableTheme() {
  const [isDark, setIsDark] = useState(false);
  return {
    theme: isDark ? darkTheme : lightTheme,
    themeSwitch: { setDarkTheme: () => setIsDark(true), setLightTheme: () => setIsDark(false) },
  };
}
