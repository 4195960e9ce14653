import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Button } from '@/components/buttons/Button';
import { Notice } from '@/components/content/Notice';
import { PrimaryTextInput } from '@/components/fields/textInputs';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { WishlistEntry } from '@/foundation/records/wishlist';
import { color, radius, space } from '@/foundation/theme/tokens';
import { CollectionPictures } from './CollectionPictures';

interface Props {
  entries: WishlistEntry[];
  onPressDoneCreateNewCollection: (name: string) => void;
}

/** The content of the sheet in which a new collection gets its name. */
export function WishlistCreateACollectionPage({ entries, onPressDoneCreateNewCollection }: Props) {
  const texts = useLocalization().localize.collection;
  const [name, setName] = useState('');
  const [error, setError] = useState<string>();

  function submit() {
    Keyboard.dismiss();
    if (name === '') setError(texts.validation.emptyCollection);
    else onPressDoneCreateNewCollection(name);
  }

  return (
    <>
      <Notice
        title={texts.createNewCollection}
        message={texts.StepIntoWorldEndlessShoppingPossibilities}
      />
      <View style={styles.pictures}>
        <CollectionPictures entries={entries} width={60} radius={radius.md} />
      </View>
      <PrimaryTextInput
        placeholder={texts.collectionName}
        upperPlaceholder={texts.collectionName}
        error={error}
        onFocus={() => setError(undefined)}
        textInputConfiguration={{
          value: name,
          autoCapitalize: 'words',
          returnKeyType: 'next',
          onChangeText: setName,
        }}
      />
      <Button title={texts.buttonTitleDone} onPress={submit} />
    </>
  );
}

const styles = StyleSheet.create({
  pictures: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: space.sm,
    padding: space.md,
    borderRadius: radius.lg,
    backgroundColor: color.fill,
  },
});
