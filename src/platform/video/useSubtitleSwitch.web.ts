/*
 * Keeps the shared choice, the state `isOn` and the mode of the text track alike. The app's button
 * changes the track through `choose`; the browser's menu comes back through the `change` event.
 */
import { type RefObject, useEffect, useState } from 'react';
import { subtitleChoice } from './subtitleChoice';

/** Switches the subtitles, and stays in sync with the switch in the browser's own controls. */
export const useSubtitleSwitch = (
  video: RefObject<HTMLVideoElement | null>,
  subtitles: readonly string[],
) => {
  const [isOn, setOn] = useState(subtitleChoice.get);

  const choose = (wanted: boolean): void => {
    subtitleChoice.set(wanted);
    setOn(wanted);
  };

  // Only the first track is switched. `subtitles` is a dependency because the tracks appear later
  // than the video.
  useEffect(() => {
    const [first] = video.current?.textTracks ?? [];
    if (first) first.mode = isOn ? 'showing' : 'disabled';
  }, [video, subtitles, isOn]);

  useEffect(() => {
    const tracks = video.current?.textTracks;
    if (!tracks || subtitles.length === 0) return undefined;
    const follow = (): void => choose(Array.from(tracks).some(({ mode }) => mode === 'showing'));
    tracks.addEventListener('change', follow);
    return () => tracks.removeEventListener('change', follow);
  }, [video, subtitles]);

  return { isOn, toggle: () => choose(!isOn) };
};
