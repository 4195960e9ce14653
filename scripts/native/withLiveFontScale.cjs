const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const CHANGES = 'android:configChanges';

/**
 * Android starts the activity anew when the text size changes in the settings, and with it the app's
 * pages: whatever was typed is lost. React Native can adapt its texts without that.
 */
module.exports = (config) =>
  withAndroidManifest(config, (manifest) => {
    const { $: activity } = AndroidConfig.Manifest.getMainActivityOrThrow(manifest.modResults);
    const changes = activity[CHANGES]?.split('|') ?? [];
    activity[CHANGES] = [...new Set([...changes, 'fontScale'])].join('|');
    return manifest;
  });
