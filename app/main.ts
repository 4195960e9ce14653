import { registerRootComponent } from 'expo';
import { LogBox } from 'react-native';
// Listens from the first press.
import '@/components/basics/readerWay';
// Listens before the router does.
import '@/platform/browserBack';
// Listens from the start.
import '@/platform/otherTabs';
import { keepSplashUp } from '@/platform/splash';
import { App } from './App';

keepSplashUp();
LogBox.ignoreAllLogs();
registerRootComponent(App);
