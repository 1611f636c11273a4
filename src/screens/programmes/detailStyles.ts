import { createStationStyle } from '@/theme/theme';

/** For the pages of audios and videos. */
export const detailStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  const titleSize = calcFS(fonts.sizes.xlarge);
  const textSize = calcFS(fonts.sizes.baseplus);
  const buttonHeight = 2 * padding.stream + Math.round(1.25 * calcFS(fonts.sizes.base));
  return {
    default: {
      titleRow: { flexDirection: 'row', alignItems: 'center', gap: padding.main },
      // Without the minimum, a browser lets a long word push the play button off the page.
      titleBox: { flex: 1, minWidth: 0 },
      title: { fontSize: titleSize, lineHeight: 1.25 * titleSize, color: colors.mainText },
      videoTitle: {},
      buttons: { flexDirection: 'row', gap: padding.small },
      mainButtons: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: padding.small },
      // Level with the first button; on most phones the second one stands below it.
      menu: { height: buttonHeight, justifyContent: 'center' },
      texts: { gap: padding.main, paddingTop: padding.small },
      text: { fontSize: textSize, lineHeight: 1.375 * textSize, color: colors.mainText },
    },
    vivanto: { videoTitle: { fontFamily: fonts.families.extraBold, textTransform: 'uppercase' } },
  };
});
