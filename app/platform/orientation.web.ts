import { noting } from './journal';

export const { lockPortrait, lockLandscape } = noting('orientation', [
  'lockPortrait',
  'lockLandscape',
]);
