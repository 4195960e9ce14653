/*
 * Holds the state behind the offers and turns it into cart lines. Picking an option stores it and
 * asks for that option's record, whose sizes are added to the picks when they arrive; a size is
 * then picked from those. The press on the cart button collects one product id for each unit, and
 * either marks the attempt as incomplete or hands all lines to the page at once.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useSheet } from '@/components/overlays/useSheet';
import { showSnackbar } from '@/foundation/messages/messages';
import type { ProductVariantValue } from '@/foundation/records/product';
import {
  ProductDetailBMSMAPIAction,
  ProductDetailBMSMDataClearAction,
} from '@/state/actions/product';
import { useAppDispatch } from '@/state/hooks';
import { useRequest } from '@/state/useRequest';
import type { SectionProps } from '../useProductPage';
import { defaultTier, rowKeysOf } from './tiers';
import {
  emptied,
  NO_PICKS,
  optionFor,
  optionGroupOf,
  optionRequest,
  productIdIn,
  withChoice,
  withOption,
  withSizes,
} from './unitPicks';

export type BuyMore = ReturnType<typeof useBuyMore>;

/** The chosen tier, the picks for its units, and their way into the cart. */
export function useBuyMore({ page, shown: { record } }: SectionProps) {
  const dispatch = useAppDispatch();
  const tiers = record.buyMoreSaveMore;
  const [chosen, setChosen] = useState({ tier: '', wasTried: false });
  // The tier is remembered by its text, so it stays chosen if a new record lists the tiers in
  // another order. A text that is not in the list, like the '' at the start, gives the default.
  const chosenTier = tiers.includes(chosen.tier) ? tiers.indexOf(chosen.tier) : defaultTier(tiers);
  const [picks, setPicks] = useState(NO_PICKS);
  const optionSheet = useSheet<string>();
  const choiceSheet = useSheet<string>();
  const detail = useRequest(ProductDetailBMSMAPIAction);
  const optionGroup = optionGroupOf(record);
  const rowKeys = rowKeysOf(tiers[chosenTier] ?? '');

  useEffect(() => () => void dispatch(ProductDetailBMSMDataClearAction()), [dispatch]);

  const noteUnits = useEffectEvent(page.noteUnits);
  // Tells the page whether any unit has a pick, which it needs to warn a shopper who uses the bar
  // instead. The cleanup takes the note back when the widget goes away.
  useEffect(() => {
    noteUnits(picks.rows.size > 0);
    return () => noteUnits(false);
  }, [picks.rows]);

  async function askSizes(option: ProductVariantValue) {
    if (!optionGroup) return;
    const outcome = await detail.send(optionRequest(optionGroup, option));
    const record = outcome.kind === 'success' ? outcome.result.data : undefined;
    // Other picks may have been made during the wait, so the sizes are merged into the latest
    // state and not into the picks of this render. Without a sku nothing is stored, and the sizes
    // stay unknown.
    if (record?.sku) setPicks((now) => withSizes(now, option, record));
  }

  function pickOption(key: string, option: ProductVariantValue) {
    optionSheet.close();
    setPicks((now) => withOption(now, key, option));
    void askSizes(option);
  }

  function openChoices(key: string) {
    const option = optionFor(picks, key);
    if (!option) return showSnackbar('Please select option first');
    choiceSheet.open(key);
    // The option's sizes may still be on their way from the pick itself; without this test,
    // opening the sheet early would send the same request twice.
    const isAsked = detail.pendingFor.some(({ productID }) => productID === option.productId);
    if (!isAsked && !picks.sizes.has(option.productId)) void askSizes(option);
  }

  function pickChoice(key: string, choice: ProductVariantValue) {
    choiceSheet.close();
    setPicks((now) => withChoice(now, key, choice));
  }

  /** Units without rows are the product on show, which the page checks as for its own buttons. */
  function unitIds() {
    if (optionGroup) return rowKeys.map((key) => productIdIn(picks, key, record));
    // If the page does not confirm, the id is undefined for each unit, so addToCart stops as it
    // does for a missing pick.
    const productId = page.confirmPurchase()?.productId;
    return rowKeys.map(() => productId);
  }

  async function addToCart() {
    const ids = unitIds();
    const isComplete = ids.every((id) => id !== undefined);
    // Set before the return, so that the rows show their messages. A complete attempt clears the
    // mark again.
    setChosen({ ...chosen, wasTried: !isComplete });
    if (!isComplete) return;
    const isAdded = await page.addToCart(ids.map((productId) => ({ productId, quantity: 1 })));
    // Only a success empties the rows, so a refused call can be repeated as it is. The known sizes
    // and the last option are kept.
    if (isAdded) setPicks(emptied);
  }

  return {
    record,
    chosenTier,
    chooseTier: (tier: string) => setChosen({ tier, wasTried: false }),
    /** A purchase was stopped for want of a pick. */
    wasTried: chosen.wasTried,
    rowKeys,
    optionGroup,
    picks,
    optionSheet,
    choiceSheet,
    isAskingSizes: detail.pending,
    pickOption,
    openChoices,
    pickChoice,
    addToCart,
  };
}
