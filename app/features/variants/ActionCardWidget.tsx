import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { Picture } from '@/components/media/Picture';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { color, radius, space } from '@/foundation/theme/tokens';
import { ChipRow } from './ChipRow';
import { SizeChip, ValueChip } from './chips';

interface CardSize {
  size: string;
  orderable?: boolean;
  notify?: boolean;
}

interface CardVariant {
  /** Of the option, such as "Shape". */
  name: string;
  value: string;
  image?: string;
  product: CardSize[];
}

interface ActionCardProps {
  product: { name: string; images?: string[]; variants?: CardVariant[] };
  onPressDone: (choice: { variant: CardVariant; size: CardSize }) => void;
}

/** The content of a sheet in which the shopper chooses a variant and then one of its sizes. */
export function ActionCardWidget({ product, onPressDone }: ActionCardProps) {
  const { liveTV, fPCProductDetail } = useLocalization().localize;
  const [choice, setChoice] = useState<{ variant?: CardVariant; size?: CardSize }>({});
  const [wasRefused, setWasRefused] = useState(false);
  const variants = product.variants ?? [];
  const variant = choice.variant ?? variants[0];
  const { size } = choice;

  useOnFocus(() => setChoice({}));

  function confirm() {
    if (variant && size) onPressDone({ variant, size });
    else setWasRefused(true);
  }

  function chooseSize(chosen: CardSize) {
    setChoice({ variant, size: chosen });
    setWasRefused(false);
  }

  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Picture uri={product.images?.[0]} width={60} fit="contain" radius={radius.md} />
        <Text variant="bodyStrong" style={styles.name}>
          {product.name}
        </Text>
      </View>
      <ChipRow
        title={variants[0]?.name ?? ''}
        chosen={variant?.value}
        error={wasRefused && !variant ? liveTV.validation.emptyVariant : undefined}
        horizontal={0}
      >
        {variants.map((each, position) => (
          <ValueChip
            key={position}
            name={each.value}
            swatch={each.image}
            selected={each === variant}
            onPress={() => setChoice({ variant: each })}
          />
        ))}
      </ChipRow>
      <ChipRow
        title={fPCProductDetail.size}
        chosen={size?.size}
        error={wasRefused && variant ? liveTV.validation.emptySize : undefined}
        trailing={<Text tone="secondary">{fPCProductDetail.sizeGuide}</Text>}
        horizontal={0}
      >
        {variant?.product.map((each, position) => (
          <SizeChip
            key={position}
            name={each.size}
            selected={each === size}
            soldOut={each.orderable === false}
            disabled={each.orderable !== true}
            bell={{ notified: each.notify }}
            onPress={() => chooseSize(each)}
          />
        ))}
      </ChipRow>
      <Button title={liveTV.buttonTitleDone} onPress={confirm} />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: space.xl },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.md,
    padding: space.md,
    borderRadius: radius.lg,
    backgroundColor: color.fill,
  },
  name: { flex: 1 },
});
