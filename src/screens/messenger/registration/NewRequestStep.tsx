/*
 * Offers three ways on when the code didn't arrive or work: send another one to the same address,
 * change the address, or go back to entering the code. It holds no state; the address and the
 * actions come from the props.
 */
import { ICON_FONT } from '@/components/icons/iconNames';
import { placeholderTranslator } from '@/config/placeholders';
import { selectMessengerScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { StepActivity, StepButton, StepHeadline, StepLink } from './stepParts';
import { type StepProps } from './types';

/** For listeners who got no e-mail, or whose code doesn't work. */
export const NewRequestStep = (props: StepProps) => {
  const { address, isBusy, onPressRequestEmailCode, onPressChangeEmailAddress } = props;
  // The text contains the placeholder EMailAdresse, which is filled with the address below, so
  // that the listener can notice a typing mistake in it.
  const { mailNewRequestTitle, mailNewRequest } = useAppSelector(selectMessengerScreenTexts);
  return (
    <>
      <StepHeadline
        headlineRef={props.headlineRef}
        text={placeholderTranslator(mailNewRequest, { EMailAdresse: address })}
        title={mailNewRequestTitle}
      />
      <StepButton isBusy={isBusy} isSecondary onPress={() => void onPressRequestEmailCode(address)}>
        Code erneut senden
      </StepButton>
      <StepButton isBusy={isBusy} isSecondary onPress={onPressChangeEmailAddress}>
        E-Mail Adresse ändern
      </StepButton>
      <StepActivity isBusy={isBusy} />
      {/* The e-mail may have arrived by now, or the code was only mistyped. */}
      <StepLink icon={ICON_FONT.HELP} onPress={props.onPressEnterCode}>
        Zurück zur Code-Eingabe
      </StepLink>
    </>
  );
};
