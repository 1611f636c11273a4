import { type CDSDocument } from '@/api/model';
import { queryClient } from '@/api/queryClient';

/** Lets the metadata at an address come late. Whoever asks for it meanwhile waits as well. */
export const answerLater = (url: string, milliseconds: number, audioURL = ''): void => {
  const metadata = JSON.stringify({ mediaResource: { dflt: { audioURL } } });
  const answer = `x(${metadata});`;
  void queryClient.fetchQuery({
    queryKey: ['jsonPQueryKey', url],
    queryFn: () => new Promise((resolve) => setTimeout(resolve, milliseconds, answer)),
  });
};

export const createSlowAudio = (uuid: string, milliseconds: number): CDSDocument => {
  const url = `https://meta.example/${uuid}`;
  answerLater(url, milliseconds, `https://media.example/${uuid}.mp3`);
  return { uuid, containsMedia: { [uuid]: { mediaType: 'audio', url } } };
};
