/*
 * Lays out the first line of a setting: an optional icon, the title with an optional status below
 * it, and then the control passed as children. With onPress, the icon and the texts are wrapped in
 * a pressable area. The children stay outside it, so that pressing the control isn't a press on
 * the row as well. The row keeps no state; texts and handler come from the caller.
 */
import { type ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { IconFont } from '@/components/icons/IconFont';
import { CustomText } from '@/components/text/CustomText';
import { keepNumbers } from '@/components/text/keepNumbers';
import { markLongWords } from '@/components/text/markLongWords';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type SettingRowProps = {
  icon?: string;
  title?: string;
  status?: string;
  /**
   * Makes the whole row pressable for touch. Keyboards and screen readers use the small control at
   * its end.
   */
  onPress?: () => void;
  children?: ReactNode;
};

/** The first line of each setting: its name and its state. */
export const SettingRow = (props: SettingRowProps) => {
  const { icon, title, status, onPress, children } = props;
  const styles = useThemedStyles(createStyles);
  // Shared by both branches below, so that a setting looks the same with and without onPress. The
  // fragment adds no box of its own: the icon and the texts become direct children of either the
  // row or the pressable area, which is why both styles need the same flex layout and gap.
  const texts = (
    <>
      {icon ? <IconFont name={icon} style={styles.icon} /> : null}
      <View style={styles.texts}>
        <CustomText.Bold style={styles.title}>{title}</CustomText.Bold>
        {status ? (
          <CustomText.Plain
            {...markLongWords}
            android_hyphenationFrequency="normal"
            style={styles.status}
          >
            {keepNumbers(status)}
          </CustomText.Plain>
        ) : null}
      </View>
    </>
  );
  return (
    <View style={styles.row}>
      {onPress ? (
        <Pressable
          accessible={false}
          focusable={false}
          tabIndex={-1}
          onPress={onPress}
          style={styles.pressable}
          {...setNotAccessible()}
        >
          {texts}
        </Pressable>
      ) : (
        texts
      )}
      {children}
    </View>
  );
};

/**
 * The icon's width is fixed but scales with the font size, so the titles of all rows with an icon
 * start at the same distance from the edge.
 */
const createStyles = createStationStyle(({ theme: { colors, fonts, padding }, calcFS }) => ({
  default: {
    row: { flexDirection: 'row', alignItems: 'center', gap: padding.main, minHeight: 44 },
    pressable: {
      flex: 1,
      flexDirection: 'row',
      alignItems: 'center',
      gap: padding.main,
      minHeight: 44,
    },
    icon: {
      width: calcFS(30),
      textAlign: 'center',
      color: colors.foreground,
      fontSize: calcFS(fonts.sizes.xlarge),
    },
    // Nearer to the switch, long words stay whole on narrow phones in large text.
    texts: { flex: 1, gap: 2, marginRight: -padding.small },
    title: { color: colors.foreground, fontSize: calcFS(fonts.sizes.baseplus) },
    status: { color: colors.text, fontSize: calcFS(fonts.sizes.base) },
  },
}));
