import { fireEvent, screen, within } from '@testing-library/react-native';
import { AppConfiguration } from '@/foundation/configuration';
import { subscribedChannels } from './facilities/liveMessages';
import { until, type OpenedShop } from './openShop';
import { press } from './shopper';

export const ON_AIR_RECORD = { path: '/api/v1/livetv/liveAuction' };

/** Waits until the screen has its record and receives the channel's messages. */
export async function tuneIn({ callReceived, networkIdle }: OpenedShop) {
  await callReceived(ON_AIR_RECORD);
  await until('the channel', () =>
    subscribedChannels().includes(AppConfiguration.pubNubLiveTVChannel),
  );
  await networkIdle();
}

/** Other cards on the same screen have buttons of these names. */
export const buyButton = (name: 'Add To Cart' | 'Fast Buy') =>
  within(screen.getByTestId('on-air-buttons')).getByRole('button', {
    name: new RegExp(`^${name}`),
  });

export const pressBuy = (name: 'Add To Cart' | 'Fast Buy') => fireEvent.press(buyButton(name));

export async function pickOption(label: string) {
  await press(/^Option, /);
  await press(new RegExp(`^${label}`), 'radio');
}
