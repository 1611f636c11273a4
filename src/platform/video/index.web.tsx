/*
 * Shows the video in a modal dialog with a header for the title, subtitles and closing. One ref to
 * the `<video>` is shared by two hooks: `useVideoElement` loads the source and supplies the event
 * handlers, and `useSubtitleSwitch` sets the text track. The dialog stays open until the parent
 * removes this component; both ways to close it only call `setFullscreen(false)`.
 */
import { useEffect, useImperativeHandle, useLayoutEffect, useMemo, useRef } from 'react';
import { lendControls } from '../audio/mediaSession';
import { frameCss } from './frame';
import { readVideoSource } from './parse';
import type { VideoPlayerViewProps } from './types';
import { useSubtitles } from './useSubtitles';
import { useSubtitleSwitch } from './useSubtitleSwitch';
import { useVideoElement } from './useVideoElement';

/** Keeps keyboard and screen readers inside the video player while it is open. */
const useModalDialog = () => {
  const dialog = useRef<HTMLDialogElement>(null);
  // The cleanup of a layout effect runs while the dialog is still in the page; that of `useEffect`
  // could come after its removal, too late to restore the focus.
  useLayoutEffect(() => {
    const element = dialog.current;
    element?.showModal();
    // Must be closed before it is removed, so that the browser restores the previous focus.
    return () => element?.close();
  }, []);
  return dialog;
};

export const ZnvPlayerView = ({
  ref,
  pc,
  mc,
  onPlayerEvent,
  onStateChanged,
  children,
}: VideoPlayerViewProps) => {
  const dialog = useModalDialog();
  const video = useRef<HTMLVideoElement | null>(null);
  const source = useMemo(() => readVideoSource(pc, mc), [pc, mc]);
  const subtitles = useSubtitles(source.subtitles);
  const subtitleSwitch = useSubtitleSwitch(video, subtitles);
  const player = useVideoElement(video, source, { onPlayerEvent, onStateChanged });
  const { play, stop, setFullscreen, send } = player;

  useImperativeHandle(ref, () => ({ play, stop, setFullscreen }), [play, stop, setFullscreen]);

  const { title, poster } = source;
  // Depends on the two texts instead of `source`, so a new source with the same title and poster
  // doesn't lend the controls again. Any control other than "play" pauses the video.
  useEffect(
    () => lendControls({ title, artwork: poster }, (name) => (name === 'play' ? play() : stop())),
    [title, poster, play, stop],
  );

  // Sent again for each new source. A parent may answer with `play` at once: if the source isn't
  // attached yet, `useVideoElement` remembers the wish.
  useEffect(() => {
    send('Player.SETUP_VIEW_COMPLETE');
  }, [send, source]);

  return (
    <dialog
      ref={dialog}
      aria-label={source.title}
      className="device-video"
      onCancel={(event) => {
        // Escape would close the dialog by itself while the parent still shows the player. The
        // parent is told instead, and removes it.
        event.preventDefault();
        setFullscreen(false);
      }}
    >
      <style>{frameCss}</style>
      <header>
        <span>{source.title}</span>
        {subtitles.length > 0 ? (
          <button
            type="button"
            aria-label="Untertitel"
            aria-pressed={subtitleSwitch.isOn}
            onClick={subtitleSwitch.toggle}
          >
            <svg viewBox="0 0 22 22" width="22" height="22" aria-hidden="true">
              <path d="M3 4h16v14H3zM6 11h3M12 11h4M6 14.5h6M15 14.5h1" />
            </svg>
          </button>
        ) : null}
        <button type="button" aria-label="Video schließen" onClick={() => setFullscreen(false)}>
          <svg viewBox="0 0 22 22" width="22" height="22" aria-hidden="true">
            <path d="M4 4l14 14M18 4L4 18" />
          </svg>
        </button>
      </header>
      <video
        ref={video}
        controls
        playsInline
        // Its small window would outlive the player, and keep showing the last frame.
        disablePictureInPicture
        autoPlay={source.isAutoplay}
        poster={source.poster}
        // A `title` would appear above the film as soon as the mouse rests.
        aria-label={source.title}
        {...player.events}
      >
        {subtitles.map((address) => (
          <track key={address} kind="subtitles" srcLang="de" label="Deutsch" src={address} />
        ))}
      </video>
      {children}
    </dialog>
  );
};
