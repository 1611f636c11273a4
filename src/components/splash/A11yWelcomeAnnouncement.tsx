import { useAnnouncement } from '@/components/a11y/screenReader';
import { selectGeneralScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';

/** Tells screen-reader users that the app is loading. */
export const A11yWelcomeAnnouncement = (): null => {
  useAnnouncement(useAppSelector(selectGeneralScreenA11yTexts).welcome);
  return null;
};
