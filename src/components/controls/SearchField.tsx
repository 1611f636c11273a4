import { type ComponentRef, type RefObject, useRef, useState } from 'react';
import {
  Platform,
  TextInput,
  type TextInputKeyPressEvent,
  type TextInputProps,
  View,
} from 'react-native';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { useDimensions } from '@/components/layout/layout';
import { CustomText } from '@/components/text/CustomText';
import { selectGeneralScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import {
  createStationStyle,
  type StyleFactoryParams,
  useTheme,
  useThemedStyles,
} from '@/theme/theme';
import { Activity } from './Activity';
import { CustomTouchableOpacity } from './CustomTouchableOpacity';
import { keepFocus } from './keepFocus';
import { readKey } from './readKey';
import { TapCover } from './TapCover';

export type FieldElement = ComponentRef<typeof TextInput>;

/** A whole page that was pasted by mistake would fail in an address, and fill the answer. */
const MOST_LETTERS = 200;

type SearchFieldProps = Pick<
  TextInputProps,
  'autoFocus' | 'blurOnSubmit' | 'onFocus' | 'placeholderTextColor'
> & {
  fieldRef?: RefObject<FieldElement | null>;
  text: string;
  onChangeText: (text: string) => void;
  placeholder: string;
  height?: number;
  isLoading?: boolean;
  /** While true, a button clears the text. */
  isSearching: boolean;
  clearLabel?: string;
  /** Leaves the search; without it there is no button for that. */
  onCancel?: () => void;
  cancelLabel?: string;
};

export const SearchField = (props: SearchFieldProps) => {
  const { text, onChangeText, placeholder, height = 54, isLoading = false, isSearching } = props;
  const { onCancel, cancelLabel = 'Abbrechen' } = props;
  const { colors } = useTheme();
  const { deleteText } = useAppSelector(selectGeneralScreenA11yTexts);
  const styles = useThemedStyles(createStyles, {
    width: useDimensions().windowSize.width,
    height,
    hintLength: placeholder.length,
    cancelLength: onCancel ? cancelLabel.length : 0,
  });
  const [isFocused, setFocused] = useState(false);
  const ownRef = useRef<FieldElement>(null);
  const fieldRef = props.fieldRef ?? ownRef;

  /** A browser's field keeps Escape from the app, which couldn't close the search by it. */
  const handleKey = (event: TextInputKeyPressEvent): void => {
    const { key, isComposing } = readKey(event);
    if (key !== 'Escape' || isComposing) return;
    if (onCancel) onCancel();
    else fieldRef.current?.blur();
  };

  const clear = (): void => {
    onChangeText('');
    // The button disappears with the text, so the focus must move to the field.
    fieldRef.current?.focus();
  };

  return (
    <View accessibilityRole="search" style={styles.row}>
      <View style={[styles.box, isFocused ? styles.focused : null]}>
        <View style={styles.sign}>
          <Activity animating={isLoading} size="small">
            <IconFont name={ICON_FONT.SEARCH} style={styles.icon} />
          </Activity>
        </View>
        {/* If the field's own neighbour disappears, Firefox's Tab key goes back to the field. */}
        <View style={styles.frame}>
          <TextInput
            ref={fieldRef}
            accessibilityLabel={placeholder}
            allowFontScaling={false}
            autoComplete="off"
            autoCorrect={false}
            autoFocus={props.autoFocus}
            blurOnSubmit={props.blurOnSubmit}
            enablesReturnKeyAutomatically
            enterKeyHint="search"
            keyboardAppearance={colors.keyboardColor}
            maxLength={MOST_LETTERS}
            onBlur={() => setFocused(false)}
            onChangeText={onChangeText}
            onKeyPress={handleKey}
            onFocus={(event) => {
              setFocused(true);
              props.onFocus?.(event);
            }}
            placeholder={placeholder}
            placeholderTextColor={props.placeholderTextColor ?? colors.subText}
            style={[styles.input, text ? null : styles.hint]}
            value={text}
          />
        </View>
        {isSearching && text ? (
          <CustomTouchableOpacity
            {...keepFocus}
            accessibilityLabel={props.clearLabel ?? deleteText}
            accessibilityRole="button"
            onPress={clear}
            style={styles.clear}
          >
            <IconFont name={ICON_FONT.DELETE} style={styles.icon} />
          </CustomTouchableOpacity>
        ) : null}
      </View>
      {onCancel ? (
        <CustomTouchableOpacity
          {...keepFocus}
          accessibilityRole="button"
          onPress={onCancel}
          style={styles.cancel}
        >
          <CustomText style={styles.cancelText}>{cancelLabel}</CustomText>
        </CustomTouchableOpacity>
      ) : null}
      {/* Without the button the field is wider, and a second tap would begin a new search. */}
      <TapCover isOpen={Boolean(onCancel)} />
    </View>
  );
};

const SIGN_WIDTH = 44;
/** The average width of a letter, as a part of the font size. */
const LETTER = 0.5;
/** A single word can be wider than the average. */
const WIDE_LETTER = 0.55;
/** Legible in a zoomed page; no other window is narrow enough to need it. */
const SMALLEST_HINT = 8;

type Params = StyleFactoryParams & {
  width: number;
  height: number;
  hintLength: number;
  cancelLength: number;
};

const createStyles = createStationStyle((params: Params) => {
  const { theme, calcFS, width, height, hintLength, cancelLength } = params;
  const { border, colors, fonts, padding } = theme;
  const fontSize = calcFS(fonts.sizes.baseplus);
  const cancelWidth = cancelLength > 0 ? padding.main + cancelLength * WIDE_LETTER * fontSize : 0;
  const hintWidth = width - 2 * padding.medium - SIGN_WIDTH - padding.main - cancelWidth;
  return {
    default: {
      row: { flexDirection: 'row', alignItems: 'center', gap: padding.main },
      box: {
        flex: 1,
        flexDirection: 'row',
        alignItems: 'center',
        height,
        borderWidth: 1,
        borderColor: colors.transparent,
        borderRadius: border.actionCard,
        backgroundColor: colors.buttonBackground,
      },
      focused: { borderColor: colors.foreground },
      sign: { width: SIGN_WIDTH, alignItems: 'center' },
      icon: { color: colors.buttonText, fontSize: 20 },
      frame: { flex: 1, height: '100%' },
      input: {
        width: '100%',
        height: '100%',
        paddingRight: padding.main,
        color: colors.foreground,
        fontFamily: fonts.families.plain,
        fontSize,
        // The whole box shows the focus.
        ...Platform.select<object>({ web: { outlineStyle: 'none' } }),
      },
      // The hint shrinks instead of being cut.
      hint: {
        fontSize: Math.max(SMALLEST_HINT, Math.min(fontSize, hintWidth / (LETTER * hintLength))),
      },
      clear: {
        width: 44,
        height: 44,
        // Its own edge is gap enough, and long words need the room.
        marginLeft: -padding.main,
        alignItems: 'center',
        justifyContent: 'center',
      },
      cancel: { minHeight: 44, justifyContent: 'center' },
      cancelText: { color: colors.foreground, fontSize },
    },
  };
});
