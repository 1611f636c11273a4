import { type RefObject, useImperativeHandle, useState } from 'react';
import { type CDSDocument } from '@/api/model';
import { type ActionSheetHandle } from '@/components/player/NewActionSheetStreams';
import { NewActionSheet } from '@/components/sheets/ActionSheet';
import { placeholderTranslator } from '@/config/placeholders';
import { selectActionSheetScreenTexts } from '@/config/screenSelectors';
import { openPage } from '@/signals/pages';
import { useAppSelector } from '@/store/hooks';
import { useDocumentActions } from '@/teasers/actions/useDocumentActions';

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
  const [isVisible, setVisible] = useState(isOpenAtFirst);
  const { defaultModalTitleSuffix } = useAppSelector(selectActionSheetScreenTexts);
  const hide = (): void => setVisible(false);
  const actions = useDocumentActions('sheet', item, {
    hide,
    ...(inMaxiPlayer ? openFromPlayer : null),
  });

  useImperativeHandle(
    newRef,
    () => ({ show: () => setVisible(true), hide: () => setVisible(false) }),
    [],
  );

  return (
    <NewActionSheet
      actionGroups={{ actions }}
      closeModal={hide}
      headerA11y={placeholderTranslator(defaultModalTitleSuffix, { length: actions.length })}
      isVisible={isVisible}
    />
  );
};
