/*
 * Checks how defaults, the listener's profile and the station's settings combine into one
 * parameter object. Both tests work on the same store, so the one about defaults must run before
 * the one that fills the profile.
 */
import { updateEbboConfig } from '@/config/ebboConfigSlice';
import { getEbboConfig } from '@/config/getters';
import { updateProfileItem } from '@/store/slices/messengerProfileSlice';
import { store } from '@/store/store';
import { getMessengerParams } from './getMessengerParams';

test('a listener without a profile gets default values', () => {
  const { nickname, formParams, avatarUrl, push } = getMessengerParams();
  expect([nickname, avatarUrl, push]).toEqual(['anonym', '', false]);
  const nothing = 'keine Angabe';
  expect(formParams).toEqual({
    Mail: expect.stringMatching(/.@./),
    Ort: nothing,
    Telefon: nothing,
    Geschlecht: nothing,
  });
});

test('the station’s settings win, and the greeting always has a picture', () => {
  store.dispatch(updateProfileItem({ nickname: 'Ada', place: 'Aachen', avatar: 'ada.jpg' }));
  const { endpointConfiguration } = getEbboConfig();
  const { emptyRoom } = endpointConfiguration.ugcMessengerService;
  // Copies the current service settings and changes three of them, so the others keep their
  // values.
  const ugcMessengerService = {
    ...endpointConfiguration.ugcMessengerService,
    formTags: '7,8',
    avatarUrl: 'fest.jpg',
    emptyRoom: { ...emptyRoom, avatarUrl: '' },
  };
  store.dispatch(
    updateEbboConfig({ endpointConfiguration: { ...endpointConfiguration, ugcMessengerService } }),
  );
  // The profile's `ada.jpg` loses to the station's `fest.jpg`, and “9” is joined to “7,8” with a
  // comma.
  const params = getMessengerParams('9');
  expect(params).toMatchObject({ nickname: 'Ada', avatarUrl: 'fest.jpg', formTags: '7,8,9' });
  expect(params.formParams.Ort).toBe('Aachen');
  expect(params.emptyRoom.avatarUrl).toMatch(/^http.*square-m/);
});
