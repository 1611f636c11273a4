import { createStationStyle } from '@/theme/theme';

/** The box around a field's value; its border shows the field's state. */
export const createFieldBox = createStationStyle(({ theme, calcFS }) => {
  const { border, colors, fonts, padding } = theme;
  const fontSize = calcFS(fonts.sizes.baseplus);
  return {
    default: {
      box: {
        minHeight: 48,
        paddingVertical: padding.stream,
        paddingHorizontal: padding.main,
        borderWidth: 1,
        borderColor: colors.greyLight,
        borderRadius: border.actionCard,
        backgroundColor: colors.buttonBackground,
      },
      focused: { borderColor: colors.foreground },
      // The thicker border replaces some padding, so that the text doesn't move.
      wrong: {
        paddingVertical: padding.stream - 2,
        paddingHorizontal: padding.main - 2,
        borderWidth: 3,
        borderColor: colors.error,
      },
      value: {
        color: colors.mainText,
        fontFamily: fonts.families.plain,
        fontSize,
        lineHeight: 1.25 * fontSize,
      },
      error: { color: colors.error, fontSize: calcFS(fonts.sizes.base) },
    },
    vivanto: { box: { borderColor: colors.transparent, borderRadius: 0 } },
  };
});
