import { Text } from '@/components/basics/Text';
import { WebPageLink } from '@/components/content/WebPageLink';
import { AppLinks } from '@/foundation/constants/retailer';
import { useLocalization } from '@/foundation/localization/useLocalization';

export function BottomTermsCondition() {
  const { terms } = useLocalization().localize.register;
  return (
    <Text variant="caption" tone="secondary" align="center">
      {terms.bySigningUp}{' '}
      <WebPageLink title={terms.conditionsTitle} link={AppLinks.termsConditions}>
        {terms.conditions}
      </WebPageLink>{' '}
      {terms.and}{' '}
      <WebPageLink title={terms.privacyTitle} link={AppLinks.privacyPolicy}>
        {terms.privacy}
      </WebPageLink>
    </Text>
  );
}
