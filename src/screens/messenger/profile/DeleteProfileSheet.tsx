/*
 * Offers a confirm and a cancel button on a sheet that the parent opens. Confirming hands
 * onConfirm to the sheet's choose, while cancelling calls hide and leaves onConfirm alone.
 */
import { ICON_FONT } from '@/components/icons/iconNames';
import { NewActionSheet } from '@/components/sheets/ActionSheet';
import { selectMiniProfilScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { type useSheet } from './useSheet';

/**
 * The parent must call show on the same useSheet result that it passes here, or this sheet won't
 * open.
 */
type DeleteProfileSheetProps = { sheet: ReturnType<typeof useSheet>; onConfirm: () => void };

/** Asks for confirmation before everything is deleted. */
export const DeleteProfileSheet = ({ sheet, onConfirm }: DeleteProfileSheetProps) => {
  const texts = useAppSelector(selectMiniProfilScreenTexts);
  return (
    <NewActionSheet
      {...sheet.props}
      actionGroups={{
        actions: [
          {
            id: 'confirm',
            label: texts.delete,
            icon: ICON_FONT.ADDED,
            handle: () => sheet.choose(onConfirm),
          },
          { id: 'abort', label: texts.cancel, icon: ICON_FONT.DELETE, handle: sheet.hide },
        ],
      }}
      closeButtonHidden
      header={texts.confirmDelete}
    />
  );
};
