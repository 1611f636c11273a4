import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { showRequestFailure } from '@/config/userMessages';

type SheetToComeProps = {
  hasFailed: boolean;
  isVisible?: boolean;
  closeModal: () => void;
};

/**
 * Stands in for a sheet whose code is loading. If that fails, or the listener leaves the page, the
 * sheet counts as closed: it would open much later, above something else.
 */
export const SheetToCome = ({ hasFailed, isVisible = true, closeModal }: SheetToComeProps) => {
  const navigation = use(NavigationContext);
  const giveUp = useEffectEvent(closeModal);
  useEffect(() => {
    if (!isVisible) return;
    if (!hasFailed) return navigation?.addListener('blur', () => giveUp());
    showRequestFailure();
    giveUp();
  }, [hasFailed, isVisible, navigation]);
  return null;
};
