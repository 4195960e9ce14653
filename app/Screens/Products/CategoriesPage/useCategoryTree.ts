import { useStore } from 'react-redux';
import { useScreenTrace } from '@/foundation/analytics/useScreenTrace';
import { useLastKnown } from '@/foundation/hooks/useLastKnown';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import { ProductCategoryAPIAction, ProductCategoryDataClearAction } from '@/state/actions/product';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { RootState } from '@/state/rootReducer';
import { useRequest } from '@/state/useRequest';

const storedTree = (state: RootState) => state.ProductReducer.categoriesData;

/** Every visit asks anew, unless another page just has. Meanwhile the last tree stays on show. */
export function useCategoryTree() {
  const store = useStore<RootState>();
  const dispatch = useAppDispatch();
  const endTrace = useScreenTrace('CategoriesListPage');
  const { send, result, failure } = useRequest(ProductCategoryAPIAction, { onSuccess: endTrace });
  const [tree] = useLastKnown(useAppSelector(storedTree) ?? result);

  useOnFocus(() => {
    // Straight from the store: a covered page does not render, so what it last read is old.
    if (!storedTree(store.getState())) void send();
    return () => void dispatch(ProductCategoryDataClearAction());
  });

  return {
    categories: tree && (tree.data?.categories ?? []),
    hasFailed: failure !== undefined,
    reload: () => void send(),
  };
}
