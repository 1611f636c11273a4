/*
 * Joins the real phone player and lock screen to a `FakePhone`, and adds the members by which the
 * shared tests steer and question a player.
 */
import { FakePhone } from '@/platform/audio/testing/fakePhone';
import { createLockScreen } from '@/platform/audio/lockScreen';
import { createPhoneAudio } from '@/platform/audio/phoneAudio';
import { PhonePlayer } from '@/platform/audio/phonePlayer';

/** The phone's audio player, with a fake system player that follows the test's clock. */
export const createFakePhoneAudio = (isIos: boolean) => {
  const phone = new FakePhone(isIos);
  const core = new PhonePlayer(phone, isIos);
  const audio = createPhoneAudio(
    core,
    createLockScreen(phone, isIos),
    async () => undefined,
    phone.setSleepTime,
  );
  const ids = new Map<string, string | undefined>();
  return {
    audioPlayer: {
      ...audio,
      add: (track: Parameters<typeof audio.add>[0]) => {
        // The phone records what it played by address, so the id is noted here for `heard` to look
        // up.
        ids.set(track.url, track.id);
        return audio.add(track);
      },
      events: core.events,
      media: phone.media,
      get heard() {
        return phone.heard.map(({ uri }) => ids.get(uri));
      },
      // The assigned list is ignored: any assignment empties the phone's own record in place.
      set heard(_none: (string | undefined)[]) {
        phone.heard.length = 0;
      },
      runOut: phone.runOut,
      phone,
    },
  };
};

export type FakePhoneAudioPlayer = ReturnType<typeof createFakePhoneAudio>['audioPlayer'];
