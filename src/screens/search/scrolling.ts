import { type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** Follows the page's list. */
export type Scrolling = { onScroll?: (event: ScrollEvent) => void };
