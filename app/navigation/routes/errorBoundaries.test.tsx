import { screen } from '@testing-library/react-native';
import { Text } from '@/components/basics/Text';
import { Button } from '@/components/buttons/Button';
import { Dialog } from '@/components/overlays/Dialog';
import { Sheet } from '@/components/overlays/Sheet';
import { useSheet } from '@/components/overlays/useSheet';
import { putOnScreens } from '@/testing/blankScreens';
import { currentRoute, openApp } from '@/testing/openApp';
import { press } from '@/testing/shopper';

jest.mock('./screens', () => jest.requireActual('@/testing/blankScreens').screens);

let isBroken = true;

function Fragile() {
  if (isBroken) throw new Error('An odd record');
  return <Text>Mended</Text>;
}

function PageWithOverlays() {
  const { subject, open, close } = useSheet<'sheet' | 'dialog'>();
  return (
    <>
      <Button title="Sheet" onPress={() => open('sheet')} />
      <Button title="Dialog" onPress={() => open('dialog')} />
      <Sheet open={subject === 'sheet'} onClose={close} footer={<Button title="Pay" />}>
        <Fragile />
      </Sheet>
      <Dialog open={subject === 'dialog'} onClose={close}>
        <Fragile />
      </Dialog>
    </>
  );
}

let errorLog: jest.SpyInstance;
beforeEach(() => {
  isBroken = true;
  errorLog = jest.spyOn(console, 'error').mockImplementation();
});
afterEach(() => errorLog.mockRestore());

describe('a screen that throws', () => {
  beforeEach(async () => {
    putOnScreens({ SearchPage: <Fragile /> });
    await openApp({ at: ['Search'] });
  });

  test('can be tried again', async () => {
    await press('Try Again');
    isBroken = false;
    await press('Try Again');
    expect(screen.getByText('Mended')).toBeOnTheScreen();
  });

  test('has a way back', async () => {
    await press('Back');
    expect(currentRoute().name).toBe('Home');
  });
});

test('a dialog that throws closes; a sheet hides its buttons and can be tried again', async () => {
  putOnScreens({ HomePage: <PageWithOverlays /> });
  await openApp();
  await press('Dialog');
  await press('Sheet');
  expect(screen.getByRole('button', { name: 'Close' })).toBeOnTheScreen();
  expect(screen.queryByRole('button', { name: 'Pay' })).toBeNull();

  isBroken = false;
  await press('Try Again');
  expect(screen.getByRole('button', { name: 'Pay' })).toBeOnTheScreen();
});

test('a dialog that throws and has no way to close frees its page all the same', async () => {
  const page = (
    <>
      <Button title="Beneath" />
      <Dialog open>
        <Fragile />
      </Dialog>
    </>
  );
  putOnScreens({ HomePage: page });
  await openApp();
  expect(await screen.findByRole('button', { name: 'Beneath' })).toBeOnTheScreen();
});
