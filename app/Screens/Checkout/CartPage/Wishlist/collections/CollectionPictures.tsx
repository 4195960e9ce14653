import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Picture } from '@/components/media/Picture';
import type { WishlistEntry } from '@/foundation/records/wishlist';
import { color } from '@/foundation/theme/tokens';

const UNVEILED = 3;

export const pictureOf = ({ product }: WishlistEntry) => product.image || product.images;

interface CollectionPicturesProps {
  entries: WishlistEntry[];
  width: number | `${number}%`;
  radius?: number;
}

/** Three pictures, and a fourth under the number of entries beyond those. The parent lays them out. */
export function CollectionPictures({ entries, width, radius }: CollectionPicturesProps) {
  return entries.slice(0, UNVEILED + 1).map((entry, index) => (
    <Picture key={index} small uri={pictureOf(entry)} radius={radius} style={{ width }}>
      {index === UNVEILED && (
        <View style={styles.veil}>
          <Text variant="subtitle">{`+${entries.length - UNVEILED}`}</Text>
        </View>
      )}
    </Picture>
  ));
}

const styles = StyleSheet.create({
  veil: {
    position: 'absolute',
    inset: 0,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: color.glass,
  },
});
