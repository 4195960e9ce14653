import { Fragment } from 'react';
import { Card } from '@/components/basics/Card';
import { Divider } from '@/components/basics/Divider';
import type { IconName } from '@/components/basics/iconPaths';
import { Screen } from '@/components/basics/Screen';
import { List } from '@/components/content/List';
import { ListRow } from '@/components/content/ListRow';
import { ProductHeaderWidget } from '@/components/headers/ProductHeaderWidget';
import { AppLinks } from '@/foundation/constants/retailer';
import { useLocalization } from '@/foundation/localization/useLocalization';
import type { Destination } from '@/foundation/navigation/routes';
import { useNavigate } from '@/foundation/navigation/useNavigate';

interface MenuEntry {
  text: string;
  icon: IconName;
  opens: Destination;
}

export function ManageAuctionPage() {
  const texts = useLocalization().localize.auctions;
  const { navigate, goBack } = useNavigate();
  const entries: MenuEntry[] = [
    { text: texts.bidHistory, icon: 'history', opens: ['BidHistoryPage'] },
    { text: texts.watchList, icon: 'eye', opens: ['AuctionWatchListPage'] },
    { text: texts.autoPay, icon: 'card', opens: ['AutoPay'] },
    {
      text: texts.faq,
      icon: 'help',
      opens: ['StaticWeb', { title: texts.faq, link: AppLinks.auctionHelp }],
    },
  ];

  return (
    <Screen
      scroll
      narrow
      background="page"
      header={<ProductHeaderWidget title={texts.manageAuction} onPressBack={goBack} />}
    >
      <Card flush>
        <List>
          {entries.map(({ text, icon, opens }, place) => (
            <Fragment key={text}>
              {place > 0 && <Divider />}
              <ListRow title={text} icon={icon} onPress={() => navigate(...opens)} />
            </Fragment>
          ))}
        </List>
      </Card>
    </Screen>
  );
}
