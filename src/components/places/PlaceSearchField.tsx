/*
 * Draws a search field with an icon, an input and, during a search, buttons to clear and to
 * cancel. The text belongs to the parent, which passes it in and hears of changes through
 * onChangeText; only the focus is kept here, to colour the border. The parent also decides when a
 * search is on, and can take the focus away through the handle in ref.
 */
import { type ComponentRef, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Platform, TextInput, View } from 'react-native';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { useDimensions } from '@/components/layout/layout';
import { selectGeneralScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import {
  createStationStyle,
  type StyleFactoryParams,
  useTheme,
  useThemedStyles,
} from '@/theme/theme';

/**
 * The parent gets only this from ref, not the input itself.
 */
export type PlaceSearchFieldHandle = { blur: () => void };

type PlaceSearchFieldProps = {
  text: string;
  /**
   * Must lead to a new `text`, as the input shows nothing else. The clear button calls it with an
   * empty string.
   */
  onChangeText: (text: string) => void;
  /**
   * Also the spoken label of the input, so it has to make sense by itself.
   */
  placeholder: string;
  /** While true, the field offers buttons to clear its text and to leave the search. */
  isSearching: boolean;
  /**
   * Both the visible text and the spoken label of the button.
   */
  cancelLabel: string;
  /**
   * The field itself neither empties its text nor gives up the focus on cancelling; that is left
   * to the caller.
   */
  onCancel: () => void;
  autoFocus?: boolean;
  ref?: Ref<PlaceSearchFieldHandle>;
};

export const PlaceSearchField = (props: PlaceSearchFieldProps) => {
  const { text, onChangeText, placeholder, isSearching, cancelLabel, onCancel } = props;
  const { colors } = useTheme();
  const { deleteText } = useAppSelector(selectGeneralScreenA11yTexts);
  const { width } = useDimensions().windowSize;
  const styles = useThemedStyles(createStyles, { width });
  const [isFocused, setFocused] = useState(false);
  const inputRef = useRef<ComponentRef<typeof TextInput>>(null);
  // The handle is made once, but looks up the input at each call, so it does nothing while no
  // input is mounted.
  useImperativeHandle(props.ref, () => ({ blur: () => inputRef.current?.blur() }), []);

  // Empties the text by way of the parent, since the input is controlled.
  const clear = (): void => {
    onChangeText('');
    // The button disappears with the text, so the focus must move to the field.
    inputRef.current?.focus();
  };

  // The clear button needs both a search and some text, the cancel button only the search.
  return (
    <View style={styles.row}>
      <View style={[styles.box, isFocused ? styles.focusedBox : null]}>
        <IconFont name={ICON_FONT.SEARCH} style={styles.icon} />
        <TextInput
          ref={inputRef}
          accessibilityLabel={placeholder}
          allowFontScaling={false}
          autoComplete="off"
          autoCorrect={false}
          autoFocus={props.autoFocus}
          enterKeyHint="search"
          keyboardAppearance={colors.keyboardColor}
          onBlur={() => setFocused(false)}
          onChangeText={onChangeText}
          onFocus={() => setFocused(true)}
          placeholder={placeholder}
          placeholderTextColor={colors.subText}
          style={[styles.input, text ? null : styles.hint]}
          value={text}
        />
        {isSearching && text ? (
          <CustomTouchableOpacity
            accessibilityLabel={deleteText}
            accessibilityRole="button"
            onPress={clear}
            style={styles.clear}
          >
            <IconFont name={ICON_FONT.DELETE} style={styles.icon} />
          </CustomTouchableOpacity>
        ) : null}
      </View>
      {isSearching ? (
        <CustomTouchableOpacity
          accessibilityLabel={cancelLabel}
          accessibilityRole="button"
          onPress={onCancel}
          style={styles.cancel}
        >
          <CustomText style={styles.cancelText}>{cancelLabel}</CustomText>
        </CustomTouchableOpacity>
      ) : null}
    </View>
  );
};

/**
 * The input fills this height, and the clear button, 44 high, fits between the borders.
 */
const HEIGHT = 54;

/**
 * The border is there without focus too, but transparent, so nothing shifts when it gets its
 * colour. The width matters only to the hint: in a window 320 wide it is at most 16, so with a
 * font size of 22 the placeholder shrinks to 16, and typed text returns to 22.
 */
const createStyles = createStationStyle((params: StyleFactoryParams & { width: number }) => {
  const { theme, calcFS, width } = params;
  const { border, colors, fonts, padding } = theme;
  const fontSize = calcFS(fonts.sizes.baseplus);
  return {
    default: {
      row: { flexDirection: 'row', alignItems: 'center', gap: padding.main },
      box: {
        flex: 1,
        flexDirection: 'row',
        alignItems: 'center',
        height: HEIGHT,
        paddingLeft: padding.medium,
        borderRadius: border.teaser,
        borderWidth: 1,
        borderColor: colors.transparent,
        backgroundColor: colors.buttonBackground,
      },
      focusedBox: { borderColor: colors.subText },
      icon: { color: colors.subText, fontSize: 20 },
      input: {
        flex: 1,
        // Browsers give a text field a minimum width.
        minWidth: 0,
        height: '100%',
        paddingLeft: padding.main,
        color: colors.foreground,
        fontFamily: fonts.families.plain,
        fontSize,
        // The box around it shows the focus.
        ...Platform.select<object>({ web: { outlineStyle: 'none' } }),
      },
      // With large text a small phone has no room for all of it.
      hint: { fontSize: Math.min(fontSize, width / 20) },
      clear: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
      cancel: { minHeight: 44, justifyContent: 'center' },
      cancelText: { color: colors.foreground, fontSize },
    },
  };
});
