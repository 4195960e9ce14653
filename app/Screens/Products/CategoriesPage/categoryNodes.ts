import type { ProductListParams } from '@/foundation/navigation/params/catalogue';
import type { CategoryNode } from '@/foundation/records/catalogue';

/** A leaf may come without the list. */
export const childrenOf = (category: CategoryNode) => category.subcategories ?? [];

export const listOf = ({ name, link }: CategoryNode): ProductListParams => ({ title: name, link });
