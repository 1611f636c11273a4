export type EventRecord = Record<string, unknown>;

/** The analytics client that the app provides. It queues events, so no call has to be awaited. */
export interface AnalyticsBridge {
  initPiano(options: { site: number; collectDomain: string }): void;
  sendEvent(name: string, data: EventRecord): void;
  createMediaInstance(contentId: string | undefined): void;
  setMediaProps(properties: EventRecord): void;
  mediaPlaybackStart(cursor: number, properties: EventRecord): void;
  mediaPlaybackPause(cursor: number, properties: EventRecord): void;
  mediaPlaybackResumed(cursor: number, properties: EventRecord): void;
  mediaPlaybackStop(cursor: number, properties: EventRecord): void;
  mediaSeekStart(cursor: number, properties: EventRecord): void;
  mediaSeek(from: number, to: number, properties: EventRecord): void;
}

let current: AnalyticsBridge | undefined;

export const setAnalyticsBridge = (bridge: AnalyticsBridge): void => {
  current = bridge;
};

/** Without a client events are dropped, because analytics must never cause errors. */
export const getBridge = (): AnalyticsBridge | undefined => current;
