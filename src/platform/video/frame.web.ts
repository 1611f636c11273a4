/**
 * The dark frame around a video. In a low window, such as a phone in landscape, the bar would take
 * space from the video, so its buttons are beside the video and the title is hidden.
 */
export const frameCss = `
.device-video { position: fixed; inset: 0; box-sizing: border-box; width: 100%; max-width: none;
  height: 100%; max-height: none; margin: 0; border: 0; background: #000;
  padding: env(safe-area-inset-top) 0 env(safe-area-inset-bottom);
  color: #fff; font: 600 16px/1.3 system-ui, sans-serif; }
.device-video[open] { display: flex; flex-direction: column; }
.device-video header { display: flex; align-items: center; gap: 8px; padding: 8px 8px 8px 16px; }
.device-video header span { flex: 1; display: -webkit-box; overflow: hidden;
  -webkit-box-orient: vertical; -webkit-line-clamp: 2; }
.device-video header button { width: 44px; height: 44px; padding: 11px; border: 0; border-radius: 22px;
  color: inherit; background: rgba(255, 255, 255, 0.14); cursor: pointer; }
.device-video header button[aria-pressed="true"] { color: #000; background: #fff; }
.device-video header button:focus-visible { outline: 3px solid #fff; outline-offset: 2px; }
.device-video header svg { display: block; fill: none; stroke: currentColor; stroke-width: 2.2;
  stroke-linecap: round; stroke-linejoin: round; }
.device-video video { flex: 1; width: 100%; min-height: 0; background: #000; }
@media (max-height: 480px) and (orientation: landscape) {
  .device-video header { position: absolute; z-index: 1; flex-direction: column-reverse;
    top: env(safe-area-inset-top); right: env(safe-area-inset-right); padding: 12px; gap: 12px; }
  .device-video header span { display: none; }
}
`;
