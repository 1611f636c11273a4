import { handleError } from '@radio/toolkit';
import { NewActionSheet } from './ActionSheet';
import { ICON_FONT } from '@/components/icons/iconNames';
import { clipboard } from '@/platform/clipboard';
import { showClipboardSnackbar, showErrorSnackbar } from '@/config/userMessages';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { hideCopyContextMenu, selectStringToCopy } from '@/store/slices/tempSlice';

/** Offers to copy the text that a screen has put into the store, as a rule on a long press. */
export const NewActionSheetCopyContext = () => {
  const dispatch = useAppDispatch();
  const text = useAppSelector(selectStringToCopy);

  const close = (): void => {
    dispatch(hideCopyContextMenu());
  };

  const copy = async (): Promise<void> => {
    try {
      await clipboard.setText(text);
      // Shown only after copying has succeeded.
      showClipboardSnackbar();
      close();
    } catch (error) {
      showErrorSnackbar();
      handleError(error, { topic: 'CopyActionSheet:copy', level: 'warning' });
    }
  };

  return (
    <NewActionSheet
      isVisible={text !== ''}
      closeModal={close}
      actionGroups={{
        actions: [{ id: 'copy', label: 'Kopieren', icon: ICON_FONT.COPY, handle: copy }],
      }}
    />
  );
};
