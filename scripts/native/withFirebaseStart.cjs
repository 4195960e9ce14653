const { withAppDelegate } = require('expo/config-plugins');

const START = 'FirebaseApp.configure()';
const LAUNCH = /didFinishLaunchingWithOptions[^{]*\{\n/;

/** Firebase's own plugin looks for a line that this app delegate lacks, and skips the start. */
module.exports = (config) =>
  withAppDelegate(config, (delegate) => {
    const { contents } = delegate.modResults;
    if (contents.includes(START)) return delegate;
    if (!LAUNCH.test(contents)) throw new Error(`The app delegate has no place for ${START}.`);
    delegate.modResults.contents = contents.replace(LAUNCH, `$&    ${START}\n`);
    return delegate;
  });
