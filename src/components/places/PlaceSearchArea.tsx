import { type ReactNode } from 'react';
import { type BlurEvent, type StyleProp, View, type ViewStyle } from 'react-native';

type PlaceSearchAreaProps = {
  children: ReactNode;
  /** Called when the listener starts or leaves the search. */
  onFocusChange: (isFocused: boolean) => void;
  style?: StyleProp<ViewStyle>;
};

type BrowserNode = {
  contains?: (node: unknown) => boolean;
  closest?: (selector: string) => unknown;
};

/**
 * In a browser, pressing a suggestion or a message about it takes the focus from the field, but the
 * search goes on.
 */
const isStillSearch = ({ currentTarget, nativeEvent }: BlurEvent): boolean => {
  const area = currentTarget as BrowserNode;
  const next = (nativeEvent as { relatedTarget?: BrowserNode | null }).relatedTarget;
  return next != null && Boolean(area.contains?.(next) || next.closest?.('[role=alertdialog]'));
};

/** Treats the field and its suggestions as one area for the focus. */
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
