import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';
import type { ReactNode } from 'react';
import { ErrorBoundary } from '@/components/basics/ErrorBoundary';
import { UnseenPageTitle } from '@/components/basics/PageTitle';
import { CrashedState, NotFoundState } from '@/components/content/EmptyState';
import { COVERING, FrozenWhenCovered } from './covering';
import { PlainPage } from './PlainPage';
import { ProtectedRoute } from './ProtectedRoute';

type Row<Params> = {
  screen: (props: { params: Params }) => ReactNode;
  /** Of a page that shows none. */
  title?: string;
  /** For customers only: a guest is sent to sign in. */
  gate?: true;
  /** Without this parameter the page has nothing to show, and says so. */
  needs?: keyof Params;
  options?: NativeStackNavigationOptions;
};

/** A row for each route, whose screen has to take that route's parameters. */
export type RouteTable<Routes> = { [Name in keyof Routes]: Row<Routes[Name]> };

export const STACK_OPTIONS: NativeStackNavigationOptions = {
  headerShown: false,
  // From iOS 26 the back swipe starts anywhere, and would take the swipes of carousels.
  fullScreenGestureEnabled: false,
  contentStyle: { backgroundColor: 'transparent' },
  ...COVERING,
};

const NO_PARAMS = {};

const crashedPage = (retry: () => void) => (
  <PlainPage>
    <CrashedState onRetry={retry} />
  </PlainPage>
);

const notFoundPage = (
  <PlainPage>
    <NotFoundState />
  </PlainPage>
);

/** What a navigator mounts for a row. */
export function pageOf<Params>({ screen: Screen, title, gate, needs }: Row<Params>) {
  return function Page({ route }: { route: { params?: object } }) {
    const params = (route.params ?? NO_PARAMS) as Params;
    const page = (
      <ErrorBoundary fallback={crashedPage} resetKey={route.params}>
        {title && <UnseenPageTitle title={title} />}
        {needs && !params[needs] ? notFoundPage : <Screen params={params} />}
      </ErrorBoundary>
    );
    return (
      <FrozenWhenCovered>{gate ? <ProtectedRoute>{page}</ProtectedRoute> : page}</FrozenWhenCovered>
    );
  };
}

/** The properties of a stack's `Screen` elements. To be called once, outside of rendering. */
export function pagesOf(table: Record<string, Row<never>>) {
  return Object.entries(table).map(([name, row]) => ({
    name,
    component: pageOf(row),
    options: row.options,
  }));
}
