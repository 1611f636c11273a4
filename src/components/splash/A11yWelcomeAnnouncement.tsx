import { useEffect } from 'react';
import { selectGeneralScreenA11yTexts } from '@/config/screenSelectors';
import { accessibility } from '@/platform/accessibility';
import { useAppSelector } from '@/store/hooks';

/** Tells screen-reader users that the app is loading. */
export const A11yWelcomeAnnouncement = (): null => {
  const { welcome } = useAppSelector(selectGeneralScreenA11yTexts);
  useEffect(() => {
    if (welcome) accessibility.announce(welcome);
  }, [welcome]);
  return null;
};
