/*
 * Joins the station's fields with the stored profile values into the props of the inputs, and
 * handles what the inputs report back. An edit with an error ends in a message; otherwise the
 * focus may move on, and a changed value is stored and then confirmed. Fields, handles and edits
 * share one index, which is what lets the focus move from field to field.
 */
import { voidPromise } from '@radio/toolkit';
import { useRef, useState } from 'react';
import { Platform } from 'react-native';
import {
  selectMiniProfilScreenA11yTexts,
  selectMiniProfilScreenTexts,
} from '@/config/screenSelectors';
import { tellIfNotStored } from '@/library/announce';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import {
  selectMessengerProfile,
  updatePrivacyChecked,
  updateProfileItem,
} from '@/store/slices/messengerProfileSlice';
import { showInputError, showSuccess, speakLater, SPOKEN_AFTER_MS } from './feedback';
import { type FieldHandle, type InputProps, type ProfileEdit } from './inputs/types';
import { selectProfileListItems } from './selectProfileListItems';

/** The logic that both profile pages share; the messenger's page leaves out some fields. */
export const useProfileFields = ({ isQuasslOnly }: { isQuasslOnly: boolean }) => {
  const dispatch = useAppDispatch();
  const profileListItems = useAppSelector(selectProfileListItems);
  // The index counts this filtered list, so it can differ from the position in profileListItems.
  const fields = profileListItems.filter(
    ({ type, quasslOnly }) => type !== 'hidden' && (quasslOnly || !isQuasslOnly),
  );
  const { profileItems, isPrivacyChecked } = useAppSelector(selectMessengerProfile);
  const spoken: Partial<Record<string, string>> = useAppSelector(selectMiniProfilScreenA11yTexts);
  const { infoDatenschutz } = useAppSelector(selectMiniProfilScreenTexts);
  const handles = useRef<(FieldHandle | null)[]>([]);
  const values: Partial<Record<string, string>> = profileItems;
  const [deletions, setDeletions] = useState(0);

  const blurAllTextInput = (): void => handles.current.forEach((handle) => handle?.blur());

  /** Otherwise a text that is still being typed would be saved after the profile was deleted. */
  const clearFields = (): void => setDeletions((count) => count + 1);

  const goOn = (index: number): void => {
    // On phones only a text field takes the focus; for a choice the keyboard closes instead.
    const canFocus = Platform.OS === 'web' || fields[index + 1]?.type === 'text';
    // On a phone, field 0 passes the focus to field 1 if that is a text field. If it is a choice,
    // or field 0 is the last one, next is undefined and field 0 is blurred.
    const next = canFocus ? handles.current[index + 1] : undefined;
    if (next) next.focus();
    else handles.current[index]?.blur();
  };

  const confirm = async (info = '', spokenInfo = info, delay?: number): Promise<void> => {
    showSuccess(info);
    if (await tellIfNotStored()) speakLater(spokenInfo, delay);
  };

  const handleInput = (edit: ProfileEdit, snackBarInfo: string | undefined): void => {
    const { name, value, index, changed, errorText, isNextWanted } = edit;
    // Returning here keeps an invalid value out of the store and the focus from moving on.
    if (errorText) {
      showInputError(errorText);
      return;
    }
    if (isNextWanted) goOn(index);
    if (!changed) return;
    dispatch(updateProfileItem({ [name]: value }));
    voidPromise(confirm(snackBarInfo, `${spoken[name] ?? ''}${spoken.gespeichert ?? ''}`));
  };

  const togglePrivacyChecked = (): void => {
    blurAllTextInput();
    dispatch(updatePrivacyChecked(!isPrivacyChecked));
    // The whole wait happens here, before the snackbar as well, so confirm gets a delay of 0 and
    // the spoken text doesn't wait a second time.
    setTimeout(() => voidPromise(confirm(infoDatenschutz, infoDatenschutz, 0)), SPOKEN_AFTER_MS);
  };

  const inputs = fields.map((field, index): InputProps => ({
    ...field,
    index,
    deletions,
    value: values[field.name] ?? '',
    handleRef: (handle) => {
      handles.current[index] = handle;
    },
    onEndEditing: (edit) => handleInput(edit, field.snackBarInfo),
  }));

  // Searched in the unfiltered list, so the picture is found even if its field is left out of the
  // inputs.
  const avatar = profileListItems.find(({ name }) => name === 'avatar');
  return { avatar, inputs, blurAllTextInput, clearFields, togglePrivacyChecked };
};
