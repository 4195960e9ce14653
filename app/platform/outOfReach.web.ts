/** In a browser, what is covered must also be out of the Tab key's reach. */
export const outOfReach = (covered: boolean) => ({ 'aria-hidden': covered, inert: covered });
