/**
 * Styles of the simulated system dialogs. The app can set the `--dialog-…` variables on the root
 * element to match its theme.
 */
const css = `
.device-panel {
  --background: var(--dialog-background, #ffffff);
  --text: var(--dialog-text, #16181d);
  --muted: var(--dialog-muted, #5b6270);
  --accent: var(--dialog-accent, #0a5ad6);
  --danger: var(--dialog-danger, #c2261d);
  --line: var(--dialog-line, rgba(128, 134, 148, 0.28));
  box-sizing: border-box; width: min(340px, calc(100vw - 48px)); max-height: calc(100% - 48px);
  margin: auto; padding: 24px 0 0; border: 0; border-radius: 20px; overflow: auto;
  flex-direction: column; color: var(--text); background: var(--background);
  font: 400 var(--dialog-size, 16px)/1.45
    var(--dialog-font, system-ui, -apple-system, "Segoe UI", Roboto, sans-serif);
  box-shadow: 0 24px 64px rgba(0, 0, 0, 0.36);
}
.device-panel[open] { display: flex; animation: device-panel-in 160ms ease-out; }
.device-panel::backdrop { background: rgba(8, 10, 16, 0.54); }
.device-panel:focus { outline: none; }
.device-panel h2 { margin: 0 24px 8px; font-size: 1.125em; line-height: 1.3; font-weight: 650;
  text-align: center; overflow-wrap: anywhere; }
.device-panel p { margin: 0 24px 12px; color: var(--muted); text-align: center;
  white-space: pre-line; overflow-wrap: anywhere; }
.device-panel input { box-sizing: border-box; width: calc(100% - 48px); margin: 4px 24px 16px;
  padding: 11px 14px; border: 1px solid var(--line); border-radius: 12px; font: inherit;
  color: inherit; background: transparent; }
.device-panel .buttons { position: sticky; bottom: 0; display: flex; flex-wrap: wrap;
  flex-shrink: 0; margin-top: 8px; background: var(--background); }
.device-panel .buttons.stacked { flex-direction: column; }
@media (max-height: 300px) { .device-panel .buttons.stacked { position: static; } }
.device-panel button { flex: 1 1 0; min-height: 50px; padding: 12px 14px; border: 0; font: inherit;
  font-weight: 600; color: var(--accent); background: transparent; cursor: pointer; }
.device-panel .buttons > button { margin-left: -1px; border: solid var(--line);
  border-width: 1px 0 0 1px; }
.device-panel .buttons.stacked > button { flex: none; }
.device-panel button.cancel { font-weight: 400; }
.device-panel button.destructive { color: var(--danger); }
.device-panel button:hover { background: rgba(128, 134, 148, 0.12); }
.device-panel :is(button, input, a):focus-visible { outline: 3px solid var(--accent);
  outline-offset: -3px; }
.device-panel.browser { width: 100vw; max-width: 100vw; height: 100%; max-height: 100%;
  padding: 0; border-radius: 0; font-size: 16px; }
.device-panel.browser header { display: flex; align-items: center; gap: 8px; min-height: 56px;
  padding: 0 8px 0 16px; border-bottom: 1px solid var(--line); }
.device-panel.browser header span { flex: 1; overflow: hidden; text-overflow: ellipsis;
  white-space: nowrap; color: var(--muted); font-size: 15px; }
.device-panel.browser header a { padding: 10px; color: var(--accent); font-size: 15px;
  text-decoration: none; }
.device-panel.browser header button { flex: 0 0 auto; min-height: 44px; border-radius: 12px; }
@media (max-width: 480px) {
  .device-panel.browser header { flex-wrap: wrap; justify-content: space-between; gap: 0; }
  .device-panel.browser header span { flex-basis: 100%; padding-top: 8px; }
  .device-panel.browser header a { padding-left: 0; }
}
.device-panel.browser iframe { flex: 1; width: 100%; border: 0; background: #fff; }
@keyframes device-panel-in { from { opacity: 0; transform: translateY(8px) scale(0.98); } }
@media (prefers-reduced-motion: reduce) { .device-panel[open] { animation: none; } }
`;

/**
 * Shared by every call in the page. It goes from false to true once and nothing sets it back, so
 * the style element is created once per page load. If other code removed that element from the
 * head, later panels would stay without these rules until a reload.
 */
let added = false;

/**
 * `createPanel` calls this before it builds its dialog, so a page that never creates a panel gets
 * no extra style element, and three panels in a row still share one. Importing the module doesn't
 * touch `document`; only this call does, so it has to run where a document exists.
 */
export const addPanelStyle = (): void => {
  if (!added) {
    added = true;
    const style = document.createElement('style');
    // The text goes in as it is and is parsed as CSS, not as HTML. The `var()` fallbacks are
    // resolved by the browser whenever the variables change, so a theme set on the root element
    // after this moment still reaches the panels, even an open one.
    style.textContent = css;
    // The end of the head comes after the style sheets that are already there, so these rules win
    // over those of equal specificity. A sheet added later wins in turn. A plain `button` rule of
    // the app loses in either order, because `.device-panel button` is more specific.
    document.head.append(style);
  }
};
