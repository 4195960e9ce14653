/*
 * Draws grey shapes in the same Showcase that lays out pictures and choices, so the columns stand
 * alike on phones and tablets.
 */
import { StyleSheet, View } from 'react-native';
import { Bone, Skeleton } from '@/components/content/Skeleton';
import { radius, space } from '@/foundation/theme/tokens';
import { Showcase, usePictureFrame } from './Showcase';

export function ProductSkeleton() {
  // Taking the ratio from the pictures' own frame keeps the words below from jumping when real
  // pictures of that frame replace the bone.
  const { aspectRatio } = usePictureFrame();
  return (
    <Skeleton style={styles.page}>
      <Showcase pictures={<Bone aspectRatio={aspectRatio} radius={0} />}>
        <View style={styles.words}>
          <Bone width="20%" />
          <Bone width="85%" height={20} radius={radius.sm} />
          <Bone width="35%" />
        </View>
        <View style={styles.words}>
          <Bone width="60%" height={32} radius={radius.sm} />
        </View>
      </Showcase>
    </Skeleton>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  words: { gap: space.md, marginHorizontal: space.lg },
});
