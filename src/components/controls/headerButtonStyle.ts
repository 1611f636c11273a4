/*
 * Builds the header button's styles in one place, so that the button's placeholder, which uses the
 * same factory, takes up the same space.
 */
import { type StyleFactoryParams } from '@/theme/theme';

/** A round icon button in the home page's header that opens another page. */
export const createHeaderButtonStyle = ({ theme: { colors } }: StyleFactoryParams) => {
  // Replaces only the background; the circle's measurements still come from `default`.
  const filled = { backgroundColor: colors.headerButtonBackground };
  return {
    default: {
      button: {
        width: 38,
        height: 38,
        borderRadius: 19,
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: colors.background,
      },
      icon: { color: colors.foreground, fontSize: 28 },
      badge: { top: 0, right: 0 },
    },
    vivanto: { button: filled, icon: { color: colors.brightWhite } },
    orbela: { button: filled },
  } as const;
};
