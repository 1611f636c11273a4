import { type RefObject, useImperativeHandle, useState } from 'react';
import { type CDSDocument } from '@/api/model';
import { type ActionSheetHandle } from '@/components/player/NewActionSheetStreams';
import { NewActionSheet } from '@/components/sheets/ActionSheet';
import { placeholderTranslator } from '@/config/placeholders';
import { selectActionSheetScreenTexts } from '@/config/screenSelectors';
import { openPage } from '@/signals/pages';
import { useAppSelector } from '@/store/hooks';
import { type DocumentAction, useDocumentActions } from '@/teasers/actions/useDocumentActions';

export type TeaserSheetProps = {
  item: CDSDocument;
  /** Receives the handle that opens the sheet. */
  newRef: RefObject<ActionSheetHandle | null>;
  /** True in the full player, which closes when an action opens a page. */
  inMaxiPlayer?: boolean;
  isOpenAtFirst?: boolean;
  /** Called if the sheet's code doesn't come while the listener waits for it. */
  closeModal: () => void;
};

const openFromPlayer = {
  hasProgrammeLink: true,
  openProgramme: (itemUUID: string): void => openPage('SendungDetail', { itemUUID }),
};

/** The actions of an audio or a video. */
export const NewActionSheetTeaser = (props: TeaserSheetProps) => {
  const { item, newRef, inMaxiPlayer = false, isOpenAtFirst = false } = props;
  /** What a closed sheet showed: until it is out of sight, the chosen action must keep its text. */
  const [kept, setKept] = useState<DocumentAction[] | undefined>(isOpenAtFirst ? undefined : []);
  const { defaultModalTitleSuffix } = useAppSelector(selectActionSheetScreenTexts);
  // The second tap of a double tap falls beside the sheet that closes, and hides it again.
  const hide = (): void => setKept((before) => before ?? current);
  const current = useDocumentActions('sheet', item, {
    hide,
    ...(inMaxiPlayer ? openFromPlayer : null),
  });

  const actions = kept ?? current;

  useImperativeHandle(newRef, () => ({ show: () => setKept(undefined), hide }));

  return (
    <NewActionSheet
      actionGroups={{ actions }}
      closeModal={hide}
      headerA11y={placeholderTranslator(defaultModalTitleSuffix, { length: actions.length })}
      isVisible={kept === undefined}
    />
  );
};
