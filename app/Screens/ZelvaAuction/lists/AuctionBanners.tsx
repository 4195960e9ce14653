import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/components/basics/Touchable';
import { List } from '@/components/content/List';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { Picture } from '@/components/media/Picture';
import { useAuctionNavigation } from '@/features/auctionHeader/useAuctionNavigation';
import { readNumber } from '@/foundation/numbers';
import type { AuctionBannerLink } from '@/foundation/records/auction';
import { asText } from '@/foundation/text';
import { radius, space } from '@/foundation/theme/tokens';
import type { ZABannersResult } from '@/services/auctionCache/auctionApi';
import { listOf } from './listQuery';

interface AuctionBannersProps {
  slots?: ZABannersResult;
  isLoading: boolean;
}

/** The banner and the category tiles above all auctions. Each leads to its category's results. */
export function AuctionBanners({ slots, isLoading }: AuctionBannersProps) {
  const { push } = useAuctionNavigation();
  const { banners, categories } = slots ?? {};
  const open = ({ link, title }: AuctionBannerLink) =>
    push('auctionsCategory', { category: link, title });

  if (isLoading) return <BannerBones />;
  return (
    <>
      {banners?.data?.image ? <AuctionBannerImage banner={banners} onPressBanner={open} /> : null}
      <AuctionCategoryGrid categories={listOf(categories?.data)} onPressCategoryCard={open} />
    </>
  );
}

interface BannerProps {
  banner: NonNullable<ZABannersResult['banners']>;
  onPressBanner: (link: AuctionBannerLink) => void;
}

function AuctionBannerImage({ banner: { aspectRatio, data }, onPressBanner }: BannerProps) {
  return (
    <Touchable
      label={data.title || 'Featured auctions'}
      feedback="sink"
      style={styles.banner}
      onPress={() => onPressBanner(data)}
    >
      <Picture
        uri={asText(data.image)}
        aspectRatio={readNumber(aspectRatio) || BANNER_SHAPE}
        fit="contain"
        radius={radius.lg}
      />
    </Touchable>
  );
}

interface GridProps {
  categories: AuctionBannerLink[];
  onPressCategoryCard: (link: AuctionBannerLink) => void;
}

function AuctionCategoryGrid({ categories, onPressCategoryCard }: GridProps) {
  return (
    <View style={styles.grid}>
      <List>
        {categories.map((category, place) => (
          <Touchable
            key={place}
            label={category.title || `Category ${place + 1}`}
            feedback="sink"
            style={styles.tile}
            onPress={() => onPressCategoryCard(category)}
          >
            <Picture uri={asText(category.image)} small fit="contain" radius={radius.md} />
          </Touchable>
        ))}
      </List>
    </View>
  );
}

/** As tall as the banner and the tiles, so that the rows don't move. */
function BannerBones() {
  return (
    <Skeleton>
      <Bone aspectRatio={BANNER_SHAPE} radius={radius.lg} style={styles.banner} />
      <View style={styles.grid}>
        {[0, 1, 2, 3, 4].map((place) => (
          <View key={place} style={styles.tile}>
            <Bone aspectRatio={1} radius={radius.md} />
          </View>
        ))}
      </View>
    </Skeleton>
  );
}

/** Until the response tells. */
const BANNER_SHAPE = 3;
const TILE_MARGIN = 3;

const styles = StyleSheet.create({
  banner: { marginHorizontal: space.lg, marginVertical: space.xs },
  grid: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space.lg - TILE_MARGIN },
  tile: { width: '20%', padding: TILE_MARGIN },
});
