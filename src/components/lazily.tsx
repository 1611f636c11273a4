import { type ComponentType, lazy, Suspense, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BehaviorSubject, firstValueFrom, race, Subject, timer } from 'rxjs';
import { Activity } from '@/components/controls/Activity';
import { FailedRoom } from '@/components/notices/EmptyRoom';
import { useSubject } from '@/signals/useSubject';

type Load<Props> = () => Promise<ComponentType<Props>>;

/** Stands in for code that is on its way. */
type Waiting = ComponentType<{ hasFailed: boolean; onRetry: () => void }>;

const RETRY_MS = 3000;
/** Most code is here sooner: a sign of it would only flicker. */
const PATIENCE_MS = 300;

const waiting: (() => Promise<unknown>)[] = [];

const Nothing: Waiting = () => null;

const PageOnItsWay = () => {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timeout = setTimeout(() => setLate(true), PATIENCE_MS);
    return () => clearTimeout(timeout);
  }, []);
  return (
    <View style={styles.waiting}>
      <Activity animating={isLate} />
    </View>
  );
};

/** A page whose code doesn't come says so, and the listener may ask for it at once. */
const PageToCome: Waiting = ({ hasFailed, onRetry }) =>
  hasFailed ? <FailedRoom onRetry={onRetry} /> : <PageOnItsWay />;

/**
 * A page whose code isn't part of the first load: it comes when the page is opened, or when the
 * first screen stands. Each `import()` makes a file of its own; what several share comes once.
 */
export const lazily = <Props extends object>(
  load: Load<Props>,
  Waiting: Waiting = PageToCome,
  /** Off for what most listeners never open. */
  isFetchedAhead = true,
) => {
  const hasFailed$ = new BehaviorSubject(false);
  const again$ = new Subject<void>();

  /** Without a connection the code can't come: its place waits for it, a failure would stay. */
  const loadPatiently = async (): Promise<{ default: ComponentType<Props> }> => {
    for (;;) {
      try {
        return { default: await load() };
      } catch {
        hasFailed$.next(true);
        await firstValueFrom(race(timer(RETRY_MS), again$));
      }
    }
  };

  const Loaded = lazy(loadPatiently);
  const Placeholder = () => (
    <Waiting hasFailed={useSubject(hasFailed$)} onRetry={() => again$.next()} />
  );
  if (isFetchedAhead) waiting.push(load);
  const Lazy = (props: Props) => (
    <Suspense fallback={<Placeholder />}>
      <Loaded {...props} />
    </Suspense>
  );
  return Lazy;
};

const isSettled$ = new BehaviorSubject(false);

/** The same for what is always there but has nothing to show at first. */
export const afterwards = <Props extends object>(load: Load<Props>, Waiting: Waiting = Nothing) => {
  const Lazy = lazily(load, Waiting);
  const Afterwards = (props: Props) =>
    useSubject(isSettled$) ? (
      <Lazy {...props} />
    ) : (
      <Waiting hasFailed={false} onRetry={() => undefined} />
    );
  return Afterwards;
};

const IDLE_MS = 3000;

/** Pictures and the listener's own taps come first. Older browsers can't tell when that is over. */
const whenIdle = (): Promise<void> =>
  new Promise((resolve) => {
    if (typeof requestIdleCallback === 'undefined') setTimeout(resolve);
    else requestIdleCallback(() => resolve(), { timeout: IDLE_MS });
  });

/** The first screen stands: what the listener may open next is fetched before the tap. */
export const settle = async (): Promise<void> => {
  isSettled$.next(true);
  // What doesn't come now is asked for again when it is opened; the others still come.
  for (const load of waiting.splice(0)) {
    await whenIdle();
    await load().catch(() => undefined);
  }
};

const styles = StyleSheet.create({ waiting: { flex: 1, justifyContent: 'center' } });
