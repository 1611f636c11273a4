import { type ComponentType, lazy, Suspense } from 'react';
import { BehaviorSubject } from 'rxjs';
import { useSubject } from '@/signals/useSubject';

type Load<Props> = () => Promise<ComponentType<Props>>;

const RETRY_MS = 3000;

const waiting: (() => Promise<unknown>)[] = [];

/** Without a connection the code can't come: an empty place waits for it, a failure would stay. */
const loadPatiently = async <Loaded,>(load: () => Promise<Loaded>): Promise<Loaded> => {
  for (;;) {
    try {
      return await load();
    } catch {
      await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
    }
  }
};

const isSettled$ = new BehaviorSubject(false);

/**
 * A page whose code isn't part of the first load: it comes when the page is opened, or when the
 * first screen stands. Take it from `src/app/later.tsx`: what two such loads share, the bundler
 * would put into the first one.
 */
export const lazily = <Props extends object>(load: Load<Props>) => {
  const Loaded = lazy(async () => ({ default: await loadPatiently(load) }));
  waiting.push(load);
  const Lazy = (props: Props) => (
    <Suspense fallback={null}>
      <Loaded {...props} />
    </Suspense>
  );
  return Lazy;
};

/** The same for what is always there but has nothing to show at first. */
export const afterwards = <Props extends object>(load: Load<Props>) => {
  const Lazy = lazily(load);
  const Afterwards = (props: Props) => (useSubject(isSettled$) ? <Lazy {...props} /> : null);
  return Afterwards;
};

/** The first screen stands: what the listener may open next is fetched before the tap. */
export const settle = async (): Promise<void> => {
  isSettled$.next(true);
  for (const load of waiting.splice(0)) await load();
};
