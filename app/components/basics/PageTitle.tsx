import { useLayoutEffect } from 'react';
import { showPageTitle } from '@/platform/pageTitle';
import { Text, type TextProps } from './Text';
import { useIsInFront } from './useIsInFront';

interface PageTitleProps extends Omit<TextProps, 'role' | 'level' | 'children'> {
  children?: string | null;
}

/** The main heading of a page. It names the browser's tab as well. */
export function PageTitle({ children: title, ...props }: PageTitleProps) {
  const isInFront = useIsInFront();
  // A covered screen is frozen, which cleans up layout effects only.
  useLayoutEffect(
    () => (title && isInFront ? showPageTitle(title) : undefined),
    [title, isInFront],
  );

  return (
    <Text role="heading" level={1} {...props}>
      {title}
    </Text>
  );
}
