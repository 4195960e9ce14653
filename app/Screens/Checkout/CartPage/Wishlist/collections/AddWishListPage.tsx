import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Button } from '@/components/buttons/Button';
import { ChoiceMark } from '@/components/choices/ChoiceMark';
import { ContinueShopping, EmptyState } from '@/components/content/EmptyState';
import { Picture } from '@/components/media/Picture';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showSnackbar } from '@/foundation/messages/messages';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import type { WishlistEntry } from '@/foundation/records/wishlist';
import { countOf } from '@/foundation/text';
import { color, radius, space } from '@/foundation/theme/tokens';
import { KeptProductTexts } from '@/Screens/Checkout/CartPage/KeptProductCard';
import { PagedGrid } from '../CardGrid';
import { useWishlistPages } from '../useWishlistPages';
import { WishlistFrame } from '../WishlistFrame';
import { pictureOf } from './CollectionPictures';
import { addCollection } from './storedCollections';
import { WishlistCreateACollectionPage } from './WishlistCreateACollectionPage';

const idOf = ({ product }: WishlistEntry) => product.wishlistItemId;

/** Picks entries of the wishlist for a new collection. */
export function AddWishListPage() {
  const { wishlist: texts, collection: collectionTexts } = useLocalization().localize;
  const { navigate } = useNavigate();
  const pages = useWishlistPages();
  const nameSheet = useSheet();
  const [pickedEntries, setPickedEntries] = useState<WishlistEntry[]>([]);

  const load = useEffectEvent(() => pages.load());
  useEffect(() => void load(), []);

  const isEmpty = pages.isLoaded && pages.total === 0;
  const isPicked = (entry: WishlistEntry) => pickedEntries.map(idOf).includes(idOf(entry));

  function toggle(entry: WishlistEntry) {
    if (!idOf(entry)) return;
    const others = pickedEntries.filter((picked) => idOf(picked) !== idOf(entry));
    setPickedEntries(isPicked(entry) ? others : [...others, entry]);
  }

  async function store(name: string) {
    try {
      await addCollection({ product: pickedEntries, name });
    } catch {
      return showSnackbar(AlertMessage.ServiceOff);
    }
    nameSheet.close();
    showSnackbar(collectionTexts.message.collectionSubmitted);
    navigate('Collection');
  }

  return (
    <WishlistFrame title={texts.wishlist}>
      {!isEmpty && (
        <View style={styles.bar}>
          <Button
            title={collectionTexts.add}
            size="medium"
            disabled={pickedEntries.length === 0}
            style={styles.add}
            onPress={nameSheet.open}
          />
          {pages.isLoaded && <Text tone="secondary">{countOf(pages.total, 'Item')}</Text>}
        </View>
      )}
      <PagedGrid
        pages={pages}
        empty={
          <EmptyState icon="heart" title={texts.message.noProduct}>
            <ContinueShopping />
          </EmptyState>
        }
        renderCard={(entry) => (
          <WishlistAddGridProductCard
            entry={entry}
            selected={isPicked(entry)}
            onPressProduct={toggle}
          />
        )}
      />
      <Sheet
        label={collectionTexts.createNewCollection}
        open={nameSheet.isOpen}
        onClose={nameSheet.close}
      >
        <WishlistCreateACollectionPage
          entries={pickedEntries}
          onPressDoneCreateNewCollection={store}
        />
      </Sheet>
    </WishlistFrame>
  );
}

interface CardProps {
  entry: WishlistEntry;
  selected: boolean;
  onPressProduct: (entry: WishlistEntry) => void;
}

function WishlistAddGridProductCard({ entry, selected, onPressProduct }: CardProps) {
  const { was } = useLocalization().localize.fPCProductList;
  return (
    <Touchable
      role="checkbox"
      aria-checked={selected}
      feedback="sink"
      style={styles.card}
      onPress={() => onPressProduct(entry)}
    >
      <Picture small uri={pictureOf(entry)} fit="contain" radius={radius.lg} style={styles.picture}>
        <View style={[styles.overPicture, selected && styles.selected]}>
          <ChoiceMark kind="checkbox" checked={selected} />
        </View>
      </Picture>
      <KeptProductTexts product={entry.product} wasLabel={was} />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.lg,
    paddingBottom: space.sm,
  },
  add: { minWidth: 135 },
  card: { gap: space.xs },
  picture: { marginBottom: space.xs },
  overPicture: {
    position: 'absolute',
    inset: 0,
    alignItems: 'flex-end',
    padding: space.sm,
    borderWidth: 2,
    borderColor: 'transparent',
    borderRadius: radius.lg,
  },
  selected: { borderColor: color.ink },
});
