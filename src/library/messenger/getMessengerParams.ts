import { type MessengerInitParams } from '@radio/submissions';
import { getOnDemandDefaultImage, qrxImageParser } from '@/api/images';
import { getEndpointConfig, getMessengerScreenTexts } from '@/config/getters';
import { isPushMessengerEnabled } from '@/push/categories';
import { selectMessengerProfile } from '@/store/slices/messengerProfileSlice';
import { store } from '@/store/store';

const NOT_GIVEN = 'keine Angabe';

/** The service wants an address of everybody. */
const NO_MAIL = 'keine-angabe@funkhaus.example';

/** The app sends them along; the service's form has no use for them yet. */
type AppParams = MessengerInitParams & { submissionId: string; miniProfileChanged: boolean };

/** What the submissions client has to know of the station and of the listener. */
export const getMessengerParams = (extraTag?: string): AppParams => {
  const { nickname, mail, place, phone, gender, avatar } = selectMessengerProfile(
    store.getState(),
  ).profileItems;
  const { ugcMessengerService } = getEndpointConfig();
  const { formTags, emptyRoom } = ugcMessengerService;
  return {
    nickname: nickname || getMessengerScreenTexts().defaultProfilname,
    formParams: {
      Mail: mail || NO_MAIL,
      Ort: place || NOT_GIVEN,
      Telefon: phone || NOT_GIVEN,
      Geschlecht: gender || NOT_GIVEN,
    },
    avatarUrl: avatar || '',
    // The configuration may fix any of these.
    ...ugcMessengerService,
    formTags: extraTag ? `${formTags},${extraTag}` : formTags,
    push: isPushMessengerEnabled(),
    emptyRoom: {
      ...emptyRoom,
      avatarUrl: emptyRoom.avatarUrl || qrxImageParser(getOnDemandDefaultImage(), 'square-m'),
    },
    submissionId: '',
    submissionSource: 2,
    miniProfileChanged: false,
  };
};
