import { type ComponentType, lazy, Suspense } from 'react';
import { StyleSheet, View } from 'react-native';
import { BehaviorSubject, filter, firstValueFrom, map, merge, race, Subject, timer } from 'rxjs';
import { Activity } from '@/components/controls/Activity';
import { OfflineOrFailedRoom } from '@/components/notices/EmptyRoom';
import { restartIfUpdated } from '@/platform/restart';
import { Reconnected$ } from '@/signals/deviceEvents';
import { useObservable } from '@/signals/useObservable';

type Load<Props> = () => Promise<ComponentType<Props>>;

/** Shown while code is loading; gets the properties of what it stands for, too. */
export type Waiting<Props = object> = ComponentType<
  Props & { hasFailed: boolean; onRetry: () => void }
>;

/** Until the next try; each further one waits twice as long: a server may lack the code for days. */
const FIRST_WAIT_MS = 3000;
const LONGEST_WAIT_MS = 60_000;

type Fetch = () => Promise<unknown>;

/** Code that is fetched after the first screen: first what a press needs, then the other pages. */
const actions: Fetch[] = [];
const pages: Fetch[] = [];

const Nothing: Waiting = () => null;

/** Shown while the page's code loads. If that fails, the listener can retry at once. */
export const PageToCome: Waiting = ({ hasFailed, onRetry }) =>
  hasFailed ? (
    <OfflineOrFailedRoom onRetry={onRetry} />
  ) : (
    <View style={styles.waiting}>
      <Activity animating />
    </View>
  );

/** Like a resolved promise, but React doesn't wait for it: it would show nothing for 300 ms. */
const atOnce = <Value,>(value: Value): Promise<Value> =>
  ({ then: (take: (result: Value) => void) => take(value) }) as Promise<Value>;

/**
 * A page that isn't part of the first load: its code is fetched when the page is opened, or after
 * the first screen is shown. Each `import()` makes a file of its own; shared code is loaded once.
 */
export const lazily = <Props extends object>(
  load: Load<Props>,
  Waiting: Waiting<Props> = PageToCome,
  /** False for pages that most listeners never open. */
  isFetchedAhead = true,
) => {
  const hasFailed$ = new BehaviorSubject(false);
  const again$ = new Subject<void>();
  let component: ComponentType<Props> | undefined;
  const fetchCode = async (): Promise<ComponentType<Props>> => (component = await load());

  /** Retries until the code has loaded, because React would keep a failure. */
  const loadPatiently = async (): Promise<{ default: ComponentType<Props> }> => {
    for (let wait = FIRST_WAIT_MS; ; wait = Math.min(2 * wait, LONGEST_WAIT_MS)) {
      try {
        return { default: await fetchCode() };
      } catch {
        hasFailed$.next(true);
        const isAsked = await firstValueFrom(
          race(
            merge(timer(wait), Reconnected$).pipe(map(() => false)),
            again$.pipe(map(() => true)),
          ),
        );
        if (!isAsked) continue;
        // Only when asked, because a restart ends what is playing.
        await restartIfUpdated().catch(() => undefined);
      }
    }
  };

  // Outside of the component: React Compiler moves functions without props or state to the top of
  // the module, where `again$` doesn't exist.
  const retry = (): void => {
    // At once, because a retry may already be under way.
    hasFailed$.next(false);
    again$.next();
  };

  const Loaded = lazy(() => (component ? atOnce({ default: component }) : loadPatiently()));
  const Placeholder = (props: Props) => (
    <Waiting {...props} hasFailed={useObservable(hasFailed$)} onRetry={retry} />
  );
  if (isFetchedAhead) pages.push(fetchCode);
  const Lazy = (props: Props) => (
    <Suspense fallback={<Placeholder {...props} />}>
      <Loaded {...props} />
    </Suspense>
  );
  return Object.assign(Lazy, {
    /** Fetches the code in time, so that the page is there at once. */
    prepare: fetchCode,
  });
};

/** Loads code that no page waits for, such as a button's action, before the other pages. */
export const fetchAhead = (load: Fetch): void => void actions.push(load);

const isSettled$ = new BehaviorSubject(false);

/** The same for components that show nothing at first: they load after the first screen. */
export const afterwards = <Props extends object>(
  load: Load<Props>,
  Waiting: Waiting<Props> = Nothing,
) =>
  // Shown from the start: React keeps each new placeholder for 300 ms, even if the code is there.
  lazily(async () => {
    await firstValueFrom(isSettled$.pipe(filter(Boolean)));
    return load();
  }, Waiting);

const IDLE_MS = 3000;

/**
 * Images and the listener's own taps come first. Older browsers can't report when they are idle.
 */
const whenIdle = (): Promise<void> =>
  new Promise((resolve) => {
    if (typeof requestIdleCallback === 'undefined') setTimeout(resolve);
    else requestIdleCallback(() => resolve(), { timeout: IDLE_MS });
  });

/**
 * Call this when the first screen is shown: it fetches the pages that the listener may open next.
 */
export const settle = async (): Promise<void> => {
  isSettled$.next(true);
  // A failed load is repeated when the page is opened; the other pages still load.
  for (const load of [...actions.splice(0), ...pages.splice(0)]) {
    await whenIdle();
    await load().catch(() => undefined);
  }
};

const styles = StyleSheet.create({ waiting: { flex: 1, justifyContent: 'center' } });
