import { AlertActionSheet } from '@/components/sheets/AlertActionSheet';
import { NewActionSheetCopyContext } from '@/components/sheets/CopyActionSheet';
import { HeadlessVideoWrapper } from '@/components/video/HeadlessVideo';
import { NewActionSheetStreamcast } from '@/screens/player/cast/NewActionSheetStreamcast';
import { NewActionSheetSleeptimer } from '@/screens/player/sleeptimer/NewActionSheetSleeptimer';

/** Overlays that can cover any page. Their signals keep the latest value, so they can load late. */
export const Overlays = () => (
  <>
    <NewActionSheetCopyContext />
    <NewActionSheetSleeptimer />
    <NewActionSheetStreamcast />
    <AlertActionSheet />
    <HeadlessVideoWrapper />
  </>
);
