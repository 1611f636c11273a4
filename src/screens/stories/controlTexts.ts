/** For keyboards and screen readers: the buttons themselves only show icons. */
export const controlTexts = {
  mute: 'Ton ausschalten',
  unmute: 'Ton einschalten',
};
