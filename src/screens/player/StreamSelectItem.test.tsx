import { render, screen, waitFor } from '@testing-library/react';
import { queryClient } from '@/api/queryClient';
import { Frame } from '@/api/testing/Frame';
import { StreamSelectItem } from './StreamSelectItem';

test('a stream without a guide and a song has only its own picture', async () => {
  const stream = {
    uuid: 'loop-1',
    streamType: 'loop' as const,
    teaser: { title: 'Nachrichten', image: { baseUrl: 'https://pictures.example/own' } },
  };
  queryClient.setQueryData(['stationStreamsQueryKey'], [stream]);
  const { container } = render(<StreamSelectItem stream={stream} handlePressStream={jest.fn()} />, {
    wrapper: Frame,
  });
  await waitFor(() =>
    expect(queryClient.getQueryData(['EpgOnAir', undefined])).toMatchObject({ index: -1 }),
  );
  await screen.findByRole('button', { name: 'Nachrichten' });
  expect(container.querySelectorAll('img')).toHaveLength(1);
});
