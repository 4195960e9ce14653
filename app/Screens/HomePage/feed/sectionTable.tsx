import type { ComponentType } from 'react';
import { ErrorBoundary } from '@/components/basics/ErrorBoundary';
import type { HomeSectionType } from '@/foundation/records/home';
import * as layoutRows from './layoutRows';
import * as personalRows from './personalRows';
import type { RowProps } from './rowProps';

/** The row for each type of section. A row draws nothing while its content is missing. */
const ROWS: { [Type in HomeSectionType]?: ComponentType<RowProps<Type>> } = {
  hero: layoutRows.Hero,
  offer: layoutRows.Offers,
  list: layoutRows.Feature,
  price: layoutRows.PriceBands,
  spotlightDeals: layoutRows.Spotlight,
  categories: layoutRows.Categories,
  trending: layoutRows.Trending,
  brand: layoutRows.Brands,
  liveTV: layoutRows.LiveTV,
  currentlyOnAir: layoutRows.CurrentlyOnAir,
  tlv: layoutRows.Sale,
  trovella: layoutRows.Trovella,
  best: layoutRows.BestSellers,
  ups: layoutRows.SellingPoints,
  trustBuilder: layoutRows.Story,
  trust: layoutRows.Ratings,
  cart: personalRows.Cart,
  wishlist: personalRows.Wishlist,
  recommendation: personalRows.Recommendations,
  recentlyViewed: personalRows.RecentlyViewed,
  nourios: personalRows.Charity,
};

/** A row stays empty if it throws, or if this version of the app does not know its type. */
export function FeedRow<Type extends HomeSectionType>(props: RowProps<Type>) {
  const type: Type = props.section.type;
  const Row: ComponentType<RowProps<Type>> | undefined = Object.hasOwn(ROWS, type)
    ? ROWS[type]
    : undefined;
  if (!Row) return null;
  return (
    <ErrorBoundary resetKey={props.content}>
      <Row {...props} />
    </ErrorBoundary>
  );
}
