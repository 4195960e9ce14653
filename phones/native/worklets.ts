/* The native side of the animation packages. Animations don't run: views keep their first values. */
import reanimated from 'react-native-reanimated/package.json' with { type: 'json' };
import worklets from 'react-native-worklets/package.json' with { type: 'json' };
import { standIn } from './standIn.ts';

const serializable = (value: unknown) => ({ __serializableRef: true, value });

function synchronizable(initial: unknown) {
  let value = initial;
  return {
    getDirty: () => false,
    getBlocking: () => value,
    setBlocking: (next: unknown) => void (value = next),
    lock() {},
    unlock() {},
  };
}

export function createWorklets() {
  let lastId = 0;
  return {
    _WORKLETS_VERSION_CPP: worklets.version,
    _REANIMATED_VERSION_CPP: reanimated.version,
    __workletsModuleProxy: standIn(
      {
        getStaticFeatureFlag: () => false,
        runOnUISync() {},
        createShareable: (_runtime: unknown, initial?: { value: unknown }) => ({
          value: initial?.value,
        }),
        createSynchronizable: synchronizable,
        synchronizableGetDirty: () => false,
      },
      serializable as () => unknown,
    ),
    __reanimatedModuleProxy: standIn({
      getStaticFeatureFlag: () => false,
      registerEventHandler: () => (lastId += 1),
      getSettledUpdates: () => [],
    }),
  };
}
