import { NavigationContext, NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useId, useLayoutEffect, useState, type ReactNode } from 'react';
import { Keyboard } from 'react-native';
import { ErrorBoundary } from '@/components/basics/ErrorBoundary';
import { useIsInFront } from '@/components/basics/useIsInFront';
import { coverPage } from './coverPage';
import {
  OverlayStackContext,
  withEntry,
  withHidden,
  without,
  type OverlayEntry,
} from './overlayStack';

interface OverlayProps extends Pick<OverlayEntry, 'kind' | 'onBack'> {
  children: ReactNode;
}

/**
 * Has its children drawn in the nearest `OverlayLayer`, while it is mounted and its screen is in
 * front. They keep the screen's navigation and route, but no context that the screen provides.
 */
export function Overlay({ kind, onBack, children }: OverlayProps) {
  const setStack = use(OverlayStackContext);
  if (!setStack) throw new Error('An overlay needs a UiRoot or an OverlayLayer above it.');

  const id = useId();
  const navigation = use(NavigationContext);
  const route = use(NavigationRouteContext);
  const [hasCrashed, setHasCrashed] = useState(false);
  const shown = useIsInFront() && !hasCrashed;

  // Freezing a covered screen cleans up its layout effects only: the entry hides, and stays.
  useLayoutEffect(() => {
    // Hidden even if its owner can't close it, or the page would stay locked under nothing.
    function onError() {
      setHasCrashed(true);
      onBack?.();
    }
    const content = (
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={route}>
          <ErrorBoundary onError={onError}>{children}</ErrorBoundary>
        </NavigationRouteContext>
      </NavigationContext>
    );
    setStack((stack) => withEntry(stack, { id, kind, content, shown, onBack }));
    return () => setStack((stack) => withHidden(stack, id));
  }, [setStack, id, kind, shown, onBack, navigation, route, children]);

  useEffect(() => () => setStack((stack) => without(stack, id)), [setStack, id]);

  useEffect(() => (kind === 'hint' ? undefined : coverPage(navigation)), [kind, navigation]);

  // Before the content is mounted, so that a field in it may take the focus.
  useLayoutEffect(() => {
    if (shown && kind === 'modal') Keyboard.dismiss();
  }, [shown, kind]);

  return null;
}
