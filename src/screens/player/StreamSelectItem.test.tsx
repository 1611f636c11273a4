/*
 * Checks which texts and pictures a stream row shows when data about the programme or song is
 * missing or its cover fails to load. Answers are put into the shared query client before
 * rendering, and the rows read them through the Frame wrapper. The two tests use different uuids,
 * which keeps their entries for a single stream apart.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { queryClient } from '@/api/queryClient';
import { Frame } from '@/api/testing/Frame';
import { StreamSelectItem } from './StreamSelectItem';

test('a stream without a guide and a song has only its own text and picture', async () => {
  const stream = {
    uuid: 'loop-1',
    streamType: 'loop' as const,
    teaser: {
      title: 'Nachrichten',
      teaserText: 'Stadt &amp; <b>Land</b>',
      image: { baseUrl: 'https://pictures.example/own' },
    },
  };
  queryClient.setQueryData(['stationStreamsQueryKey'], [stream]);
  const { container } = render(<StreamSelectItem stream={stream} handlePressStream={jest.fn()} />, {
    wrapper: Frame,
  });
  // Waits for the guide's answer, because a picture could still be added after an earlier check.
  await waitFor(() =>
    expect(queryClient.getQueryData(['EpgOnAir', undefined])).toMatchObject({ index: -1 }),
  );
  await screen.findByRole('button', { name: 'Nachrichten' });
  // The entity and the tags in teaserText must both be gone.
  screen.getByText('Stadt & Land');
  expect(container.querySelectorAll('img')).toHaveLength(1);
});

test('a song whose cover is lost leaves the stream’s own picture free', () => {
  // This takeId is the last part of the next key; only together do they lead to the song.
  queryClient.setQueryData(['RadioText', 'live-1'], { radioText: '', takeId: 'take-1' });
  queryClient.setQueryData(['PlaylistTrackQueryKey', 'live-1', 'take-1'], {
    title: 'Wach',
    cover: { baseUrl: 'https://pictures.example/lost' },
  });
  const stream = {
    uuid: 'live-1',
    streamType: 'live' as const,
    parameters: { stationTag: 'https://pictures.example/tag' },
    teaser: { title: 'Nachrichten' },
  };
  const { container } = render(<StreamSelectItem stream={stream} handlePressStream={jest.fn()} />, {
    wrapper: Frame,
  });
  // Reads the page anew on each call, since the error below changes it.
  const getPictures = () => [...container.querySelectorAll('img')].map(({ src }) => src);
  expect(getPictures()).toContain('https://pictures.example/lost');
  // The test page loads no pictures, so the failure is fired by hand.
  fireEvent.error(container.querySelector('img[src$=lost]')!);
  expect(getPictures()).toEqual(['https://pictures.example/tag']);
});
