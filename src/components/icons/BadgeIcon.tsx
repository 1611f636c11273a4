/*
 * Draws a small round mark over the top right corner of its parent: a container, a ring, the
 * coloured badge and a white dot, one inside the other. The drawing component hands `hideBorder`
 * to the style factory below, which derives the sizes from it and the text factor. Stations differ
 * only in the colour of the ring.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { getTemplate, type TemplateMap } from '@/theme/templates';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';

type BadgeIconProps = { containerStyle?: StyleProp<ViewStyle>; hideBorder?: boolean };

export const BadgeIconTemplate = ({ containerStyle, hideBorder = false }: BadgeIconProps) => {
  // The factory is a constant declared further down; that works because it is first read when a
  // badge is drawn, after the module has loaded.
  const styles = useThemedStyles(getStyles, { hideBorder });
  return (
    <View testID="badge" style={[styles.container, containerStyle]}>
      <View style={styles.ring}>
        <View style={styles.badge}>
          <View style={styles.dot} />
        </View>
      </View>
    </View>
  );
};

const templates: TemplateMap<typeof BadgeIconTemplate> = { base: BadgeIconTemplate };

/** Marks the top right corner of its parent: there is something new. */
export const BadgeIcon = (props: BadgeIconProps) => {
  const Template = getTemplate(templates);
  return <Template {...props} />;
};

const diameters: Partial<Record<number, number>> = { 1: 10, 2: 15 };

const getStyles = createStationStyle(
  ({ theme, textFactor, hideBorder }: StyleFactoryParams & { hideBorder: boolean }) => {
    // Only the factors 1 and 2 have an entry; another one, say 1.5, gets 13. With factor 2 the
    // container moves out by 7.5, half the badge, so without a border the badge's centre lies
    // exactly on the corner. The ring's border of 2 shifts it inwards by 2.
    const diameter = diameters[textFactor] ?? 13;
    const dot = textFactor === 1 ? 2 : 3;
    return {
      default: {
        container: {
          position: 'absolute',
          top: -diameter / 2,
          right: -diameter / 2,
          alignItems: 'center',
          justifyContent: 'center',
          borderRadius: diameter,
        },
        ring: {
          borderRadius: diameter,
          borderWidth: hideBorder ? 0 : 2,
          borderColor: theme.colors.background,
        },
        badge: {
          width: diameter,
          height: diameter,
          borderRadius: diameter / 2,
          alignItems: 'center',
          justifyContent: 'center',
          backgroundColor: theme.colors.badge,
          // With forced colours a browser drops backgrounds, but draws borders.
          borderWidth: 4,
          borderColor: theme.colors.badge,
        },
        dot: { width: dot, height: dot, borderRadius: 1.5, backgroundColor: 'rgb(255, 255, 255)' },
      },
      vivanto: { ring: { borderColor: theme.colors.primaryColorDull } },
      orbela: { ring: { borderColor: theme.colors.white } },
    };
  },
);
