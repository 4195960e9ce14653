import { localSettings, readSettings } from './settings.ts';

const release = {
  MARVIX_RELEASE: '1',
  ...Object.fromEntries(Object.keys(localSettings()).map((name) => [name, 'deployed'])),
  MARVIX_GOOGLE_PAY_ENVIRONMENT: 'PRODUCTION',
};

test('a development build takes the environment first, then the local shop', () => {
  const settings = readSettings({ MARVIX_API_KEY: 'mine', HOME: 'not a setting' });

  expect(settings).toEqual({ ...localSettings(), MARVIX_API_KEY: 'mine' });
});

test('a release build warns when Google Pay would charge nobody', () => {
  const warn = jest.spyOn(console, 'warn').mockReturnValue();
  readSettings({}, { ...release, MARVIX_GOOGLE_PAY_ENVIRONMENT: 'PRODUCTION' });
  expect(warn).not.toHaveBeenCalled();

  readSettings({}, { ...release, MARVIX_GOOGLE_PAY_ENVIRONMENT: 'TEST' });
  expect(warn).toHaveBeenCalledWith(expect.stringMatching(/^Google Pay will charge nobody/));
});

test("a release build names every setting that is missing, the local shop's or not encrypted", () => {
  const unfit = {
    ...release,
    MARVIX_BASE_URL: undefined,
    MARVIX_API_KEY: '',
    MARVIX_STORAGE_PASSPHRASE: ' ',
    MARVIX_DY_KEY: localSettings().MARVIX_DY_KEY,
    MARVIX_PUBNUB_ORIGIN: localSettings().MARVIX_PUBNUB_ORIGIN,
    MARVIX_WEB_SHOP_URL: 'HTTP://shop.example',
    MARVIX_BUILD_NUMBER: '1',
    MARVIX_UXCAM_MAVEN_URL: '',
  };

  expect(() => readSettings({}, unfit)).toThrow(
    ': MARVIX_API_KEY (missing), MARVIX_BASE_URL (missing), ' +
      "MARVIX_DY_KEY (the local shop's), MARVIX_PUBNUB_ORIGIN (the local shop's), " +
      'MARVIX_STORAGE_PASSPHRASE (missing), MARVIX_UXCAM_MAVEN_URL (missing), ' +
      'MARVIX_WEB_SHOP_URL (not https)',
  );
});

test('no build for the stores falls back to the local shop because its switch says "true"', () => {
  const local = { ...localSettings(), MARVIX_RELEASE: 'true' };
  expect(() => readSettings({}, local)).toThrow("MARVIX_API_KEY (the local shop's)");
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
