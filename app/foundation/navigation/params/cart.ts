export type CartParams = { cartType?: 'fpc' | 'auction'; screen?: string };

export type WishlistParams = { cartType?: CartParams['cartType']; screen?: string };
