/*
 * Draws one box of the code field with its character and, if it is the next one to fill, the
 * cursor. It keeps no state: OTPCodeInput passes in the character and decides which cell is
 * focused, which is none once the code is complete. All props are plain values, so memo redraws
 * just the cells that a keystroke changes.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { Cursor } from './Cursor';

type CellProps = { value: string; focused: boolean; hasError: boolean };

/** The box for one character of the code. */
export const Cell = memo(({ value, focused, hasError }: CellProps) => {
  const styles = useThemedStyles(createStyles, { focused, hasError });
  return (
    <View {...setNotAccessible()} style={styles.cell}>
      <CustomText style={styles.sign}>{value}</CustomText>
      {focused ? <Cursor /> : null}
    </View>
  );
});
Cell.displayName = 'Cell';

type Params = StyleFactoryParams & Pick<CellProps, 'focused' | 'hasError'>;

const createStyles = createStationStyle(({ theme, focused, hasError }: Params) => {
  const { colors } = theme;
  // Used only without an error, whose colour takes precedence over the focus. The vivanto style
  // shows both in primaryColor.
  const frame = focused ? colors.primaryColor : colors.greyLight;
  return {
    default: {
      cell: {
        flex: 1,
        height: 50,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 2,
        borderColor: hasError ? colors.error : frame,
        borderRadius: 7,
        backgroundColor: colors.buttonBackground,
      },
      sign: { color: colors.mainText, fontSize: 16, fontWeight: '600' },
    },
    vivanto: {
      cell: {
        borderRadius: 0,
        borderColor: focused || hasError ? colors.primaryColor : colors.transparent,
      },
    },
  };
});
