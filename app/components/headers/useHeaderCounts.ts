import { useLastKnown } from '@/foundation/hooks/useLastKnown';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { useOnWake } from '@/foundation/navigation/useOnWake';
import type { HomeResources } from '@/foundation/records/home';
import { HomeResourcesAPIAction } from '@/state/actions/home';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { useOnSignOut } from '@/state/listening';

/** What the wishlist and the cart hold, whoever has asked. Undefined until the shop has told. */
export function useHeaderCounts({ refreshOnFocus }: { refreshOnFocus: boolean }) {
  const dispatch = useAppDispatch();
  function refresh() {
    if (refreshOnFocus) void dispatch(HomeResourcesAPIAction());
  }
  useOnFocus(refresh);
  useOnWake(refresh);

  return {
    wishlist: useCount(({ wishlist }) => wishlist?.totalProduct),
    cart: useCount(({ cart }) => cart?.orderSummary?.totalQuantity),
  };
}

/** Keeps the last count if a response has none. */
function useCount(read: (resources: Partial<HomeResources>) => number | undefined) {
  const told = useAppSelector((state) => read(state.HomeReducer.resourcesData?.data ?? {}));
  const [count, forget] = useLastKnown(told);
  useOnSignOut(forget);
  return count;
}
