import { type BlurEvent, Platform } from 'react-native';

/**
 * For buttons that are only shown while the field has the focus: in a browser the press would move
 * the focus and remove the button before its handler runs. Also for what the press itself removes,
 * because the focus would be lost with it.
 */
export const keepFocus = Platform.select<object>({
  web: { onMouseDown: (event: { preventDefault: () => void }) => event.preventDefault() },
  default: {},
});

type BrowserNode = {
  contains?: (node: unknown) => boolean;
  closest?: (selector: string) => unknown;
};

/**
 * For the area around a search field: in a browser, pressing a suggestion or a message about it
 * takes the focus from the field, but the search goes on.
 */
export const isStillSearch = ({ currentTarget, nativeEvent }: BlurEvent): boolean => {
  const area = currentTarget as BrowserNode;
  const next = (nativeEvent as { relatedTarget?: BrowserNode | null }).relatedTarget;
  return next != null && Boolean(area.contains?.(next) || next.closest?.('[role=alertdialog]'));
};
