import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Icon } from '@/components/basics/Icon';
import { IconButton } from '@/components/basics/IconButton';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { FailedState } from '@/components/content/EmptyState';
import { ListRow } from '@/components/content/ListRow';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { AlertMessage } from '@/foundation/constants/alertMessages';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { showSnackbar } from '@/foundation/messages/messages';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { useOnFocus } from '@/foundation/navigation/useOnFocus';
import type { WishlistCollection } from '@/foundation/records/wishlist';
import { color, radius, size, space } from '@/foundation/theme/tokens';
import { shareText } from '@/platform/share';
import { CardGrid } from '../CardGrid';
import { WishlistFrame } from '../WishlistFrame';
import { CollectionPictures } from './CollectionPictures';
import { readCollections, writeCollections } from './storedCollections';

const isSame = (one: WishlistCollection, other: WishlistCollection) =>
  JSON.stringify(one) === JSON.stringify(other);

function useCollections() {
  const [collections, setCollections] = useState<WishlistCollection[]>();
  const [hasFailed, setHasFailed] = useState(false);

  const load = () => void readCollections().then(setCollections, () => setHasFailed(true));
  useOnFocus(load);

  // Read again, because another tab may have changed them, or an earlier read may have failed.
  const remove = (collection: WishlistCollection) =>
    readCollections()
      .then(async (stored) => {
        const position = stored.findIndex((each) => isSame(each, collection));
        const kept = stored.filter((_, index) => index !== position);
        await writeCollections(kept);
        setCollections(kept);
      })
      .catch(() => showSnackbar(AlertMessage.ServiceOff));

  return { collections, hasFailed, load, remove };
}

export function CollectionsPage() {
  const texts = useLocalization().localize.collection;
  const { navigate } = useNavigate();
  const { collections, hasFailed, load, remove } = useCollections();
  const actionSheet = useSheet<WishlistCollection>();

  const open = (collection: WishlistCollection) => navigate('Wishlist', { collection });
  const share = () => shareText('Check out this awesome collection.');
  const actions = [
    { icon: 'edit', title: texts.edit, run: open },
    { icon: 'trash', title: texts.delete, run: remove },
    { icon: 'share', title: texts.share, run: share },
  ] as const;

  function choose(run: (collection: WishlistCollection) => unknown) {
    actionSheet.close();
    if (actionSheet.subject) run(actionSheet.subject);
  }

  return (
    <WishlistFrame title={texts.collections}>
      {!collections && hasFailed && <FailedState message={null} onRetry={load} />}
      {collections && (
        <CardGrid
          data={['new' as const, ...collections]}
          renderCard={(card) =>
            card === 'new' ? (
              <WishlistAddCollectionGridCard onPress={() => navigate('AddWishlist')} />
            ) : (
              <WishlistCollectionGridCard
                collection={card}
                onPressCollection={() => open(card)}
                onPressCollectionAction={() => actionSheet.open(card)}
              />
            )
          }
        />
      )}
      <Sheet
        label={texts.collections}
        scroll={false}
        open={actionSheet.isOpen}
        onClose={actionSheet.close}
      >
        <View style={styles.actions}>
          {actions.map(({ icon, title, run }) => (
            <ListRow key={icon} icon={icon} title={title} onPress={() => choose(run)} />
          ))}
        </View>
      </Sheet>
    </WishlistFrame>
  );
}

function WishlistAddCollectionGridCard({ onPress }: { onPress: () => void }) {
  const texts = useLocalization().localize.collection;
  return (
    <Touchable feedback="sink" onPress={() => onPress()}>
      <View style={[styles.square, styles.plus]}>
        <Icon name="plus" size={32} tone="secondary" />
      </View>
      <Text variant="bodyStrong" style={styles.name}>
        {texts.newCollection}
      </Text>
    </Touchable>
  );
}

interface CardProps {
  collection: WishlistCollection;
  onPressCollection: () => void;
  onPressCollectionAction: () => void;
}

function WishlistCollectionGridCard({
  collection: { name, product: entries },
  onPressCollection,
  onPressCollectionAction,
}: CardProps) {
  return (
    <View>
      <Touchable label={name} feedback="sink" onPress={() => onPressCollection()}>
        <View style={[styles.square, styles.mosaic]}>
          <CollectionPictures entries={entries} width={entries.length > 1 ? '50%' : '100%'} />
        </View>
        <Text variant="bodyStrong" numberOfLines={1} style={styles.name}>
          {name}
        </Text>
      </Touchable>
      <IconButton
        icon="more"
        label={`More, ${name}`}
        style={styles.more}
        onPress={() => onPressCollectionAction()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  square: {
    aspectRatio: 1,
    overflow: 'hidden',
    borderRadius: radius.lg,
    backgroundColor: color.fill,
  },
  plus: { alignItems: 'center', justifyContent: 'center' },
  mosaic: { flexDirection: 'row', flexWrap: 'wrap', alignContent: 'flex-start' },
  name: { paddingVertical: space.md, marginRight: size.touch },
  more: { position: 'absolute', right: 0, bottom: 0 },
  actions: { paddingBottom: space.lg },
});
