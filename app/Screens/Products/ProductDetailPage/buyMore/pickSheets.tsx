/*
 * Lets the shopper pick an option or a size for one row, in a sheet that is open as long as it has
 * a row key as its subject. Both sheets draw their values with the same radio list and hand the
 * pick back to the hook, which closes the sheet and stores it. The size sheet also has to cover
 * sizes that are still loading, failed to load or turned out to be none.
 */
import { StyleSheet, View } from 'react-native';
import { Choice } from '@/components/choices/Choice';
import { FailedState } from '@/components/content/EmptyState';
import { Notice } from '@/components/content/Notice';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { Picture } from '@/components/media/Picture';
import { Sheet } from '@/components/overlays/Sheet';
import type { ProductVariantValue } from '@/foundation/records/product';
import { radius, space } from '@/foundation/theme/tokens';
import { sizesOf } from '../model/variants';
import { optionFor } from './unitPicks';
import type { BuyMore } from './useBuyMore';

export function OptionSheet({ buyMore }: { buyMore: BuyMore }) {
  const { optionSheet, optionGroup, picks } = buyMore;
  const key = optionSheet.subject;
  if (key === undefined || !optionGroup) return null;

  return (
    <Sheet open title="Select Options" onClose={optionSheet.close}>
      <ValueList
        values={optionGroup.values}
        chosen={picks.rows.get(key)?.option}
        onPick={(option) => buyMore.pickOption(key, option)}
      />
    </Sheet>
  );
}

export function ChoiceSheet({ buyMore }: { buyMore: BuyMore }) {
  const key = buyMore.choiceSheet.subject;
  if (key === undefined) return null;

  return (
    <Sheet open title="Select Choices" onClose={buyMore.choiceSheet.close}>
      <Sizes rowKey={key} buyMore={buyMore} />
    </Sheet>
  );
}

/** Only the sizes of the row's own option: another option's would buy another product. */
function Sizes({ rowKey, buyMore }: { rowKey: string; buyMore: BuyMore }) {
  const { picks, record } = buyMore;
  const option = optionFor(picks, rowKey);
  // Undefined means that this option has not been answered; an empty list means that it was
  // answered and has no sizes. The branches below depend on that difference.
  const sizes = option && picks.sizes.get(option.productId);

  // Nothing is known and nothing is under way, as after a failed request. The retry goes through
  // openChoices, which sends the request again because the sizes are still unknown.
  if (!sizes && !buyMore.isAskingSizes) {
    return <FailedState onRetry={() => buyMore.openChoices(rowKey)} />;
  }
  // The number of bones comes from the page's own record, as the option's sizes are not known yet.
  if (!sizes) {
    return (
      <Skeleton>
        {sizesOf(record).map((_, position) => (
          <Bone key={position} width="40%" style={styles.bone} />
        ))}
      </Skeleton>
    );
  }
  if (sizes.length === 0) return <Notice icon="ruler" title="This option has no sizes" />;
  return (
    <ValueList
      values={sizes}
      prefix="Size "
      chosen={picks.rows.get(rowKey)?.choice}
      onPick={(choice) => buyMore.pickChoice(rowKey, choice)}
    />
  );
}

interface ValueListProps {
  values: ProductVariantValue[];
  prefix?: string;
  chosen?: ProductVariantValue;
  onPick: (value: ProductVariantValue) => void;
}

function ValueList({ values, prefix = '', chosen, onPick }: ValueListProps) {
  return (
    <View role="radiogroup">
      {values.map((value, position) => {
        // Only a strict true can be picked. A value without the flag is disabled too, and reads
        // for example "Size L (SOLD OUT)".
        const isSoldOut = value.selectable !== true;
        const swatch = value.imageObj?.swatchImage;
        // The chosen value is recognised by its ids and not by object identity, since a newer
        // response brings new objects for the same values.
        return (
          <Choice
            key={position}
            kind="radio"
            label={`${prefix}${value.displayValue}${isSoldOut ? ' (SOLD OUT)' : ''}`}
            checked={value.id === chosen?.id && value.productId === chosen?.productId}
            disabled={isSoldOut}
            trailing={swatch ? <Picture uri={swatch} width={40} radius={radius.md} /> : undefined}
            onPress={() => onPick(value)}
          />
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  // Each bone takes the room of the row that it stands for.
  bone: { marginVertical: space.lg },
});
