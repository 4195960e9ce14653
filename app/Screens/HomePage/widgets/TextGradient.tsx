/*
 * Draws the text twice: an ordinary Text breaks it into lines, and SVG letters with the gradient
 * are laid over the measured places. The layout event carries the lines from one to the other.
 * Until it comes, the ordinary text stays visible.
 */
import { useState } from 'react';
import { StyleSheet, View, type TextLayoutEvent, type TextStyle } from 'react-native';
import { Defs, LinearGradient, Stop, Svg, Text as SvgText } from 'react-native-svg';
import { Text, type TextProps } from '@/components/basics/Text';
import { textStyle } from '@/foundation/theme/tokens';

/**
 * The type asks for two colours because the stops are spread by index / (length - 1): three
 * colours land at 0, 0.5 and 1, but a single one would divide 0 by 0.
 */
export interface TextGradientProps extends TextProps {
  /** From left to right. */
  colors: readonly [string, string, ...string[]];
}

/** A text whose letters are filled with a gradient. */
export function TextGradient({ colors, ...text }: TextGradientProps) {
  const [lines, setLines] = useState<TextLayoutEvent['nativeEvent']['lines']>([]);
  // The SVG letters take their font from the variant alone, so a font set through style does not
  // reach them.
  const { fontFamily, fontSize, letterSpacing }: TextStyle = textStyle[text.variant ?? 'body'];

  // SVG places text by its baseline while a line reports its top, hence y + ascender: 20 and 15
  // give 35.
  return (
    <View>
      {/* Breaks the lines, and gives screen readers the words. */}
      <Text
        {...text}
        style={[text.style, lines.length > 0 && styles.seeThrough]}
        onTextLayout={({ nativeEvent }) => setLines(nativeEvent.lines)}
      />
      <Svg aria-hidden style={StyleSheet.absoluteFill}>
        <Defs>
          <LinearGradient id="letters">
            {colors.map((stopColor, index) => (
              <Stop key={index} offset={index / (colors.length - 1)} stopColor={stopColor} />
            ))}
          </LinearGradient>
        </Defs>
        {lines.map(({ text: words, x, y, ascender }) => (
          <SvgText
            key={y}
            x={x}
            y={y + ascender}
            fill="url(#letters)"
            fontFamily={fontFamily}
            fontSize={fontSize}
            letterSpacing={letterSpacing}
          >
            {words}
          </SvgText>
        ))}
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({ seeThrough: { color: 'transparent' } });
