import * as QuickActions from 'expo-quick-actions';
import { isIOS } from './device';

/** A shortcut on the app's icon. */
export interface QuickActionItem {
  type: string;
  title: string;
  subtitle?: string;
  /** The name of a native icon, as `app.config.ts` declares it. */
  icon: string;
  userInfo: { url: string };
}

export type ChosenQuickAction = Pick<QuickActionItem, 'type' | 'title'>;

const chosen = ({ id, title }: QuickActions.Action): ChosenQuickAction => ({ type: id, title });

export function installQuickActions(items: readonly QuickActionItem[]) {
  const actions = items.map(({ type, title, subtitle, icon, userInfo }) => ({
    id: type,
    title,
    subtitle,
    icon: isIOS ? `asset:${icon}` : icon,
    params: userInfo,
  }));
  QuickActions.setItems(actions).catch(() => {});
}

/** The shortcut that started the app, if one did. */
export const launchingQuickAction = () =>
  QuickActions.initial ? chosen(QuickActions.initial) : undefined;

/** Tells of shortcuts chosen while the app runs. Returns the way to stop listening. */
export function onQuickAction(listener: (action: ChosenQuickAction) => void) {
  const subscription = QuickActions.addListener((action) => listener(chosen(action)));
  return () => subscription.remove();
}
