/*
 * Picks a favourite at random, makes it the only programme marked as updated, and opens the list
 * of favourites in the side menu tab. Without favourites the marks stay as they are, but the list
 * still opens.
 */
import { navigate } from '@/signals/navigation';
import { openInTab } from '@/signals/pages';
import { getAllFavoriteSendungUuids } from '@/store/slices/favoritesSlice';
import {
  addUpdatedSendung,
  removeUpdatedSendung,
  updatedProgrammesList,
} from '@/store/slices/subscriptionsSlice';
import { store } from '@/store/store';

/** Makes one subscribed programme look as if it had a new episode, and shows the list. */
export const badgeRandomSubscription = (): void => {
  const subscribed = getAllFavoriteSendungUuids(store.getState());
  // With 3 favourites and a random 0.7 the index is floor(2.1) = 2. An empty list gives index 0,
  // which holds undefined.
  const chosen = subscribed[Math.floor(Math.random() * subscribed.length)];
  if (chosen !== undefined) {
    for (const uuid of updatedProgrammesList(store.getState())) {
      store.dispatch(removeUpdatedSendung(uuid));
    }
    store.dispatch(addUpdatedSendung(chosen));
  }
  // `initial: false` keeps the tab's first screen below the list, so that there is a way back.
  openInTab('SideMenuTab', () =>
    navigate('Home', {
      screen: 'SideMenuTab',
      params: { screen: 'SendungenFav', params: { shouldUpdate: true }, initial: false },
    }),
  );
};
