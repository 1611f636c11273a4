import { type ComponentRef, type Ref } from 'react';
import {
  Platform,
  StyleSheet,
  TextInput,
  type TextInputKeyPressEvent,
  type TextInputProps,
  useWindowDimensions,
  View,
} from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { readKey } from '@/components/controls/readKey';
import { CustomText } from '@/components/text/CustomText';
import { keyboard } from '@/platform/keyboard';
import { markFrame } from '@/theme/focusRing';
import {
  createStationStyle,
  type StyleFactoryParams,
  useThemedStyles,
  useTheme,
} from '@/theme/theme';

export type Field = ComponentRef<typeof TextInput>;

type ComposerFieldProps = Pick<
  TextInputProps,
  'accessibilityLabel' | 'value' | 'onChangeText' | 'placeholder' | 'editable' | 'maxLength'
> & {
  ref?: Ref<Field>;
  /** Called on Return, if that doesn't start a new line. */
  onSubmit: () => void;
};

const isWeb = Platform.OS === 'web';

/** With a hardware keyboard Return sends the message, and Shift+Return starts a new line. */
const sendOnReturn = (onSubmit: () => void) => (event: TextInputKeyPressEvent) => {
  const { key, shiftKey, isComposing } = readKey(event);
  // In some languages Return also confirms a character.
  if (key !== 'Enter' || shiftKey || isComposing || keyboard.isOnScreen()) return;
  event.preventDefault();
  onSubmit();
};

/** Grows with its text up to a few lines, then scrolls. */
export const ComposerField = (props: ComposerFieldProps) => {
  const { ref, value = '', placeholder, onSubmit, ...field } = props;
  const isScreenReaderOn = useScreenReader();
  const { colors } = useTheme();
  const { height } = useWindowDimensions();
  const styles = useThemedStyles(createStyles, { mostHeight: WINDOW_SHARE * height });
  const isGrowing = isWeb && !isScreenReaderOn;
  return (
    <View {...markFrame} style={styles.box}>
      {/* A browser's field doesn't grow with its text: an invisible copy sets the height. */}
      {isGrowing ? (
        <CustomText aria-hidden style={[styles.text, styles.copy]}>
          {`${value || placeholder}\u200b`}
        </CustomText>
      ) : null}
      <TextInput
        {...field}
        ref={ref}
        allowFontScaling={false}
        keyboardAppearance={colors.keyboardColor}
        multiline={!isScreenReaderOn}
        onKeyPress={isGrowing ? sendOnReturn(onSubmit) : undefined}
        onSubmitEditing={isScreenReaderOn ? onSubmit : undefined}
        placeholder={placeholder}
        placeholderTextColor={StyleSheet.flatten(styles.placeholder).color}
        returnKeyType={isScreenReaderOn ? 'done' : 'default'}
        scrollEnabled={!isScreenReaderOn}
        style={[styles.text, styles.input, isGrowing ? StyleSheet.absoluteFill : null]}
        submitBehavior={isScreenReaderOn ? 'submit' : 'newline'}
        testID="composer"
        value={value}
      />
    </View>
  );
};

const MOST_LINES = 6;
/** On a low screen, the keyboard would leave no room for more. */
const WINDOW_SHARE = 0.4;
const BAR_HEIGHT = 58;

type Params = StyleFactoryParams & { mostHeight: number };

const createStyles = createStationStyle(({ theme, calcFS, textFactor, mostHeight }: Params) => {
  const { colors, fonts, padding } = theme;
  const fontSize = calcFS(fonts.sizes.baseplus);
  const lineHeight = 1.5 * fontSize;
  const paddingVertical = Math.max(padding.small, (40 - lineHeight) / 2);
  const lowest = lineHeight + 2 * paddingVertical + 2 * textFactor;
  return {
    default: {
      box: {
        flex: 1,
        minHeight: 40,
        // A single line is aligned with the buttons beside it.
        marginVertical: (BAR_HEIGHT - lowest) / 2,
        maxHeight: Math.min(MOST_LINES * lineHeight + 2 * paddingVertical, mostHeight),
        borderWidth: textFactor,
        borderRadius: 20,
        borderColor: colors.greyLight,
        backgroundColor: colors.white,
        overflow: 'hidden',
      },
      text: {
        paddingVertical,
        paddingHorizontal: padding.main,
        color: colors.foreground,
        fontFamily: fonts.families.plain,
        fontSize,
        lineHeight,
      },
      copy: {
        flexShrink: 1,
        minHeight: lineHeight + 2 * paddingVertical,
        // The box doesn't clip it while the field has the focus.
        overflow: 'hidden',
        opacity: 0,
        userSelect: 'none',
      },
      input: {
        minHeight: 40,
        // The focus ring follows this edge.
        borderRadius: 20,
        textAlignVertical: 'center',
      },
      placeholder: { color: colors.inputPlaceholderColor },
    },
    // In these themes the usual placeholder colour is hard to read.
    orbela: { placeholder: { color: colors.placeholderColor } },
    devazevu: { placeholder: { color: colors.grey } },
    vivanto: { box: { backgroundColor: colors.inputBackgroundColor } },
  };
});
