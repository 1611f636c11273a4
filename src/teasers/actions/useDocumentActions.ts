/*
 * Turns the action table into ready-made menu entries for one document in one place. `getOffers`
 * picks the ids from the document's facts and the route, each id is looked up for its label and
 * icon, and a press loads the handlers and runs the one named by `run` with the same facts and
 * place.
 */
import { voidPromise } from '@radio/toolkit';
import { useRoute } from '@react-navigation/native';
import { type CDSDocument } from '@/api/model';
import { selectActionSheetScreenTexts } from '@/config/screenSelectors';
import { showRequestFailure } from '@/config/userMessages';
import { useAppSelector } from '@/store/hooks';
import { type ActionId, actions, getOffers, type PlaceName, places } from './actionTable';
import { useDocumentFacts } from './documentFacts';
import { type ActionPlace } from './handlers';
import { useDetailNavigation } from './useDetailNavigation';

export type DocumentAction = { id: ActionId; label: string; icon: string; handle: () => void };

type Options = Partial<Pick<ActionPlace, 'openProgramme' | 'hide'>> & {
  /** Offers the programme on every route. */
  hasProgrammeLink?: boolean;
};

/** The actions that a place offers for a document, in its order and with their current labels. */
export const useDocumentActions = (
  name: PlaceName,
  item: CDSDocument,
  options: Options = {},
): DocumentAction[] => {
  const texts = useAppSelector(selectActionSheetScreenTexts);
  const navigation = useDetailNavigation();
  const route = useRoute().name;
  const facts = useDocumentFacts(item);
  const { programmeRoutes, getShareTexts } = places[name];
  // The options are spread last, so a caller's own `openProgramme` replaces the navigation to the
  // programme's page.
  const place: ActionPlace = {
    openProgramme: (itemUUID) => navigation.navigate('SendungDetail', { itemUUID }),
    getShareTexts,
    ...options,
  };
  // With `||`, a false option does not hide the programme; the place's list of routes still
  // decides.
  const hasProgrammeLink = options.hasProgrammeLink || programmeRoutes.includes(route);
  return getOffers(name, { ...facts, hasProgrammeLink }).map((id) => {
    const { state, back, run, ...look } = actions[id];
    // An action with two directions shows `back` while its fact is true, as when "Merken" becomes
    // "Nicht mehr merken".
    const { label, icon } = (state && facts[state] && back) || look;
    const handle = async (): Promise<void> => {
      // The first page needs only the actions' labels, so their code loads on a press.
      const { handlers } = await import('./handlers').catch((error: unknown) => {
        // The user sees the message, and the rethrown error keeps the handler from running.
        showRequestFailure();
        throw error;
      });
      await handlers[run](facts, place);
    };
    return {
      id,
      label: texts[label],
      icon,
      handle: () => voidPromise(handle(), { topic: `useDocumentActions:${id}` }),
    };
  });
};
