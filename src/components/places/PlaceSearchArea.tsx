import { type ReactNode } from 'react';
import { type BlurEvent, type StyleProp, View, type ViewStyle } from 'react-native';

type PlaceSearchAreaProps = {
  children: ReactNode;
  /** The listener begins to search, or turns to something else. */
  onFocusChange: (isFocused: boolean) => void;
  style?: StyleProp<ViewStyle>;
};

type BrowserNode = {
  contains?: (node: unknown) => boolean;
  closest?: (selector: string) => unknown;
};

/**
 * In a browser a finding that is pressed takes the focus from the field, and so does a message
 * about it: it is still the search.
 */
const isStillSearch = ({ currentTarget, nativeEvent }: BlurEvent): boolean => {
  const area = currentTarget as BrowserNode;
  const next = (nativeEvent as { relatedTarget?: BrowserNode | null }).relatedTarget;
  return next != null && Boolean(area.contains?.(next) || next.closest?.('[role=alertdialog]'));
};

/** The field and its findings, which have the focus together. */
export const PlaceSearchArea = ({ children, onFocusChange, style }: PlaceSearchAreaProps) => (
  <View
    onBlur={(event) => {
      if (!isStillSearch(event)) onFocusChange(false);
    }}
    onFocus={() => onFocusChange(true)}
    style={style}
  >
    {children}
  </View>
);
