import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useEffectEvent } from 'react';
import { filter, merge, pairwise, Subject } from 'rxjs';
import { showRequestFailure } from '@/config/userMessages';
import { OpenLayers$ } from '@/signals/layers';

const layerOpened$ = OpenLayers$.pipe(
  pairwise(),
  filter(([before, now]) => now > before),
);

const sheetAsked$ = new Subject<void>();

type SheetToComeProps = {
  hasFailed: boolean;
  isVisible?: boolean;
  closeModal: () => void;
};

/**
 * Stands in for a sheet whose code is loading. If that fails, or the listener goes on to another page,
 * opens the player or asks for another sheet, it counts as closed: it would open much later, above
 * something else.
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
  useEffect(() => {
    if (!isVisible) return undefined;
    sheetAsked$.next();
    const subscription = merge(sheetAsked$, layerOpened$).subscribe(() => giveUp());
    return () => subscription.unsubscribe();
  }, [isVisible]);
  return null;
};
