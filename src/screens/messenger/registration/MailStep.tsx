/*
 * Asks for the e-mail address and requests a code for it. The field's raw text is the only state;
 * the trimmed address and its validity are derived from it on each render. Leaving the field
 * writes the trimmed text back.
 */
import { useState } from 'react';
import { TextInput } from 'react-native';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectMessengerScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { useTheme, useThemedStyles } from '@/theme/theme';
import { createFieldBox } from '../profile/inputs/fieldBox';
import { mailHints } from '../profile/inputs/mailHints';
import { isValidEmailValue } from '../profile/isValidEmailValue';
import { StepActivity, StepButton, StepHeadline, StepInfo } from './stepParts';
import { type StepProps } from './types';

/** The step in which the listener enters an e-mail address. */
export const MailStep = (props: StepProps) => {
  const { address, isBusy, headlineRef, onPressRequestEmailCode } = props;
  const texts = useAppSelector(selectMessengerScreenTexts);
  // The address is only the starting value, for example when the listener returns to correct it. A
  // later change of the prop doesn't overwrite what is being typed.
  const [text, setText] = useState(address);
  const { colors } = useTheme();
  const styles = useThemedStyles(createFieldBox);
  /** Without the space that a keyboard adds: nobody sees it, but it keeps the button disabled. */
  const entered = text.trim();
  // Decides what the return key does: a valid address is sent and the field loses its focus, while
  // an incomplete one sends nothing and keeps the focus.
  const isValid = isValidEmailValue(entered);
  // Passes on the trimmed text, so a space at either end isn't sent along with the address.
  const request = (): void => void onPressRequestEmailCode(entered);
  return (
    <>
      <StepHeadline headlineRef={headlineRef} text={texts.mailInput} title={texts.mailInputTitle} />
      <TextInput
        {...mailHints}
        accessibilityLabel={texts.mailInputTitle}
        allowFontScaling={false}
        autoCorrect={false}
        // If the address is incomplete, the listener can continue typing.
        blurOnSubmit={false}
        keyboardAppearance={colors.keyboardColor}
        keyboardType="email-address"
        onBlur={() => setText(entered)}
        onChangeText={setText}
        onSubmitEditing={isValid ? request : undefined}
        placeholder="E-Mail-Adresse eingeben ..."
        placeholderTextColor={colors.placeholderColor}
        returnKeyType="send"
        style={[styles.box, styles.value]}
        submitBehavior={isValid ? 'blurAndSubmit' : 'submit'}
        value={text}
      />
      <StepButton disabled={!isValidEmailValue(text)} isBusy={isBusy} onPress={request}>
        Code anfordern
      </StepButton>
      <StepActivity isBusy={isBusy} />
      <StepInfo icon={ICON_FONT.INFO}>{texts.mailInputInfo}</StepInfo>
    </>
  );
};
