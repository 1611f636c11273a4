import { type ComponentType, lazy, Suspense } from 'react';
import { BehaviorSubject } from 'rxjs';
import { useSubject } from '@/signals/useSubject';

type Load<Props> = () => Promise<ComponentType<Props>>;

/** Stands in while the code is on its way. */
type Waiting = ComponentType<{ hasFailed: boolean }>;

const RETRY_MS = 3000;

const waiting: (() => Promise<unknown>)[] = [];

const isSettled$ = new BehaviorSubject(false);

const Nothing: Waiting = () => null;

/**
 * A page whose code isn't part of the first load: it comes when the page is opened, or when the
 * first screen stands. Take it from `src/app/later.tsx`: what two such loads share, the bundler
 * would put into the first one.
 */
export const lazily = <Props extends object>(load: Load<Props>, Waiting: Waiting = Nothing) => {
  const hasFailed$ = new BehaviorSubject(false);

  /** Without a connection the code can't come: its place waits for it, a failure would stay. */
  const loadPatiently = async (): Promise<{ default: ComponentType<Props> }> => {
    for (;;) {
      try {
        return { default: await load() };
      } catch {
        hasFailed$.next(true);
        await new Promise((resolve) => setTimeout(resolve, RETRY_MS));
      }
    }
  };

  const Loaded = lazy(loadPatiently);
  const Placeholder = () => <Waiting hasFailed={useSubject(hasFailed$)} />;
  waiting.push(load);
  const Lazy = (props: Props) => (
    <Suspense fallback={<Placeholder />}>
      <Loaded {...props} />
    </Suspense>
  );
  return Lazy;
};

/** The same for what is always there but has nothing to show at first. */
export const afterwards = <Props extends object>(load: Load<Props>, Waiting: Waiting = Nothing) => {
  const Lazy = lazily(load, Waiting);
  const Afterwards = (props: Props) =>
    useSubject(isSettled$) ? <Lazy {...props} /> : <Waiting hasFailed={false} />;
  return Afterwards;
};

/** The first screen stands: what the listener may open next is fetched before the tap. */
export const settle = async (): Promise<void> => {
  isSettled$.next(true);
  // What doesn't come now is asked for again when it is opened; the others still come.
  for (const load of waiting.splice(0)) await load().catch(() => undefined);
};
