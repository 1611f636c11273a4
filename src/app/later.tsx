import { AlertActionSheet } from '@/components/sheets/AlertActionSheet';
import { NewActionSheetCopyContext } from '@/components/sheets/CopyActionSheet';
import { HeadlessVideoWrapper } from '@/components/video/HeadlessVideo';
import { Onboarding } from '@/components/introduction/Onboarding';
import { SnackBar } from '@/components/notices/SnackBar';
import { NewActionSheetStreamcast } from '@/screens/player/cast/NewActionSheetStreamcast';
import { NewActionSheetSleeptimer } from '@/screens/player/sleeptimer/NewActionSheetSleeptimer';

/** What can lie over each page. Its signals keep their latest value, so it may come late. */
export const Overlays = () => (
  <>
    <Onboarding />
    <SnackBar duration={2000} />
    <NewActionSheetCopyContext />
    <NewActionSheetSleeptimer />
    <NewActionSheetStreamcast />
    <AlertActionSheet />
    <HeadlessVideoWrapper />
  </>
);
