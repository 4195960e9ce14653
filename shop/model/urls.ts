/*
 * Builds the absolute addresses of pages, streams and pictures, all of them through `pageUrl`,
 * which puts the configured address of the shop in front.
 */
import type { MediaPath, StockUnit } from '../catalogue/product.ts';
import type { ShopState } from './state.ts';

export const STREAM_FOLDER = '/Content/HLS_HLS/Live/channel(ott)';
export const DASH_FOLDER = '/Content/DASH_DASH/Live/channel(ott)';

/** Products are listed with their smallest picture; the client asks for the size it needs. */
const LISTED_SIZE = 46;

/**
 * Nothing is put between the two parts, so the path must bring its own leading slash.
 */
export const pageUrl = (shop: ShopState, path: string) => `${shop.settings.url}${path}`;

export const productUrl = (shop: ShopState, { sku }: StockUnit) => pageUrl(shop, `/p/${sku}`);

export const streamUrl = (shop: ShopState) => pageUrl(shop, `${STREAM_FOLDER}/index.m3u8`);

export const mediaUrl = (shop: ShopState, path: MediaPath) => pageUrl(shop, `/media/${path}`);

/**
 * The one size serves as width and height: by default the address ends in `?w=46&h=46`.
 */
export const sizedPicture = (shop: ShopState, path: MediaPath, size = LISTED_SIZE) =>
  `${mediaUrl(shop, path)}?w=${size}&h=${size}`;

export const mainPicture = (shop: ShopState, unit: StockUnit) =>
  sizedPicture(shop, unit.pictures[0]);

export const allPictures = (shop: ShopState, unit: StockUnit) =>
  unit.pictures.map((path) => ({ url: sizedPicture(shop, path) }));
