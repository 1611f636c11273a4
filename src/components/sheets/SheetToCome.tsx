import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { filter, pairwise } from 'rxjs';
import { showRequestFailure } from '@/config/userMessages';
import { OpenLayers$ } from '@/signals/layers';
import { useObservableEffect } from '@/signals/useObservable';

const layerOpened$ = OpenLayers$.pipe(
  pairwise(),
  filter(([before, now]) => now > before),
);

type SheetToComeProps = {
  hasFailed: boolean;
  isVisible?: boolean;
  closeModal: () => void;
};

/**
 * Stands in for a sheet whose code is loading. If that fails, or the listener goes on to another page
 * or opens the player, the sheet counts as closed: it would open much later, above something else.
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
  useObservableEffect(layerOpened$, () => {
    if (isVisible) closeModal();
  });
  return null;
};
