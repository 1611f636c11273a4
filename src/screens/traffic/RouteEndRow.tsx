/*
 * Renders one of two rows, depending on whether a name is given: a button that adds a place, or
 * the place with a button that deletes it. It keeps no state; a press only calls the parent, and
 * the row changes when the parent passes another name.
 */
import { type ComponentRef, type Ref } from 'react';
import { type TouchableOpacity, View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { markBox } from '@/components/controls/markChosen';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

type RouteEndRowProps = {
  /** The place's name; undefined until one is chosen. */
  name?: string;
  /**
   * Serves as both the visible text and the spoken label, so the two can't drift apart.
   */
  addLabel: string;
  onAdd: () => void;
  onDelete: () => void;
  /**
   * Attached only while the add button is shown. Once a name is set, the ref has no element here,
   * so the parent may hand the same ref to another control.
   */
  addRef?: Ref<ComponentRef<typeof TouchableOpacity>>;
};

/** One end of the route: its place, or the button to search for one. */
export const RouteEndRow = ({ name, addLabel, onAdd, onDelete, addRef }: RouteEndRowProps) => {
  const styles = useThemedStyles(createStyles);
  // Compares with undefined instead of testing for a falsy value: an empty name would still count
  // as a chosen place and keep its delete button.
  if (name === undefined) {
    return (
      <CustomTouchableOpacity
        ref={addRef}
        accessible
        accessibilityLabel={addLabel}
        accessibilityRole="button"
        onPress={onAdd}
        {...markBox}
        style={[styles.row, styles.add]}
      >
        <IconFont name={ICON_FONT.ADD} style={[styles.plus, styles.addLabel]} />
        <CustomText.Bold style={styles.addLabel}>{addLabel}</CustomText.Bold>
      </CustomTouchableOpacity>
    );
  }
  // The visible name is marked with `setNotAccessible`, and the delete button's label carries the
  // name instead: for "Köln" it says "Standort Köln löschen". Removing the name from that label
  // would leave two rows whose buttons sound alike.
  return (
    <View {...markBox} style={styles.row}>
      <View {...setNotAccessible()} style={styles.place}>
        <IconFont name={ICON_FONT.TRAFFIC_START} style={styles.glyph} />
        <CustomText.Bold numberOfLines={2} style={styles.name}>
          {name}
        </CustomText.Bold>
      </View>
      <CustomTouchableOpacity
        accessible
        accessibilityLabel={`Standort ${name} löschen`}
        accessibilityRole="button"
        onPress={onDelete}
        style={styles.delete}
      >
        <IconFont name={ICON_FONT.DELETE} style={styles.deleteIcon} />
      </CustomTouchableOpacity>
    </View>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { border, colors, fonts, padding } = theme;
  // Shared by the two stations at the end. The label's colour also reaches the plus icon, because
  // the icon takes the `addLabel` style too.
  const accented = {
    add: { backgroundColor: colors.secondaryColor },
    addLabel: { color: colors.black },
  };
  // The row's minimum height of 63 and the icon's size of 40 also determine where `RouteOverview`
  // draws its connecting line; change them together with the offsets there.
  return {
    default: {
      row: {
        flexDirection: 'row',
        alignItems: 'center',
        minHeight: 63,
        paddingHorizontal: padding.main,
        borderRadius: border.teaser,
        backgroundColor: colors.buttonBackground,
      },
      add: { justifyContent: 'center', gap: padding.small },
      plus: { fontSize: 24 },
      addLabel: { color: colors.foreground, fontSize: calcFS(fonts.sizes.baseplus) },
      place: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: padding.main },
      glyph: { color: colors.foreground, fontSize: 40 },
      name: {
        flex: 1,
        // A long word breaks instead of running under the button.
        minWidth: 0,
        color: colors.foreground,
        fontSize: calcFS(fonts.sizes.large),
      },
      delete: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
      deleteIcon: { color: colors.foreground, fontSize: 30 },
    },
    vivanto: { addLabel: { textTransform: 'uppercase' } },
    qrx3: accented,
    qrx4: accented,
  };
});
