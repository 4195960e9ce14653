import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import Svg, { Line } from 'react-native-svg';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Picture } from '@/components/media/Picture';
import { asText, joinPresent } from '@/foundation/text';
import { color, radius, space } from '@/foundation/theme/tokens';

const CHIP_SIZE = 48;
const SWATCH_SIZE = 56;
const BELL_SIZE = 22;

interface Bell {
  /** A back-in-stock notice has been promised. */
  notified?: boolean;
  /** Without it the bell only shows. */
  onPress?: () => void;
}

interface ChipProps {
  name: string;
  selected: boolean;
  /** Struck through, and not to be picked. */
  soldOut?: boolean;
  disabled?: boolean;
  /** Shown only while the value is sold out. */
  bell?: Bell;
  onPress: () => void;
}

/** "7 Inches" reads "7 In", to fit its circle. */
export function shortSizeLabel(size: string | number) {
  const label = asText(size);
  const [amount, unit] = label.split(' ');
  return label.includes('Inches') && unit ? `${amount} ${unit.slice(0, 2)}` : label;
}

export function SizeChip(chip: ChipProps) {
  return <TextChip {...chip} text={shortSizeLabel(chip.name)} corners={radius.pill} />;
}

/** A colour, metal or stone: its swatch, or its name where `swatch` is the empty text. */
export function ValueChip({ swatch, ...chip }: ChipProps & { swatch?: string }) {
  if (swatch === '') return <TextChip {...chip} text={chip.name} corners={radius.lg} />;
  const isMarked = chip.selected && !chip.soldOut;
  return (
    <ChipFrame {...chip} style={[styles.swatch, isMarked && styles.markedSwatch]}>
      <Picture
        uri={swatch}
        width={SWATCH_SIZE}
        radius={radius.md}
        style={chip.soldOut && styles.faded}
      />
    </ChipFrame>
  );
}

function TextChip({ text, corners, ...chip }: ChipProps & { text: string; corners: number }) {
  const look = chip.soldOut ? 'soldOut' : chip.selected ? 'marked' : 'plain';
  const tone = ({ soldOut: 'muted', marked: 'inverse', plain: 'ink' } as const)[look];
  return (
    <ChipFrame {...chip} style={[styles.text, styles[look], { borderRadius: corners }]}>
      <Text variant={look === 'marked' ? 'bodyStrong' : 'body'} tone={tone} numberOfLines={1}>
        {text}
      </Text>
    </ChipFrame>
  );
}

type FrameProps = ChipProps & { style: StyleProp<ViewStyle>; children: ReactNode };

function ChipFrame({ name, selected, soldOut, disabled, bell, onPress, ...frame }: FrameProps) {
  return (
    <View>
      <Touchable
        role="radio"
        label={joinPresent([name, soldOut ? 'sold out' : ''], ', ')}
        aria-checked={selected}
        disabled={Boolean(soldOut || disabled)}
        feedback="sink"
        style={[styles.chip, frame.style]}
        onPress={() => onPress()}
      >
        {frame.children}
        {soldOut && (
          <Svg aria-hidden width="100%" height="100%" style={StyleSheet.absoluteFill}>
            <Line x1="0" y1="100%" x2="100%" y2="0" stroke={color.lineStrong} strokeWidth={1.2} />
          </Svg>
        )}
      </Touchable>
      {soldOut && bell && <BellBadge name={name} {...bell} />}
    </View>
  );
}

function BellBadge({ name, notified, onPress }: Bell & { name: string }) {
  return (
    <Touchable
      label={notified ? `You will be notified: ${name}` : `Notify me: ${name}`}
      feedback="sink"
      hitSlop={space.md}
      disabled={!onPress}
      style={[styles.bell, { backgroundColor: notified ? color.success : color.danger }]}
      onPress={() => onPress?.()}
    >
      <Icon name={notified ? 'check' : 'bell'} size={11} tone="inverse" strokeWidth={2.6} />
    </Touchable>
  );
}

const centred = { alignItems: 'center', justifyContent: 'center' } as const;

const styles = StyleSheet.create({
  chip: { ...centred, overflow: 'hidden' },
  text: { minWidth: CHIP_SIZE, height: CHIP_SIZE, paddingHorizontal: space.md, borderWidth: 1 },
  plain: { borderColor: color.line, backgroundColor: color.surface },
  marked: { borderColor: color.ink, backgroundColor: color.ink },
  soldOut: { borderColor: color.line, backgroundColor: color.page },
  swatch: { padding: 2.5, borderWidth: 1.5, borderColor: color.line, borderRadius: radius.lg },
  markedSwatch: { borderColor: color.ink },
  faded: { opacity: 0.4 },
  bell: {
    ...centred,
    position: 'absolute',
    top: -6,
    right: -6,
    width: BELL_SIZE,
    height: BELL_SIZE,
    borderWidth: 2,
    borderColor: color.surface,
    borderRadius: radius.pill,
  },
});
