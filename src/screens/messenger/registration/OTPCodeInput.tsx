import { type ComponentRef, type Ref, useImperativeHandle, useRef, useState } from 'react';
import { Platform, TextInput, type TextInputProps, View } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useTheme, useThemedStyles } from '@/theme/theme';
import { Cell } from './Cell';

type OTPCodeHandle = {
  value: string;
  setValue: (text: string) => void;
  focus: () => void;
  blur: () => void;
  reset: () => void;
};

type OTPCodeInputProps = Omit<TextInputProps, 'maxLength' | 'style'> & {
  ref?: Ref<OTPCodeHandle>;
  inputCount?: number;
  onFullFilled?: (code: string) => void;
  hasError?: boolean;
  errorMessage?: string;
};

const isWeb = Platform.OS === 'web';

/**
 * A single field for the whole code, above a box for each character, so that the code can be pasted
 * or filled in by the system. The caller limits its length, because a pasted text may contain extra
 * characters.
 */
export const OTPCodeInput = (props: OTPCodeInputProps) => {
  const { ref, inputCount = 6, onFullFilled, hasError = false, errorMessage = '' } = props;
  const { value: givenValue, onChangeText, onFocus, onBlur, ...inputProps } = props;
  const { keyboardType = 'default', autoFocus, accessibilityLabel, onSubmitEditing } = inputProps;
  const [ownValue, setOwnValue] = useState('');
  const [isFocused, setFocused] = useState(false);
  const field = useRef<ComponentRef<typeof TextInput>>(null);
  /** The last input was a press, not a key. */
  const isPressed = useRef(false);
  const { keyboardColor } = useTheme().colors;
  const styles = useThemedStyles(createStyles);
  const value = givenValue ?? ownValue;

  const setValue = (text: string): void => {
    if (onChangeText) {
      onChangeText(text);
      return;
    }
    const code = text.slice(0, inputCount);
    setOwnValue(code);
    if (code.length === inputCount) onFullFilled?.(code);
  };

  /**
   * A press on an earlier cell would have the next characters inserted there, unseen. Arrow keys can
   * move the caret, because screen readers read the code out by it.
   */
  const keepCaretAtEnd = (): void => {
    if (!isPressed.current) return;
    const input = field.current as unknown as HTMLInputElement;
    const { selectionStart: start, selectionEnd: end } = input;
    const { length } = input.value;
    if (start === end && end !== length) input.setSelectionRange(length, length);
  };

  useImperativeHandle(ref, () => ({
    value,
    setValue,
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
    reset: () => setValue(''),
  }));

  return (
    <View>
      <View style={styles.cells}>
        {Array.from({ length: inputCount }, (_, index) => (
          <Cell
            key={`otp_input_${index}`}
            focused={isFocused && value.length === index}
            hasError={hasError}
            value={value[index] ?? ''}
          />
        ))}
        <TextInput
          ref={field}
          accessibilityLabel={accessibilityLabel}
          autoCapitalize="none"
          autoComplete={Platform.OS === 'android' ? 'sms-otp' : 'one-time-code'}
          autoCorrect={false}
          autoFocus={autoFocus}
          blurOnSubmit={false}
          caretHidden
          keyboardAppearance={keyboardColor}
          keyboardType={keyboardType}
          onBlur={(event) => {
            setFocused(false);
            onBlur?.(event);
          }}
          onChangeText={setValue}
          onFocus={(event) => {
            setFocused(true);
            onFocus?.(event);
          }}
          onKeyPress={() => {
            isPressed.current = false;
          }}
          onPointerDown={() => {
            isPressed.current = true;
          }}
          onSelectionChange={isWeb ? keepCaretAtEnd : undefined}
          onSubmitEditing={onSubmitEditing}
          spellCheck={false}
          style={styles.field}
          submitBehavior={value.length < inputCount ? 'submit' : 'blurAndSubmit'}
          textContentType="oneTimeCode"
          value={value}
        />
      </View>
      {errorMessage ? <CustomText style={styles.error}>{errorMessage}</CustomText> : null}
    </View>
  );
};

const createStyles = createStationStyle(({ theme: { colors, fonts, padding }, calcFS }) => ({
  default: {
    cells: { flexDirection: 'row', gap: padding.small },
    field: {
      position: 'absolute',
      top: 0,
      right: 0,
      bottom: 0,
      left: 0,
      // Invisible, but iPhones ignore touches on anything below 0.01.
      opacity: 0.02,
      // Every touch lands behind text as small as this, which keeps the hidden caret at its end. But
      // phones' browsers zoom in on fields with small text.
      fontSize: isWeb ? 16 : 1,
    },
    error: { marginTop: 10, color: colors.error, fontSize: calcFS(fonts.sizes.base) },
  },
}));
