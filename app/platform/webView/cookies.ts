import { Networking } from 'react-native';

/** The cookies of all web views, which keep a visitor signed in to the pages shown there. */
export const clearWebCookies = () => Networking.clearCookies(() => {});
