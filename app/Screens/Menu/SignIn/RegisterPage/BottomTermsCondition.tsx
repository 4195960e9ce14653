import { Text } from '@/components/basics/Text';
import { AppLinks } from '@/foundation/constants/retailer';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';

export function BottomTermsCondition() {
  const { terms } = useLocalization().localize.register;
  const { navigate } = useNavigate();

  const linkTo = (words: string, title: string, link: string) => (
    <Text
      role="link"
      variant="captionStrong"
      tone="ink"
      onPress={() => navigate('StaticWeb', { title, link })}
    >
      {words}
    </Text>
  );

  return (
    <Text variant="caption" tone="secondary" align="center">
      {terms.bySigningUp}{' '}
      {linkTo(terms.conditions, terms.conditionsTitle, AppLinks.termsConditions)} {terms.and}{' '}
      {linkTo(terms.privacy, terms.privacyTitle, AppLinks.privacyPolicy)}
    </Text>
  );
}
