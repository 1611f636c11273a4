import { type MessengerInitParams } from '@radio/submissions';
import { getOnDemandDefaultImage, qrxImageParser } from '@/api/images';
import { getEndpointConfig, getMessengerScreenTexts } from '@/config/getters';
import { isPushMessengerEnabled } from '@/push/categories';
import { selectMessengerProfile } from '@/store/slices/messengerProfileSlice';
import { store } from '@/store/store';

const NOT_GIVEN = 'keine Angabe';

/** The service requires a mail address, but the listener may not have given one. */
const NO_MAIL = 'keine-angabe@funkhaus.example';

/** The app also sends these two fields, which the service doesn't use yet. */
type AppParams = MessengerInitParams & { submissionId: string; miniProfileChanged: boolean };

/** The data of the station and the listener that the submissions client needs. */
export const getMessengerParams = (extraTag?: string): AppParams => {
  const { profileItems } = selectMessengerProfile(store.getState());
  const { nickname, mail, place, phone, gender, avatar } = profileItems;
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
    // The configuration may override any of the values above.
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
