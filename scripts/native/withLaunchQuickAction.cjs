const { readFileSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');
const { withDangerousMod } = require('expo/config-plugins');

const IMPORTS = 'internal import ExpoQuickActions\nimport UIKit\n';
const CLASS = 'class SceneDelegate: ExpoAppSceneDelegate {\n';
const CONNECT = `  override func scene(
    _ scene: UIScene,
    willConnectTo session: UISceneSession,
    options connectionOptions: UIScene.ConnectionOptions
  ) {
    if let item = connectionOptions.shortcutItem {
      _ = ExpoQuickActionsAppDelegate()
        .application(UIApplication.shared, didFinishLaunchingWithOptions: [.shortcutItem: item])
    }
    super.scene(scene, willConnectTo: session, options: connectionOptions)
  }

`;

/**
 * expo-quick-actions reads the launching action from the launch options, which are empty in an
 * app with scenes. This hands it over before React Native starts.
 */
module.exports = (config) =>
  withDangerousMod(config, [
    'ios',
    (project) => {
      const { platformProjectRoot, projectName } = project.modRequest;
      const file = join(platformProjectRoot, projectName, 'SceneDelegate.swift');
      const contents = readFileSync(file, 'utf8');
      if (contents.includes(CONNECT)) return project;
      if (!contents.includes(CLASS)) throw new Error(`${file} has no scene delegate to extend.`);
      writeFileSync(file, IMPORTS + contents.replace(CLASS, CLASS + CONNECT));
      return project;
    },
  ]);
