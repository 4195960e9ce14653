/** The shop counts in whole cents and makes the wire's forms only when it answers. */
export type Cents = number;

export const cents = (amount: number): Cents => Math.round(amount * 100);

/** 59.9 */
export const dollars = (amount: Cents) => amount / 100;

/** "59.90" */
export const decimalText = (amount: Cents) => dollars(amount).toFixed(2);

/** "$59.90" */
export const dollarText = (amount: Cents) => `$${decimalText(amount)}`;

export const percentOf = (amount: Cents, percent: number): Cents =>
  Math.round((amount * percent) / 100);

export const sumOf = <Item>(items: readonly Item[], value: (item: Item) => number) =>
  items.reduce((sum, item) => sum + value(item), 0);
