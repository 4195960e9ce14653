import { localSettings, readSettings } from './settings.ts';

const release = {
  MARVIX_RELEASE: '1',
  ...Object.fromEntries(Object.keys(localSettings()).map((name) => [name, 'deployed'])),
};

test('a development build takes the environment first, then the local shop', () => {
  const settings = readSettings({ MARVIX_API_KEY: 'mine', HOME: 'not a setting' });

  expect(settings).toEqual({ ...localSettings(), MARVIX_API_KEY: 'mine' });
});

test('a release build names every setting that is missing, empty or blank', () => {
  const incomplete = {
    ...release,
    MARVIX_BASE_URL: undefined,
    MARVIX_API_KEY: '',
    MARVIX_STORAGE_PASSPHRASE: ' ',
  };

  expect(() => readSettings({}, incomplete)).toThrow(
    /: MARVIX_API_KEY, MARVIX_BASE_URL, MARVIX_STORAGE_PASSPHRASE$/,
  );
});

test('a release build leaves optional settings empty instead of pointing at the local shop', () => {
  const settings = readSettings(
    {},
    {
      ...release,
      MARVIX_PUBNUB_ORIGIN: undefined,
      MARVIX_TURNTO_KEY: '',
    },
  );

  expect(settings).toMatchObject({
    MARVIX_BASE_URL: 'deployed',
    MARVIX_PUBNUB_ORIGIN: '',
    MARVIX_TURNTO_KEY: '',
  });
});

test('a release build ignores the shell, which Gradle and Xcode will not have', () => {
  expect(readSettings({ MARVIX_API_KEY: 'shell' }, release).MARVIX_API_KEY).toBe('deployed');
  expect(() => readSettings(release)).toThrow(/from \.env/);
});
