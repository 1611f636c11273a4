import { AlertActionSheet } from '@/components/AlertActionSheet';
import { NewActionSheetCopyContext } from '@/components/CopyActionSheet';
import { HeadlessVideoWrapper } from '@/components/HeadlessVideo';
import { Onboarding } from '@/components/Onboarding';
import { SnackBar } from '@/components/SnackBar';

export { RelatedContent } from '@/screens/discover/rows/RelatedContent';
export { MaxiPlayerModal } from '@/screens/player/MaxiPlayerModal';

/** What can lie over each page. Its signals keep their latest value, so it may come late. */
export const Overlays = () => (
  <>
    <Onboarding />
    <SnackBar duration={2000} />
    <NewActionSheetCopyContext />
    <AlertActionSheet />
    <HeadlessVideoWrapper />
  </>
);
