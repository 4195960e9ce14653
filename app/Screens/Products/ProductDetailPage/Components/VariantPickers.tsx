/*
 * Lets the shopper pick a variant: a row of chips for each option of the record, then a row of
 * sizes. Nothing is stored here. The chosen chip is worked out at each render from the marked
 * picks of the shown product, and a tap goes up through onPick with the id of its row, or through
 * onBell with a product id.
 */
import type { Ref } from 'react';
import { View, type ViewInstance } from 'react-native';
import { ChipRow } from '@/features/variants/ChipRow';
import { SizeChip, ValueChip } from '@/features/variants/chips';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { ProductVariantOption, ProductVariantValue } from '@/foundation/records/product';
import { markedPicks, type ShownProduct } from '../model/currentProduct';
import { isSingleLevel, pickedIn, SIZE_ROW, sizesOf, variantRowsOf } from '../model/variants';

interface PickerProps {
  shown: ShownProduct;
  onPick: (rowId: string, value: ProductVariantValue) => void;
  /** The bell of a sold-out value was tapped. */
  onBell: (productId: string) => void;
}

/** One row for each option that has values, and the sizes last. */
export function VariantPickers({
  sizeRow,
  ...props
}: PickerProps & { sizeRow: Ref<ViewInstance> }) {
  const { record } = props.shown;
  // A row without values is dropped too, since undefined > 0 is false.
  const rows = variantRowsOf(record).filter(({ values }) => values?.length > 0);
  return (
    <>
      {rows.map((row) => (
        <MultiLevelProductOtherVariant key={row.id} row={row} {...props} />
      ))}
      {sizesOf(record).length > 0 && (
        <View ref={sizeRow} collapsable={false}>
          <MultiLevelProductSizeWidget {...props} />
        </View>
      )}
    </>
  );
}

/**
 * Whether the bell has been used is looked up by product id in the shown product, so it changes
 * only when a new shown product comes down.
 */
const bellOf = ({ productId }: ProductVariantValue, { shown, onBell }: PickerProps) => ({
  notified: shown.notified.includes(productId),
  onPress: () => onBell(productId),
});

function MultiLevelProductOtherVariant({
  row,
  ...props
}: PickerProps & { row: ProductVariantOption }) {
  // The chips compare by identity, so the pick has to be the very object from this row's values.
  // An equal copy would leave every chip unselected.
  const chosen = pickedIn(row, markedPicks(props.shown));
  // Only there does a value stand for one product that could come back in stock.
  const hasBells = isSingleLevel(props.shown.record);
  return (
    <ChipRow title={row.displayName} chosen={chosen?.value}>
      {row.values.map((value, position) => (
        <ValueChip
          key={position}
          name={value.value}
          swatch={value.imageObj?.swatchImage}
          selected={value === chosen}
          soldOut={value.selectable === false}
          bell={hasBells ? bellOf(value, props) : undefined}
          onPress={() => props.onPick(row.id, value)}
        />
      ))}
    </ChipRow>
  );
}

/**
 * Sizes get their bell whatever the number of levels, unlike the other rows. The error stands at
 * this row while the shown product says that a size is lacking.
 */
function MultiLevelProductSizeWidget(props: PickerProps) {
  const { localize } = useLocalization();
  const sizes = sizesOf(props.shown.record);
  // The sizes are wrapped as a row under SIZE_ROW, the id that onPick also reports, so that a
  // picked size is found again among the marked picks.
  const chosen = pickedIn({ id: SIZE_ROW, values: sizes }, markedPicks(props.shown));
  return (
    <ChipRow
      title={localize.fPCProductDetail.size}
      chosen={chosen?.displayValue}
      error={props.shown.lacksSize ? 'Please select the size' : undefined}
    >
      {sizes.map((size, position) => (
        <SizeChip
          key={position}
          name={size.displayValue}
          selected={size === chosen}
          soldOut={size.selectable === false}
          bell={bellOf(size, props)}
          onPress={() => props.onPick(SIZE_ROW, size)}
        />
      ))}
    </ChipRow>
  );
}
