type Reason = 'asleep' | 'playing';

/** Old browsers have no channel, and some refuse it to a listener who blocks the site's storage. */
const openChannel = (): BroadcastChannel | undefined => {
  try {
    return new BroadcastChannel('sound');
  } catch {
    return undefined;
  }
};

/**
 * A channel doesn't hear itself, so a tab must have only one: what plays in the same tab is up to
 * the app.
 */
const tabs = openChannel();

/** Pauses what another tab of the app plays, because this one falls asleep or plays now. */
export const silenceTabs = (reason: Reason): void => tabs?.postMessage(reason);

/** Calls back when another tab silences this one, until the returned function is called. */
export const onSilenced = (listener: (reason: Reason) => void): (() => void) => {
  const hear = ({ data }: MessageEvent<Reason>): void => listener(data);
  tabs?.addEventListener('message', hear);
  return () => tabs?.removeEventListener('message', hear);
};
