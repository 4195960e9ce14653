import { useLayoutEffect, useRef } from 'react';
import { StyleSheet, View, type HostInstance } from 'react-native';
import { returnToPageTitle, showPageTitle } from '@/platform/pageTitle';
import { takeScreenReaderFocus } from '@/platform/screenReader';
import { Text, type TextProps } from './Text';
import { useIsInFront } from './useIsInFront';

interface PageTitleProps extends Omit<TextProps, 'level' | 'children'> {
  children?: string | null;
}

/** The main heading of a page. It names the browser's tab as well. */
export function PageTitle({ children: title, ...props }: PageTitleProps) {
  return (
    <Text ref={useSpokenTitle(title)} role="heading" level={1} {...props}>
      {title}
    </Text>
  );
}

/** The main heading of a page that shows none, for screen readers and the browser's tab. */
export function UnseenPageTitle({ title }: { title: string }) {
  return (
    <View
      ref={useSpokenTitle(title)}
      accessible
      role="heading"
      aria-level={1}
      aria-label={title}
      style={styles.unseen}
    />
  );
}

let current: { title: string; heading: HostInstance | null } | undefined;

/** Has the title of the page in front read out again, as that page begins anew. */
export function readTitleAgain() {
  if (current) returnToPageTitle(current.title, current.heading);
}

/** For a phone's screen reader, once what was pressed has gone from the page in front. */
export const leadToTitle = (isWanted?: () => boolean) =>
  void takeScreenReaderFocus(current?.heading ?? null, isWanted);

function useSpokenTitle(title: string | null | undefined) {
  const heading = useRef<HostInstance>(null);
  const isInFront = useIsInFront();
  // A covered screen is frozen, which cleans up layout effects only.
  useLayoutEffect(() => {
    if (!title || !isInFront) return undefined;
    const shown = { title, heading: heading.current };
    current = shown;
    const hide = showPageTitle(title);
    return () => {
      if (current === shown) current = undefined;
      hide();
    };
  }, [title, isInFront]);
  return heading;
}

const styles = StyleSheet.create({ unseen: { position: 'absolute', width: 1, height: 1 } });
