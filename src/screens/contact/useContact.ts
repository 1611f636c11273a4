import { handleError } from '@radio/toolkit';
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { selectContactScreenA11yTexts } from '@/config/screenSelectors';
import { showRequestFailure } from '@/config/userMessages';
import { accessibility } from '@/platform/accessibility';
import { keyboard } from '@/platform/keyboard';
import { useLatestRef } from '@/platform/shared/useLatestRef';
import { showSnackbar, takeBackSnackbar } from '@/signals/snackbar';
import { useAppSelector } from '@/store/hooks';
import { setPersistedForm } from '@/store/slices/globalSettingsSlice';
import { store } from '@/store/store';
import {
  checkAsyncForm,
  type ContactField,
  type ContactForm,
  type FieldError,
  genStateObj,
  getUnsent,
  validate,
} from './contactForm';
import { useContactMutation } from './postContactForm';

const ERROR_MS = 3000;
/** A browser takes the focus from a field before the press on a tab or link has opened its page. */
const PRESS_MS = 300;

/** Begins with the name and address of the last message. */
const beginForm = (): ContactForm => ({
  ...genStateObj(),
  ...checkAsyncForm(store.getState().globalSettings.persistedForm),
});

const remember = (form: ContactForm): void =>
  Object.entries(checkAsyncForm(form)).forEach(([property, value]) =>
    store.dispatch(setPersistedForm({ property, value })),
  );

/** The form's state, from the first input to the service's answer. */
export const useContact = (scrollToTop: () => void, focusField: (field: ContactField) => void) => {
  const navigation = useNavigation();
  const { sendError } = useAppSelector(selectContactScreenA11yTexts);
  const [form, setForm] = useState(beginForm);
  const [sentForm, setSentForm] = useState<ContactForm>();
  const shownForm = sentForm ?? form;
  const [errors, setErrors] = useState<FieldError[]>([]);
  const [hasFailed, setFailed] = useState(false);
  /**
   * Copies of the current message that are being sent. Answers to an earlier message are ignored.
   */
  const underway = useRef(new Set<ContactForm>());

  const { mutate, isPending } = useContactMutation({
    onSuccess: (_answer, sent) => {
      if (!underway.current.has(sent)) return;
      underway.current.clear();
      // The fields can't be changed now: whoever is in one goes on at the thanks.
      if (navigation.isFocused()) keyboard.dismiss();
      setSentForm(sent);
      // An impatient second press may have failed, which no longer matters.
      setFailed(false);
      remember(sent);
      scrollToTop();
    },
    onError: (error, sent) => {
      handleError(error, { topic: 'useContact:sendForm' });
      if (!underway.current.delete(sent)) return;
      setFailed(true);
      showRequestFailure();
    },
  });

  const check = (field?: ContactField): boolean => {
    const found = validate(shownForm);
    if (!navigation.isFocused()) {
      // Says nothing on the next page, but a field that is right by now loses its mark.
      setErrors((last) => last.filter(({ key }) => found.some((error) => error.key === key)));
      return false;
    }
    const shown = found.find(({ key }) => key === field) ?? found[0];
    if (shown) {
      const message = shown.err[0] ?? '';
      showSnackbar(message, { intent: 'error', duration: ERROR_MS, isSpoken: true });
      // "The marked field" tells nothing to listeners who can't see the mark.
      accessibility.announce(shown.key === 'Nachricht' ? sendError : message);
      // On a small screen the marked field is often far above the button.
      if (!field) focusField(shown.key);
    } else {
      // It would lie above the thanks, which can come sooner than its end.
      errors.forEach(({ err }) => takeBackSnackbar(err[0] ?? ''));
    }
    setErrors(found);
    return found.length === 0;
  };

  const latestCheck = useLatestRef(check);
  const leaving = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(leaving.current), []);
  const handleValidationError = (field: ContactField): void => {
    clearTimeout(leaving.current);
    leaving.current = setTimeout(() => latestCheck.current(field), PRESS_MS);
  };

  const handlePress = (): void => {
    keyboard.dismiss();
    clearTimeout(leaving.current);
    if (!check()) return;
    const copy = { ...form };
    underway.current.add(copy);
    setFailed(false);
    mutate(copy);
  };

  return {
    form: shownForm,
    isSend: sentForm !== undefined,
    isError: errors,
    isSending: isPending,
    hasFailed,
    handleInput: (text: string, field: ContactField): void => {
      // Like a browser's field for an address: the space that a keyboard adds would make it wrong.
      const input = field === 'Email' ? text.trim() : text;
      setForm((last) => ({ ...last, [field]: input }));
    },
    handlePress,
    handleResetForm: (): void => {
      setForm({ ...beginForm(), ...getUnsent(form, sentForm) });
      setSentForm(undefined);
    },
    handleValidationError,
  };
};
