import { useEffect } from 'react';
import type { CategoryNode } from '@/foundation/records/catalogue';
import { ProductCategoryAPIAction } from '@/state/actions/product';
import { useOnSignOut } from '@/state/listening';
import { useRequest } from '@/state/useRequest';

const findName = (categories: CategoryNode[], link: string): string | undefined =>
  categories.find((category) => category.link === link)?.name ??
  categories.map(({ subcategories }) => findName(subcategories ?? [], link)).find(Boolean);

/**
 * What the shop calls a category that was opened by its link alone. A web address can hold a title
 * too, but anybody can write one.
 */
export function useCategoryName(link: string | undefined) {
  const { send, result, pending } = useRequest(ProductCategoryAPIAction);
  useEffect(() => {
    if (link) void send();
  }, [link, send]);
  useOnSignOut(() => {
    if (link) void send();
  });

  const name = link && findName(result?.data?.categories ?? [], link);
  return { name, isLoading: pending && !name };
}
