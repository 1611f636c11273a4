import { voidPromise } from '@radio/toolkit';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Platform, TextInput, type TextInputProps } from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { CustomText } from '@/components/text/CustomText';
import {
  selectMiniProfilScreenA11yTexts,
  selectMiniProfilScreenTexts,
} from '@/config/screenSelectors';
import { useAppStateEffect } from '@/signals/deviceEvents';
import { useAppSelector } from '@/store/hooks';
import { persistor } from '@/store/store';
import { useTheme, useThemedStyles } from '@/theme/theme';
import { isValidEmailValue } from '../isValidEmailValue';
import { createFieldBox } from './fieldBox';
import { InputProfileTemplate } from './InputProfileTemplate';
import { type FieldHints, mailHints } from './mailHints';
import { type InputProps } from './types';

const isWeb = Platform.OS === 'web';

/** Hints for the system's autofill. Browsers use a different one for a town. */
const hints: Partial<Record<string, FieldHints>> = {
  nickname: { autoComplete: 'nickname', textContentType: 'nickname' },
  mail: mailHints,
  phone: { autoComplete: 'tel', textContentType: 'telephoneNumber' },
  place: {
    autoCapitalize: 'words',
    autoComplete: (isWeb
      ? 'address-level2'
      : 'postal-address-locality') as TextInputProps['autoComplete'],
    textContentType: 'addressCity',
  },
};

/** A line of text. It is stored when the listener leaves the field. */
export const InputProfileText = (props: InputProps) => {
  const { name, label, infoText, value, index, deletions, handleRef, onEndEditing } = props;
  const isEnded = useRef(false);
  const [text, setText] = useState(value);
  const [isFocused, setFocused] = useState(false);
  const [isWrong, setWrong] = useState(false);
  const [known, setKnown] = useState({ value, deletions });
  const { errorValidation } = useAppSelector(selectMiniProfilScreenTexts);
  const spoken: Partial<Record<string, string>> = useAppSelector(selectMiniProfilScreenA11yTexts);
  const isScreenReaderOn = useScreenReader();
  const { keyboardColor } = useTheme().colors;
  const styles = useThemedStyles(createFieldBox);

  if (known.value !== value || known.deletions !== deletions) {
    setKnown({ value, deletions });
    setText(value);
    setWrong(false);
  }

  /** Can be called twice: by Return, and when the field then loses the focus. */
  const endEditing = (isNextWanted: boolean, isDone = true): void => {
    if (isEnded.current) return;
    // Keyboards add a space to each word that is chosen from their suggestions.
    const entered = isDone && name !== 'mail' ? text.trim() : text;
    if (entered !== text) setText(entered);
    const changed = entered !== value;
    const isRefused = name === 'mail' && entered !== '' && !isValidEmailValue(entered);
    setWrong(changed && isRefused);
    const edit = { name, value: entered, index };
    if (!changed || !isRefused) {
      isEnded.current = true;
      onEndEditing({ ...edit, changed, isNextWanted });
    } else if (isScreenReaderOn) {
      onEndEditing({ ...edit, changed: false, errorText: errorValidation });
    }
  };

  // A page that closes while the listener types takes the field away without a blur event.
  const endLatest = useEffectEvent(() => endEditing(false));
  useEffect(() => () => endLatest(), []);
  // So does a reload, or a system that ends the app in the background.
  useAppStateEffect({
    onBackground: () => {
      if (text === value) return;
      endEditing(false, false);
      // The field can keep the focus, and Return then leads on as before.
      isEnded.current = false;
      voidPromise(persistor.flush());
    },
  });
  // Autofill also changes fields that don't have the focus, and so never lose it.
  const endAutofill = useEffectEvent(() => {
    if (!isFocused && text !== value) endEditing(false);
  });
  useEffect(() => endAutofill(), [text]);

  return (
    <InputProfileTemplate infoText={infoText} label={label}>
      <TextInput
        {...hints[name]}
        {...(isWeb ? { 'aria-invalid': isWrong, blurOnSubmit: false } : null)}
        ref={handleRef}
        accessibilityLabel={spoken[name] ?? label}
        allowFontScaling={false}
        // Names and addresses aren't in the dictionary.
        autoCorrect={false}
        keyboardAppearance={keyboardColor}
        keyboardType={props.keyboardType}
        maxLength={props.maxLength}
        onBlur={() => {
          setFocused(false);
          endEditing(false);
        }}
        onChangeText={(next) => {
          isEnded.current = false;
          setText(next);
          if (next === '' || isValidEmailValue(next)) setWrong(false);
        }}
        onFocus={() => {
          isEnded.current = false;
          setFocused(true);
        }}
        onSubmitEditing={() => endEditing(true)}
        returnKeyLabel="Weiter"
        returnKeyType="next"
        style={[
          styles.box,
          styles.value,
          isFocused && !isWeb ? styles.focused : null,
          isWrong ? styles.wrong : null,
        ]}
        submitBehavior="submit"
        value={text}
      />
      {isWrong ? (
        <CustomText accessibilityRole="alert" style={styles.error}>
          {errorValidation}
        </CustomText>
      ) : null}
    </InputProfileTemplate>
  );
};
