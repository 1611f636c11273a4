/*
 * Renders one labelled text field of the contact form, on a single line or as a text area. The
 * text belongs to the parent: value comes in, and each change goes out through handleInput. The
 * field itself keeps only whether it has the focus and, in a ref, where it lies. It reports that
 * place on focus, and after each render while it is focused and invalid, so that the parent can
 * scroll to it.
 */
import { type ComponentRef, type Ref, useEffect, useRef, useState } from 'react';
import { Platform, TextInput, type TextInputProps, View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useTheme, useThemedStyles } from '@/theme/theme';
import { type FieldMeta } from './contactForm';

/**
 * The field's top within its direct parent, label included. It isn't a position on the page: the
 * screen adds where the group of fields begins.
 */
type Place = { offset: number };

export type InputProps = Pick<
  TextInputProps,
  | 'autoCapitalize'
  | 'autoComplete'
  | 'autoCorrect'
  | 'keyboardType'
  | 'onSubmitEditing'
  | 'returnKeyType'
  | 'textContentType'
> & {
  ref?: Ref<ComponentRef<typeof TextInput>>;
  meta: { label: string };
  inputElement: FieldMeta;
  value: string;
  isError?: boolean;
  editable: boolean;
  handleInput: (text: string) => void;
  onBlur?: () => void;
  onFieldFocus: (place: Place) => void;
  /** Called while an invalid field has the focus. */
  onError?: (place: Place) => void;
};

const isIos = Platform.OS === 'ios';
const LINES = 5;

/** Only browsers support these: they tell a screen reader that a field is required or invalid. */
const getState = (isError: boolean, { validation }: FieldMeta): object =>
  Platform.select({
    web: { 'aria-invalid': isError, 'aria-required': validation?.includes('isRequired') ?? false },
    default: {},
  });

export const Input = (props: InputProps) => {
  const { meta, inputElement, isError = false, editable, handleInput } = props;
  const { onBlur, onFieldFocus, onError, ...others } = props;
  // hints still holds meta, inputElement and others that the first line only read, so its entries
  // are passed on one by one and not spread into TextInput.
  const { ref, value, onSubmitEditing, returnKeyType = 'next', ...hints } = others;
  // Decides more than the height: in an area the return key adds a line, in other fields it
  // submits and so calls onSubmitEditing.
  const { isArea = false } = inputElement;
  const offset = useRef(0);
  const [isFocused, setFocused] = useState(false);
  const { keyboardColor } = useTheme().colors;
  const styles = useThemedStyles(createStyles);

  // Without a dependency list this runs after every render, so an invalid field is reported again
  // whenever typing renders it anew. onError must therefore not set new state each time, or
  // rendering would never end.
  useEffect(() => {
    if (isError && isFocused) onError?.({ offset: offset.current });
  });

  return (
    <View
      onLayout={({ nativeEvent }) => {
        offset.current = nativeEvent.layout.y;
      }}
      style={editable ? null : styles.sent}
    >
      <View {...setNotAccessible()}>
        <CustomText style={styles.label}>{meta.label}</CustomText>
      </View>
      <TextInput
        {...getState(isError, inputElement)}
        ref={ref}
        accessibilityLabel={meta.label}
        allowFontScaling={false}
        autoCapitalize={hints.autoCapitalize}
        autoComplete={hints.autoComplete}
        autoCorrect={hints.autoCorrect}
        editable={editable}
        keyboardAppearance={keyboardColor}
        keyboardType={hints.keyboardType}
        multiline={isArea}
        numberOfLines={isArea && !isIos ? LINES : 1}
        onBlur={() => {
          // Dropped first, so that an error found by onBlur doesn't make the effect report a field
          // that has just been left.
          setFocused(false);
          onBlur?.();
        }}
        onChangeText={handleInput}
        onFocus={() => {
          setFocused(true);
          onFieldFocus({ offset: offset.current });
        }}
        onSubmitEditing={onSubmitEditing}
        returnKeyType={returnKeyType}
        style={[styles.input, isArea ? styles.area : null, isError ? styles.wrong : null]}
        submitBehavior={isArea ? 'newline' : 'submit'}
        textContentType={hints.textContentType}
        value={value}
      />
    </View>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { border, colors, fonts, padding } = theme;
  const fontSize = calcFS(fonts.sizes.base);
  const lineHeight = 1.4 * fontSize;
  // Five lines, the padding above and below, and two borders of 1: with a font size of 15 and a
  // padding of 10, 5 * 21 + 20 + 2 = 127.
  const areaHeight = LINES * lineHeight + 2 * padding.main + 2;
  // Their usual white is nearly the page's own colour, which would leave the fields invisible.
  const bright = { input: { borderColor: colors.greyLight, backgroundColor: colors.brightWhite } };
  return {
    default: {
      sent: { opacity: 0.45 },
      label: {
        marginBottom: padding.small,
        color: colors.grey,
        fontSize: calcFS(fonts.sizes.small),
      },
      input: {
        minHeight: 44,
        padding: padding.main,
        borderWidth: 1,
        borderColor: colors.transparent,
        borderRadius: border.actionCard,
        backgroundColor: colors.white,
        color: colors.grey,
        fontFamily: fonts.families.plain,
        fontSize,
        lineHeight,
      },
      area: {
        // On Android the field's number of lines is only its greatest height.
        minHeight: isIos ? 100 : areaHeight,
        // On an iPhone a long text would grow until its end is behind the keyboard.
        maxHeight: areaHeight,
        textAlignVertical: 'top',
      },
      // The focus ring hides the border.
      wrong: { borderColor: colors.danger, outlineColor: colors.danger },
    },
    // The default grey is made for light backgrounds.
    vivanto: { label: { color: colors.greyish }, input: { borderRadius: 0 } },
    devazevu: bright,
    qrx2: bright,
    qrx3: bright,
    qrx4: bright,
    qrx5: { input: { borderColor: colors.greyLight } },
  };
});
