/*
 * Shows the web shop's page about deleting an account and, under it, a button that opens a sheet
 * with the deletion form. The page holds both the sheet's state and the deletion's, and hands the
 * latter to the form. A script hides the web shop's own frame, so that the text appears under the
 * app's header alone.
 */
import { StyleSheet } from 'react-native';
import { Screen } from '@/components/basics/Screen';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { WebPage } from '@/components/content/WebPage';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { AppConfiguration } from '@/foundation/configuration';
import { AppLinks } from '@/foundation/constants/retailer';
import { useLocalization } from '@/foundation/localization/useLocalization';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { hidingScript } from '@/platform/webView/hidingScript';
import { AccountHeader } from '../AccountHeader';
import { DeletionForm } from './DeletionForm';
import { useAccountDeletion } from './useAccountDeletion';

const { referralWidgetClass } = AppConfiguration;

/**
 * Hides the parts of the web page that the app replaces or does not need. The widget's class is
 * added only if one is configured, since an empty entry would give a broken selector.
 */
const WITHOUT_WEB_SHOP_FRAME = hidingScript({
  hideFirst: [
    'header',
    'footer',
    '#consent-tracking',
    '.merchantCookiesConsent',
    '.footer-layout',
    '.header-title-image',
    '.embeddedServiceHelpButton',
    '.extole-js-overlay-cta-wrapper',
    ...(referralWidgetClass ? [`.${referralWidgetClass}`] : []),
  ],
});

export function DeleteMarvixAccount() {
  const { deleteMarvixAccount: texts, drawerMenu } = useLocalization().localize;
  const title = drawerMenu.loggedIn.about.deleteMarvixAccount;
  const { navigate } = useNavigate();
  const sheet = useSheet();
  // Kept in the page and not in the sheet, so a deletion under way outlives the closing of the
  // sheet and the Continue button can show it as busy.
  const deletion = useAccountDeletion();

  const openCustomerService = () =>
    navigate('StaticWeb', { title: texts.customerService, link: AppLinks.customerService });

  // Passed to the screen as its footer, apart from the web page, with the link to customer service
  // above the button.
  const footer = (
    <>
      <Text variant="caption" tone="secondary" align="center">
        {`${texts.queriesContact}  `}
        <Text role="link" style={styles.underlined} onPress={openCustomerService}>
          {texts.customerService}
        </Text>
      </Text>
      <Button title={texts.continue} busy={deletion.pending} onPress={() => sheet.open()} />
    </>
  );

  return (
    <Screen narrow header={<AccountHeader title={title} />} footer={footer}>
      <WebPage
        url={AppLinks.deleteAccount}
        title={title}
        script={WITHOUT_WEB_SHOP_FRAME}
        playsMedia
      />
      <Sheet open={sheet.isOpen} onClose={sheet.close} title={texts.DateAndAccountDeletion}>
        <DeletionForm {...deletion} />
      </Sheet>
    </Screen>
  );
}

const styles = StyleSheet.create({ underlined: { textDecorationLine: 'underline' } });
