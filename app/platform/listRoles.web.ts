import type { ViewInstance } from 'react-native';

export function markAsListItem(row: ViewInstance | null, index: number) {
  if (!(row instanceof HTMLElement)) return;
  row.role = 'listitem';
  row.ariaPosInSet = String(index + 1);
  // Recycled rows stand in the document in the order in which they were first drawn.
  row.style.setProperty('reading-order', String(index));
  const list = row.parentElement;
  if (!list || list.role) return;
  list.role = 'list';
  list.style.setProperty('reading-flow', 'source-order');
}
