import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import Failure from '@/assets/illustrations/failure.svg';
import { readTitleAgain } from '@/components/basics/PageTitle';
import { Button, type ButtonProps } from '@/components/buttons/Button';
import { RetryButton } from '@/components/buttons/RetryButton';
import { KeepClear } from '@/components/overlays/KeepClear';
import { useAnnouncement } from '@/foundation/hooks/useAnnouncement';
import { useNavigate } from '@/foundation/navigation/useNavigate';
import { space } from '@/foundation/theme/tokens';
import { Notice, type NoticeProps } from './Notice';

/** Fills a page or a list that has nothing to show. Children are the way onward: a button. */
export function EmptyState({ children, ...notice }: NoticeProps & { children?: ReactNode }) {
  // Page titles are spoken anyway.
  useAnnouncement(notice.isPageTitle ? undefined : notice.title || notice.message);
  return (
    <View style={styles.area}>
      <View style={styles.words}>
        <Notice {...notice} />
        <KeepClear yields />
      </View>
      {children ? (
        <View style={styles.actions}>
          {children}
          <KeepClear />
        </View>
      ) : null}
    </View>
  );
}

/** In place of what could not be loaded. */
export function FailedState({
  onRetry,
  message = 'Check your connection and try again.',
  ...notice
}: NoticeProps & { onRetry: () => void }) {
  function retry() {
    readTitleAgain();
    onRetry();
  }
  return (
    <EmptyState
      illustration={<Failure />}
      title="We couldn't load this"
      message={message}
      {...notice}
    >
      <RetryButton variant="secondary" icon="refresh" onPress={retry} />
    </EmptyState>
  );
}

/** In place of what has thrown while it was drawn. The connection is not to blame. */
export function CrashedState({ onRetry }: { onRetry: () => void }) {
  return <FailedState title="Something went wrong" message="Please try again." onRetry={onRetry} />;
}

/** In place of a page that was opened without the parameters that say what to show. */
export function NotFoundState({ title = "We couldn't find this page" }) {
  return (
    <EmptyState icon="search" title={title} isPageTitle>
      <ContinueShopping />
    </EmptyState>
  );
}

/** The way onward from an empty page that has none of its own. */
export function ContinueShopping({ variant }: Pick<ButtonProps, 'variant'>) {
  const { navigate } = useNavigate();
  return <Button title="Continue Shopping" variant={variant} onPress={() => navigate('Home')} />;
}

const styles = StyleSheet.create({
  area: {
    flexGrow: 1,
    alignItems: 'center',
    gap: space.xl,
    paddingHorizontal: space.xl,
    // From the top, so that it stands at one height on every page.
    paddingTop: 80,
    paddingBottom: space.huge,
  },
  words: { width: '100%', maxWidth: 320 },
  actions: { minWidth: 200, maxWidth: '100%', gap: space.sm },
});
