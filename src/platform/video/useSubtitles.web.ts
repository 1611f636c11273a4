import { useEffect, useState } from 'react';

/**
 * Loads subtitles as blobs, because a `<track>` from another host would need CORS headers on the
 * video, too. If a file fails to load, the video plays without it.
 */
export const useSubtitles = (addresses: readonly string[]): string[] => {
  const [tracks, setTracks] = useState<string[]>([]);
  const key = addresses.join('\n');

  useEffect(() => {
    let current = true;
    let created: string[] = [];
    const load = async (): Promise<void> => {
      const results = await Promise.allSettled(
        (key ? key.split('\n') : []).map(async (address) => {
          const response = await fetch(address);
          if (!response.ok) {
            throw new Error(`${response.status}`);
          }
          return response.blob();
        }),
      );
      if (current) {
        created = results.flatMap((result) =>
          result.status === 'fulfilled' ? [URL.createObjectURL(result.value)] : [],
        );
        setTracks(created);
      }
    };
    void load();
    return () => {
      current = false;
      created.forEach((address) => URL.revokeObjectURL(address));
    };
  }, [key]);

  return tracks;
};
