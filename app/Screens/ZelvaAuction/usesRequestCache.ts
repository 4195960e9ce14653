import { useRoute } from '@react-navigation/native';

const CACHED_PAGES = ['HomeAuctions', 'auctionsCategory', 'ZelvaAuctionCategoryResult'];

/** These pages load, search and bid through the request cache, all others through workers. */
export const useIsCachedPage = () => CACHED_PAGES.includes(useRoute().name);
