import { noting } from './journal';

export const { keepSplashUp, hideSplash } = noting('splash', ['keepSplashUp', 'hideSplash']);
