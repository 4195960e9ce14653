/** Pages count from 0; one past the end is empty. */
export const pageOf = <Item>(items: Item[], page: number, size: number) => ({
  items: items.slice(page * size, (page + 1) * size),
  totalPages: Math.ceil(items.length / size),
});
