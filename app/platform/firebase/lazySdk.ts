/**
 * Loads an SDK when it is first needed: importing one whose native part is not linked throws.
 * The steps run in the order given, nobody waits for them, and their failures are dropped.
 */
export function lazySdk<Sdk>(load: () => Promise<Sdk>) {
  let loading: Promise<Sdk> | undefined;
  return (step: (sdk: Sdk) => unknown) => {
    loading ??= load();
    loading.then(step).catch(() => {});
  };
}
