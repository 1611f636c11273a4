/*
 * Lets the listener type or paste the code and hands it on for checking. Each change passes
 * through cleanCode before it is stored, so the state holds at most six letters and digits, and
 * both the button and the return key wait for all six.
 */
import { useState } from 'react';
import { ICON_FONT } from '@/components/icons/iconNames';
import { selectMessengerScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { OTPCodeInput } from './OTPCodeInput';
import { StepActivity, StepButton, StepHeadline, StepLink } from './stepParts';
import { type StepProps } from './types';

const CODE_LENGTH = 6;

/**
 * A pasted code may contain the e-mail's hyphens and spaces. A whole one replaces what was typed
 * before, wherever the hidden caret stood in it.
 */
const cleanCode = (text: string, typed: string): string => {
  const code = text.replace(/[^a-z\d]/gi, '');
  // Typing "D" after "ABC" gives 4 characters, fewer than 3 + 6, so all are kept. Pasting
  // "123-456" into "ABC" gives 9, and the loop looks for the typed part before it: "A123456BC"
  // starts with "A", so start is 1 and "123456" remains. At 0 the prefix is empty, which ends the
  // loop.
  let start = code.length < typed.length + CODE_LENGTH ? 0 : typed.length;
  while (!code.startsWith(typed.slice(0, start))) start -= 1;
  return code.slice(start, start + CODE_LENGTH);
};

/** The step in which the listener enters the code. */
export const CodeStep = (props: StepProps) => {
  const { isBusy, onPressCheckCode, onPressNewRequestEmailCode } = props;
  const texts = useAppSelector(selectMessengerScreenTexts);
  const [code, setCode] = useState('');
  const isCodeValid = code.length === CODE_LENGTH;
  const check = (): void => void onPressCheckCode(code);
  return (
    <>
      <StepHeadline
        headlineRef={props.headlineRef}
        text={texts.mailCodeInput}
        title={texts.mailCodeInputTitle}
      />
      <OTPCodeInput
        accessibilityLabel={texts.mailCodeInputTitle}
        autoFocus
        inputCount={CODE_LENGTH}
        onChangeText={(text) => setCode(cleanCode(text, code))}
        onSubmitEditing={isCodeValid ? check : undefined}
        value={code}
      />
      <StepButton disabled={!isCodeValid} isBusy={isBusy} onPress={check}>
        Code prüfen
      </StepButton>
      <StepActivity isBusy={isBusy} />
      <StepLink icon={ICON_FONT.HELP} onPress={onPressNewRequestEmailCode}>
        {texts.mailCodeInputInfo}
      </StepLink>
    </>
  );
};
