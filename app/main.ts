import { registerRootComponent } from 'expo';
import { LogBox } from 'react-native';
import { keepSplashUp } from '@/platform/splash';
import { App } from './App';

keepSplashUp();
LogBox.ignoreAllLogs();
registerRootComponent(App);
