import { type ComponentType, lazy, Suspense } from 'react';

const waiting: (() => Promise<unknown>)[] = [];

/**
 * A component whose code isn't part of the first load: it comes when it is first drawn, or with
 * `loadWaiting`. Take it from `src/app/later.tsx`: what two such loads share, the bundler would put
 * into the first one.
 */
export const lazily = <Props extends object>(load: () => Promise<ComponentType<Props>>) => {
  const Loaded = lazy(async () => ({ default: await load() }));
  waiting.push(load);
  const Lazy = (props: Props) => (
    <Suspense fallback={null}>
      <Loaded {...props} />
    </Suspense>
  );
  return Lazy;
};

/** Fetches what listeners are likely to open next, so that their first tap needn't wait for it. */
export const loadWaiting = async (): Promise<void> => {
  for (const load of waiting.splice(0)) await load();
};
