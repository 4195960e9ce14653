/** View properties that hide what is covered from screen readers. */
export const outOfReach = (covered: boolean) => ({ 'aria-hidden': covered });
