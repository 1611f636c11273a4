/*
 * Draws the grip of a sortable row and, in the browser, makes it a focusable button. An arrow key
 * becomes a step of -1 or 1 for `onMove`. The parent decides whether the row can go there, as
 * nothing here knows its position.
 */
import { Platform, View } from 'react-native';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type SortHandleProps = { label: string; onMove: (step: number) => void };

type KeyPress = { key: string; preventDefault: () => void };

const steps: Partial<Record<string, number>> = { ArrowUp: -1, ArrowDown: 1 };

/** Shows that a row can be moved, and moves it with the arrow keys. */
export const SortHandle = ({ label, onMove }: SortHandleProps) => {
  const styles = useThemedStyles(createStyles);
  const handleKeyDown = (event: KeyPress): void => {
    const step = steps[event.key];
    // Other keys, such as Tab, keep their normal effect in the browser.
    if (!step) return;
    // Otherwise the arrow key would scroll the page as well.
    event.preventDefault();
    onMove(step);
  };
  // Spreading null adds nothing, so phones get a plain view.
  const browserProps: object | null =
    Platform.OS === 'web'
      ? { tabIndex: 0, role: 'button', 'aria-label': label, onKeyDown: handleKeyDown }
      : null;
  return (
    <View {...browserProps} style={styles.handle}>
      <IconFont name={ICON_FONT.SORT} style={styles.icon} />
    </View>
  );
};

const createStyles = createStationStyle(({ theme }) => ({
  default: {
    handle: {
      width: 44,
      height: 44,
      alignItems: 'center',
      justifyContent: 'center',
      ...Platform.select<object>({ web: { cursor: 'grab' } }),
    },
    icon: { color: theme.colors.subText, fontSize: 20 },
  },
}));
