import { useEffect, useState } from 'react';
import { showSnackbar } from '@/foundation/messages/messages';
import type { ProductSetVariant } from '@/foundation/records/product';
import { ProductDetailDataDiscountExtraAction } from '@/state/actions/product';
import { useRequest } from '@/state/useRequest';
import { needsSize } from '../model/purchase';
import type { SectionProps } from '../useProductPage';
import {
  isSameSet,
  lacksSize,
  membersOf,
  setLines,
  sized,
  tickedSkus,
  toggled,
  withChoicesOf,
} from './setMembers';

/** The set of the record on show. Ticks and sizes outlast a reload of the same set. */
export function useProductSet({ page, shown }: SectionProps) {
  const { productSetDetails: items, productSetID } = shown.record;
  const [set, setSet] = useState(() => ({ items, members: membersOf(items), wasTried: false }));
  if (set.items !== items) {
    const members = isSameSet(set.items, items) ? withChoicesOf(set, items) : membersOf(items);
    setSet({ items, members, wasTried: false });
  }
  const { members } = set;

  const { send, result, resultFor, failure } = useRequest(ProductDetailDataDiscountExtraAction);
  useEffect(() => {
    void send(tickedSkus(members));
  }, [send, members]);
  // A discount holds only for the combination that it was given for.
  const isCurrent = !failure && resultFor === tickedSkus(members);

  function addToCart() {
    if (needsSize(shown) || members.some(lacksSize)) {
      setSet({ ...set, wasTried: true });
      showSnackbar('Please select the size.', { length: 'long', maxLines: 1 });
    } else void page.addToCart(setLines(members, productSetID));
  }

  return {
    members,
    percent: (isCurrent && Number(result?.data?.discount)) || 0,
    /** A purchase was stopped for want of a size. */
    wasTried: set.wasTried,
    toggle: (position: number) =>
      setSet((now) => ({ ...now, members: toggled(now.members, position) })),
    chooseSize: (position: number, size: ProductSetVariant) =>
      setSet((now) => ({ ...now, members: sized(now.members, position, size) })),
    addToCart,
  };
}
