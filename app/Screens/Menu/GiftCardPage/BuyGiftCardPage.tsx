/*
 * Offers a physical and an electronic gift card, each with a picture, a description and a buy
 * button. Both cards are drawn from one list, and buying opens the static web route with that
 * offer's title and link. The texts on the cards are localized, while the links come from the
 * app's constants.
 */
import { StyleSheet, View } from 'react-native';
import GiftByEmail from '@/assets/illustrations/gift-by-email.svg';
import GiftByMail from '@/assets/illustrations/gift-by-mail.svg';
import GiftCard from '@/assets/illustrations/gift-card.svg';
import { Card } from '@/components/basics/Card';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { Notice } from '@/components/content/Notice';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { AppLinks } from '@/foundation/constants/retailer';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';
import { GiftPicture } from './GiftPicture';

/** Gift cards are sold on a vendor's web pages. */
export function BuyGiftCardPage() {
  const { giftCard } = useLocalization().localize;
  const { goBack, navigate } = useNavigate();
  // Both buttons show this same text, so each also gets a label with the offer's title, which lets
  // a screen reader tell them apart.
  const buy = giftCard.buyGiftCardButtonTitle;
  // Another offer needs just another entry here. Titles must differ, because they are the list
  // keys. The page object is handed to the route unchanged, so its fields have to match what that
  // route expects.
  const offers = [
    {
      Drawing: GiftByMail,
      title: giftCard.physicalGiftCardTitle,
      description: giftCard.physicalGiftCardDesc,
      page: { title: 'Physical Gift Cards', link: AppLinks.buyPhysicalGiftCard },
    },
    {
      Drawing: GiftByEmail,
      title: giftCard.egiftCardTitle,
      description: giftCard.egiftCardDesc,
      page: { title: 'E-Gift Cards', link: AppLinks.buyEGiftCard },
    },
  ];

  // The drawing is hidden from screen readers, as the title and description beside it already say
  // what is offered. Its name starts with a capital because JSX would otherwise read it as a
  // built-in element, not a component.
  return (
    <Screen
      scroll
      narrow
      header={
        <ProductHeaderWidget
          title={giftCard.buyGiftCardTitle}
          isHomeApi={false}
          onPressBack={goBack}
        />
      }
    >
      <GiftPicture>
        <GiftCard />
      </GiftPicture>
      <Notice title={giftCard.buyGiftCardHeading} message={giftCard.buyGiftCardSubHeading} />
      {offers.map(({ Drawing, title, description, page }) => (
        <Card key={title}>
          <View style={styles.offer}>
            <Drawing aria-hidden width={112} height={84} />
            <View style={styles.words}>
              <Text variant="subtitle">{title}</Text>
              <Text variant="caption" tone="secondary">
                {description}
              </Text>
            </View>
          </View>
          <Button
            title={buy}
            label={`${buy}, ${title}`}
            onPress={() => navigate('StaticWeb', page)}
          />
        </Card>
      ))}
      <Text variant="caption" tone="secondary" align="center">
        {giftCard.giftCardPolicyDesc}
      </Text>
    </Screen>
  );
}

/**
 * The words take the width left beside the fixed-size drawing, so long descriptions wrap instead
 * of running past the card.
 */
const styles = StyleSheet.create({
  offer: { flexDirection: 'row', alignItems: 'center', gap: space.md },
  words: { flex: 1, gap: space.xs },
});
