export type RecentlyOnAirFilter = {
  id: 'last25Items' | 'last24Hours';
  text: string;
  link: string;
  selected: boolean;
};

/** The two ways to look back at the live channel. The Live TV tab starts with the first. */
export const recentlyOnAirFilterData: [RecentlyOnAirFilter, RecentlyOnAirFilter] = [
  { id: 'last25Items', text: 'Last 25 Items', link: '', selected: false },
  { id: 'last24Hours', text: 'Last 24 Hours', link: '', selected: false },
];
