/** For keys and screen readers: the buttons themselves show signs only. */
export const controlTexts = {
  mute: 'Ton ausschalten',
  unmute: 'Ton einschalten',
};
