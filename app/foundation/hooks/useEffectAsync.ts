import { useEffect, useRef, type DependencyList } from 'react';

const isSameList = (first: DependencyList, second: DependencyList) =>
  first.length === second.length && first.every((value, index) => Object.is(value, second[index]));

/** Starts the work at mount and when a dependency changes. Nothing waits for it or cancels it. */
export function useEffectAsync(work: () => unknown, dependencies: DependencyList = []) {
  const startedFor = useRef<DependencyList>(undefined);
  // Compared here because React Compiler cannot follow a dependency list that is handed in.
  useEffect(() => {
    if (startedFor.current && isSameList(startedFor.current, dependencies)) return;
    startedFor.current = dependencies;
    work();
  });
}
