import { type ComponentType, useEffect, useState } from 'react';
import { useReaderReturn } from '@/components/basics/useReaderReturn';
import { FailedState } from '@/components/content/EmptyState';
import { BusyPage } from './BusyPage';
import { PlainPage } from './PlainPage';

/**
 * A screen whose code is loaded when it is first opened. In a browser that is a download, which
 * can fail; `React.lazy` would remember the failure for good.
 */
export function lazyScreen<Params>(load: () => Promise<ComponentType<{ params: Params }>>) {
  type Progress = { Screen?: ComponentType<{ params: Params }>; hasFailed?: boolean };
  const known: Progress = {};

  async function attempt(): Promise<Progress> {
    try {
      known.Screen = await load();
      return { ...known };
    } catch (failure) {
      // While developing, the cause is more likely a fault in the screen than the network.
      if (__DEV__)
        setTimeout(() => {
          throw failure;
        });
      return { hasFailed: true };
    }
  }

  return function LazyScreen({ params }: { params: Params }) {
    const [{ Screen, hasFailed }, setProgress] = useState<Progress>({ ...known });
    const isLoading = !Screen && !hasFailed;
    useReaderReturn();

    useEffect(() => {
      if (isLoading) void attempt().then(setProgress);
    }, [isLoading]);

    if (Screen) return <Screen params={params} />;
    if (isLoading) return <BusyPage />;
    return (
      <PlainPage>
        <FailedState onRetry={() => setProgress({})} />
      </PlainPage>
    );
  };
}
