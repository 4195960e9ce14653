import { Fragment, useRef, useState, type ReactNode } from 'react';
import { ScrollView, StyleSheet, View, type ViewInstance } from 'react-native';
import { Card } from '@/components/basics/Card';
import { Icon } from '@/components/basics/Icon';
import { Text } from '@/components/basics/Text';
import { Touchable } from '@/components/basics/Touchable';
import { Button } from '@/components/buttons/Button';
import { Tag } from '@/components/content/Tag';
import { Picture } from '@/components/media/Picture';
import { useSheet } from '@/components/overlays/useSheet';
import { TitledSection } from '@/features/carousels/TitledSection';
import { FormerPrice } from '@/features/product/FormerPrice';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { color, radius, space } from '@/foundation/theme/tokens';
import { isChanging } from '../model/currentProduct';
import type { SectionProps } from '../useProductPage';
import type { Scrolling } from '../useScrolling';
import { ProductSetSizeSheet } from './ProductSetSizeSheet';
import { SetMemberRow } from './SetMemberRow';
import { lacksSize, setAmounts, type SetMember } from './setMembers';
import { useProductSet } from './useProductSet';

export function ProductBoughtTogetherWidget(props: SectionProps) {
  return props.shown.record.productSetDetails?.length > 0 ? <ProductSet {...props} /> : null;
}

function ProductSet({ page, shown }: SectionProps) {
  const texts = useLocalization().localize.fPCProductDetail;
  const { members, percent, wasTried, toggle, chooseSize, addToCart } = useProductSet({
    page,
    shown,
  });
  const [isExpanded, setIsExpanded] = useState(false);
  const sizing = useSheet<number>();
  const sizedAt = sizing.subject;

  function openMember({ sku }: SetMember) {
    setIsExpanded(false);
    page.openSetMember(sku);
  }

  return (
    <TitledSection
      title={texts.frequentlyBoughtTogether}
      detail={
        <Text variant="caption" tone="secondary">
          {texts.itemsPairWellTogether}
        </Text>
      }
    >
      <Card flush style={styles.card}>
        <Thumbnails members={members} />
        {isExpanded &&
          members.map((member, position) => (
            <SetMemberRow
              key={position}
              member={member}
              isLocked={position === 0}
              isSizing={sizedAt === position}
              isSizeMissing={wasTried && lacksSize(member)}
              onToggle={() => toggle(position)}
              onPressName={() => openMember(member)}
              onPressSize={() => sizing.open(position)}
            />
          ))}
        <Amounts
          members={members}
          percent={percent}
          isExpanded={isExpanded}
          onPress={() => setIsExpanded(!isExpanded)}
        />
        {isExpanded && (
          <ScrolledIntoView reveal={page.reveal}>
            <Button
              title={texts.addToCart}
              label={`${texts.addToCart}: ${texts.frequentlyBoughtTogether}`}
              variant="secondary"
              disabled={isChanging(shown)}
              style={styles.button}
              onPress={addToCart}
            />
          </ScrolledIntoView>
        )}
      </Card>
      {sizedAt !== undefined && members[sizedAt] && (
        <ProductSetSizeSheet
          member={members[sizedAt]}
          onChoose={(chosen) => chooseSize(sizedAt, chosen)}
          onClose={sizing.close}
        />
      )}
    </TitledSection>
  );
}

/** Behind the action bar, the set's button would be mistaken for the bar's own "Add To Cart". */
function ScrolledIntoView({
  reveal,
  children,
}: {
  reveal: Scrolling['reveal'];
  children: ReactNode;
}) {
  const view = useRef<ViewInstance>(null);
  const wasRevealed = useRef(false);

  function onLayout() {
    if (view.current && !wasRevealed.current) reveal(view.current);
    wasRevealed.current = true;
  }

  return (
    <View ref={view} collapsable={false} onLayout={onLayout}>
      {children}
    </View>
  );
}

function Thumbnails({ members }: { members: SetMember[] }) {
  return (
    <ScrollView
      horizontal
      bounces={false}
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.thumbnails}
    >
      {members.map(({ name, images, currentProduct }, position) => (
        <Fragment key={position}>
          {position > 0 && <Icon name="plus" size={14} tone="secondary" />}
          <Picture
            uri={images?.medium?.[0]?.url}
            label={name}
            width={80}
            radius={radius.md}
            style={!currentProduct && styles.unticked}
          />
        </Fragment>
      ))}
    </ScrollView>
  );
}

interface AmountsProps {
  members: SetMember[];
  percent: number;
  isExpanded: boolean;
  onPress: () => void;
}

/** As high with a discount as without, so that nothing moves when it arrives. */
function Amounts({ members, percent, isExpanded, onPress }: AmountsProps) {
  const { buyAllItems } = useLocalization().localize.fPCProductDetail;
  const { buyAll, struck } = setAmounts(members, percent);
  return (
    <Touchable
      aria-expanded={isExpanded}
      feedback="highlight"
      style={styles.amounts}
      onPress={onPress}
    >
      <View style={styles.figures}>
        <Text variant="caption" tone="secondary">
          {buyAllItems}
        </Text>
        <View style={styles.prices}>
          <Text variant="price">{buyAll}</Text>
          {struck !== undefined && <FormerPrice price={struck} />}
        </View>
      </View>
      {percent > 0 && <Tag title={`Save Extra ${percent}%`} look="danger" style={styles.saving} />}
      <Icon name={isExpanded ? 'chevronUp' : 'chevronDown'} size={20} tone="secondary" />
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: { marginHorizontal: space.lg },
  thumbnails: { alignItems: 'center', gap: 6, padding: space.lg },
  unticked: { opacity: 0.35 },
  amounts: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.sm,
    paddingHorizontal: space.lg,
    paddingVertical: space.md,
    borderTopWidth: 1,
    borderTopColor: color.line,
  },
  figures: { flex: 1 },
  prices: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: space.sm },
  saving: { alignSelf: 'center' },
  button: { marginHorizontal: space.lg, marginTop: space.xs, marginBottom: space.lg },
});
