/*
 * Puts an avatar address into the store, then renders the hook and compares the address it
 * returns. The file check is a mock, so the tests decide whether a picture exists without touching
 * a disk.
 */
import { renderHook, waitFor } from '@testing-library/react';
import { Frame } from '@/api/testing/Frame';
import { files } from '@/platform/files';
import { updateProfileItem } from '@/store/slices/messengerProfileSlice';
import { store } from '@/store/store';
import { useAvatar } from './OwnPicture';

/**
 * Files count as present unless a test says otherwise. The last test changes this for good, so a
 * test added after it has to set the mock again.
 */
const exists = jest.spyOn(files, 'exists').mockResolvedValue(true);

test.each([
  ['file:///documents/avatar_1.jpg', 'file:///documents/avatar_1.jpg'],
  // Stored before an update, which moves the folder on iPhones.
  [
    'file:///var/mobile/Containers/Data/Application/A1/Documents/avatar_1.jpg',
    'file:///documents/avatar_1.jpg',
  ],
  ['https://example.org/spy.jpg', undefined],
  ['', undefined],
])('the listener’s picture %s is shown from %s', (avatar, shown) => {
  store.dispatch(updateProfileItem({ avatar }));
  const { result } = renderHook(useAvatar, { wrapper: Frame });
  // Read without waiting, so the address must be right from the first render.
  expect(result.current).toBe(shown);
});

test('a picture that the backup has left out gives way to the usual sign', async () => {
  exists.mockResolvedValue(false);
  store.dispatch(updateProfileItem({ avatar: 'file:///documents/avatar_old.jpg' }));
  const { result } = renderHook(useAvatar, { wrapper: Frame });
  await waitFor(() => expect(result.current).toBeUndefined());
});
