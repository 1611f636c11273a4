import {
  type CSSProperties,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useMemo,
  useRef,
} from 'react';
import { readVideoSource } from './parse';
import type { VideoPlayerViewProps } from './types';
import { useSubtitles } from './useSubtitles';
import { useVideoElement } from './useVideoElement';

const frame: CSSProperties = {
  position: 'fixed',
  inset: 0,
  display: 'flex',
  flexDirection: 'column',
  boxSizing: 'border-box',
  width: '100%',
  maxWidth: 'none',
  height: '100%',
  maxHeight: 'none',
  margin: 0,
  padding: 'env(safe-area-inset-top) 0 env(safe-area-inset-bottom)',
  border: 0,
  background: '#000',
};

const bar: CSSProperties = {
  display: 'flex',
  alignItems: 'center',
  gap: 12,
  padding: '8px 8px 8px 16px',
  color: '#fff',
  font: '600 16px/1.3 system-ui, sans-serif',
};

const titleStyle: CSSProperties = {
  flex: 1,
  overflow: 'hidden',
  textOverflow: 'ellipsis',
  whiteSpace: 'nowrap',
};

const closeStyle: CSSProperties = {
  width: 44,
  height: 44,
  padding: 12,
  border: 0,
  borderRadius: 22,
  color: 'inherit',
  background: 'rgba(255, 255, 255, 0.14)',
  cursor: 'pointer',
};

const videoStyle: CSSProperties = { flex: 1, minHeight: 0, width: '100%', background: '#000' };

/** While a video is open, keys and screen reader reach nothing behind it. */
const useModalDialog = () => {
  const dialog = useRef<HTMLDialogElement>(null);
  useLayoutEffect(() => {
    const element = dialog.current;
    element?.showModal();
    // Closed while it is still there, it hands the focus back to where it came from.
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
}: VideoPlayerViewProps) => {
  const dialog = useModalDialog();
  const video = useRef<HTMLVideoElement | null>(null);
  const source = useMemo(() => readVideoSource(pc, mc), [pc, mc]);
  const subtitles = useSubtitles(source.subtitles);
  const player = useVideoElement(video, source, { onPlayerEvent, onStateChanged });
  const { play, stop, setFullscreen, send } = player;

  useImperativeHandle(ref, () => ({ play, stop, setFullscreen }), [play, stop, setFullscreen]);

  useEffect(() => {
    send('Player.SETUP_VIEW_COMPLETE');
  }, [send, source]);

  return (
    <dialog
      ref={dialog}
      aria-label={source.title}
      style={frame}
      onCancel={(event) => {
        event.preventDefault();
        setFullscreen(false);
      }}
    >
      <div style={bar}>
        <span style={titleStyle}>{source.title}</span>
        <button
          type="button"
          aria-label="Video schließen"
          style={closeStyle}
          onClick={() => setFullscreen(false)}
        >
          <svg viewBox="0 0 20 20" width="20" height="20" aria-hidden="true">
            <path d="M3 3l14 14M17 3L3 17" stroke="currentColor" strokeWidth="2.4" />
          </svg>
        </button>
      </div>
      <video
        ref={video}
        controls
        playsInline
        autoPlay={source.isAutoplay}
        poster={source.poster}
        title={source.title}
        style={videoStyle}
        {...player.events}
      >
        {subtitles.map((address) => (
          <track key={address} kind="subtitles" srcLang="de" label="Deutsch" src={address} />
        ))}
      </video>
    </dialog>
  );
};
