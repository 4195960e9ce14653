import { useLayoutEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { showPageTitle } from '@/platform/pageTitle';
import { Text, type TextProps } from './Text';
import { useIsInFront } from './useIsInFront';

interface PageTitleProps extends Omit<TextProps, 'level' | 'children'> {
  children?: string | null;
}

/** The main heading of a page. It names the browser's tab as well. */
export function PageTitle({ children: title, ...props }: PageTitleProps) {
  useBrowserTitle(title);
  return (
    <Text role="heading" level={1} {...props}>
      {title}
    </Text>
  );
}

/** The main heading of a page that shows none, for screen readers and the browser's tab. */
export function UnseenPageTitle({ title }: { title: string }) {
  useBrowserTitle(title);
  return <View accessible role="heading" aria-level={1} aria-label={title} style={styles.unseen} />;
}

function useBrowserTitle(title: string | null | undefined) {
  const isInFront = useIsInFront();
  // A covered screen is frozen, which cleans up layout effects only.
  useLayoutEffect(
    () => (title && isInFront ? showPageTitle(title) : undefined),
    [title, isInFront],
  );
}

const styles = StyleSheet.create({ unseen: { position: 'absolute', width: 1, height: 1 } });
