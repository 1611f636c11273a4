import { type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** For components that pass on the scroll events of the page's list. */
export type Scrolling = { onScroll?: (event: ScrollEvent) => void };
