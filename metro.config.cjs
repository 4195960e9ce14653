const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// Web bundles have the settings written into them, so the cache must know when they change.
config.cacheVersion += JSON.stringify(getConfig(__dirname).exp.extra);

config.transformer.babelTransformerPath = require.resolve('react-native-svg-transformer/expo');
// A module runs when its code is first used, which spares the start most of them.
config.transformer.getTransformOptions = async () => ({
  transform: { experimentalImportSupport: true, inlineRequires: true },
});
config.resolver.assetExts = config.resolver.assetExts.filter((extension) => extension !== 'svg');
config.resolver.sourceExts.push('svg');
config.resolver.blockList = [config.resolver.blockList, /\/\.cache\//, /\/shop\/media\//].flat();

module.exports = config;
