import { type ComponentRef, useRef } from 'react';
import { Platform, TextInput, View } from 'react-native';
import { Activity } from '@/components/controls/Activity';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { useDimensions } from '@/components/layout/layout';
import { CustomText } from '@/components/text/CustomText';
import { selecSearchScreenA11yTexts, selectSearchScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import {
  createStationStyle,
  type StyleFactoryParams,
  useTheme,
  useThemedStyles,
} from '@/theme/theme';
import { keepFocus } from '@/components/controls/keepFocus';

type SearchInputProps = {
  value: string;
  onChangeText: (text: string) => void;
  /** True while the listener is searching. */
  isFocused: boolean;
  onFocusChange: (isFocused: boolean) => void;
  isLoading?: boolean;
};

export const SearchInput = (props: SearchInputProps) => {
  const { value, onChangeText, isFocused, onFocusChange, isLoading = false } = props;
  const inputRef = useRef<ComponentRef<typeof TextInput>>(null);
  const { placeholder } = useAppSelector(selectSearchScreenTexts);
  const { searchDelete } = useAppSelector(selecSearchScreenA11yTexts);
  const { colors } = useTheme();
  const { width } = useDimensions().windowSize;
  const styles = useThemedStyles(createStyles, { width, length: placeholder.length });
  const hasButtons = isFocused && value !== '';

  const clear = (): void => {
    onChangeText('');
    inputRef.current?.focus();
  };
  const leave = (): void => {
    onChangeText('');
    inputRef.current?.blur();
    onFocusChange(false);
  };

  return (
    <View accessibilityRole="search" style={styles.row}>
      <View style={[styles.box, isFocused ? styles.focused : null]}>
        <View style={styles.sign}>
          {isLoading ? (
            <Activity animating size="small" />
          ) : (
            <IconFont name={ICON_FONT.SEARCH} style={styles.icon} />
          )}
        </View>
        <TextInput
          ref={inputRef}
          accessibilityLabel={placeholder}
          allowFontScaling={false}
          autoComplete="off"
          autoCorrect={false}
          clearButtonMode="never"
          enablesReturnKeyAutomatically
          enterKeyHint="search"
          keyboardAppearance={colors.keyboardColor}
          onChangeText={onChangeText}
          onFocus={() => onFocusChange(true)}
          placeholder={placeholder}
          placeholderTextColor={isFocused ? colors.grey55 : colors.placeholderColor}
          returnKeyType="search"
          style={[styles.input, value === '' ? styles.hint : null]}
          value={value}
        />
        {hasButtons ? (
          <CustomTouchableOpacity
            {...keepFocus}
            accessibilityLabel={searchDelete}
            accessibilityRole="button"
            onPress={clear}
            style={styles.delete}
          >
            <IconFont name={ICON_FONT.DELETE} style={styles.icon} />
          </CustomTouchableOpacity>
        ) : null}
      </View>
      {hasButtons ? (
        <CustomTouchableOpacity
          {...keepFocus}
          accessibilityRole="button"
          onPress={leave}
          style={styles.cancel}
        >
          <CustomText style={styles.cancelText}>Abbrechen</CustomText>
        </CustomTouchableOpacity>
      ) : null}
    </View>
  );
};

export const FIELD_HEIGHT = 48;
const SIGN_WIDTH = 44;
/** The average width of a letter, as a part of the font size. */
const LETTER = 0.5;

type Params = StyleFactoryParams & { width: number; length: number };

const createStyles = createStationStyle(({ theme, calcFS, width, length }: Params) => {
  const { border, colors, fonts, padding } = theme;
  const fontSize = calcFS(fonts.sizes.baseplus);
  const hintWidth = width - 3 * padding.main - SIGN_WIDTH;
  return {
    default: {
      row: { flexDirection: 'row', alignItems: 'center', gap: padding.main },
      box: {
        flex: 1,
        flexDirection: 'row',
        alignItems: 'center',
        height: FIELD_HEIGHT,
        borderWidth: 1,
        borderColor: colors.transparent,
        borderRadius: border.actionCard,
        backgroundColor: colors.buttonBackground,
      },
      focused: { borderColor: colors.foreground },
      sign: { width: SIGN_WIDTH, alignItems: 'center' },
      icon: { color: colors.buttonText, fontSize: 20 },
      input: {
        flex: 1,
        // Browsers give a text field a minimum width.
        minWidth: 0,
        height: '100%',
        paddingRight: padding.main,
        color: colors.foreground,
        fontFamily: fonts.families.plain,
        fontSize,
        // The whole box shows the focus.
        ...Platform.select<object>({ web: { outlineStyle: 'none' } }),
      },
      // The hint shrinks instead of being cut.
      hint: { fontSize: Math.min(fontSize, hintWidth / (LETTER * length)) },
      delete: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
      cancel: { minHeight: 44, justifyContent: 'center' },
      cancelText: { color: colors.foreground, fontSize },
    },
    vivanto: { box: { borderRadius: 0 } },
  };
});
