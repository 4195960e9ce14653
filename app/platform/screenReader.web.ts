/* A browser's screen reader follows the roles "alert" and "dialog" by itself. */
import type { HostInstance } from 'react-native';

export const announce: (text: string) => void = () => {};

export const announceChange: (text: string) => void = () => {};

export const takeScreenReaderFocus: (view: HostInstance | null) => undefined = () => {};
