import { voidPromise } from '@radio/toolkit';
import { tellIfNotStored } from '@/library/announce';
import { stopDownloads } from '@/library/downloads';
import { updateAudioPlayback } from '@/player/playing/connectivity';
import { resetLivestream } from '@/player/playing/resetLivestream';
import { trackIsLiveStream } from '@/player/predicates';
import { CurrentTrackObservable, isWanted } from '@/player/subjects';
import { switchPush } from '@/push/switches';
import { updateSettingsState } from '@/store/slices/appSettingsSlice';
import { store, storeForAllTabs } from '@/store/store';

type Rule = (value: boolean) => void | Promise<void>;

const save = (property: string, value: boolean): void =>
  void store.dispatch(updateSettingsState({ property, value }));

/** What the listener has refused must end in the app's other browser tabs, too. */
const saveForAllTabs = (property: string, value: boolean): void => {
  save(property, value);
  voidPromise(storeForAllTabs());
};

/** The effects of each switch. They start right after the tap. */
const rules: Readonly<Partial<Record<string, Rule>>> = {
  PUSHMULTI: (value) => switchPush('PUSHMULTI', value),
  PUSH: (value) => switchPush('PUSH', value),
  PUSHABO: (value) => switchPush('PUSHABO', value),
  STREAMQUALITY: async (value) => {
    // Saved first, because the stream's new address depends on this value.
    save('STREAMQUALITY', value);
    const track = CurrentTrackObservable.value;
    // A stream that is still loading starts again, too: listeners choose a lower quality for it.
    if (trackIsLiveStream(track)) await resetLivestream(isWanted(track?.id));
  },
  DISABLEWIFIPLAYBACK: async (value) => {
    await updateAudioPlayback({ active: value });
    saveForAllTabs('DISABLEWIFIPLAYBACK', value);
  },
  OFFLINEAUDIOWIFI: (value) => {
    voidPromise(stopDownloads(value));
    save('OFFLINEAUDIOWIFI', value);
  },
  SENTRY: (value) => saveForAllTabs('SENTRY', value),
  TRACKING: (value) => saveForAllTabs('TRACKING', value),
  DISABLEANIMATIONS: (value) => save('DISABLEANIMATIONS', value),
  WEATHER: (value) => save('WEATHER', value),
  TRAFFIC: (value) => save('TRAFFIC', value),
};

/** Switches a setting on or off. A setting without a rule stays as it is. */
export const handleToggle = async (id: string, value: boolean): Promise<void> =>
  Object.hasOwn(rules, id) ? rules[id]?.(value) : undefined;

/** For a tap: sets the opposite of the value that the listener sees. */
export const toggleSetting = (id: string, shown: boolean): void =>
  voidPromise(handleToggle(id, !shown).then(() => tellIfNotStored()));
