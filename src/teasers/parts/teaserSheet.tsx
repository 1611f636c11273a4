import { type ComponentType, useRef, useState } from 'react';
import { type CDSDocument, CDSStreamTypeEnum } from '@/api/model';
import { lazily } from '@/components/lazily';
import { type ActionSheetHandle } from '@/components/player/NewActionSheetStreams';
import { prepareSheet } from '@/components/sheets/ActionSheet';
import { SheetToCome } from '@/components/sheets/SheetToCome';
import { audioIsValid } from '@/player/track';
import { type TeaserSheetProps } from './NewActionSheetTeaser';

/** Also loads the code of its actions, so that they work without a connection. */
export const LazyTeaserSheet = lazily<TeaserSheetProps>(async () => {
  const [{ NewActionSheetTeaser }] = await Promise.all([
    import('./NewActionSheetTeaser'),
    import('@/teasers/actions/handlers'),
    prepareSheet(),
  ]);
  return NewActionSheetTeaser;
}, SheetToCome);

/** Live streams can only be shared, so there is no menu without a link or after their end. */
export const hasMenu = (item: CDSDocument): boolean =>
  item.streamType !== CDSStreamTypeEnum.Live || (!!item.shareLink && audioIsValid(item));

/** For the button that opens the sheet. Lists have hundreds, so the first press creates it. */
export const useTeaserSheet = (
  item: CDSDocument,
  Sheet: ComponentType<TeaserSheetProps> = LazyTeaserSheet,
) => {
  const handle = useRef<ActionSheetHandle>(null);
  const [isWanted, setWanted] = useState(false);
  return {
    show: (): void => {
      if (handle.current) handle.current.show();
      else setWanted(true);
    },
    sheet: isWanted ? (
      <Sheet isOpenAtFirst closeModal={() => setWanted(false)} item={item} newRef={handle} />
    ) : null,
  };
};
