/*
 * Fills the parent with the station's page colour and mounts the status bar control along with it,
 * so the bar's style is set for as long as the background is there. Styles from the caller come
 * last and win over the computed ones.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { getTemplate, type TemplateMap } from '@/theme/templates';
import { createStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { CustomStatusBar } from './CustomStatusBar';
import { insets } from './layout';

type BackgroundProps = { withInset?: boolean; customStyles?: StyleProp<ViewStyle> };

export const BackgroundTemplate = ({ withInset = false, customStyles }: BackgroundProps) => {
  const styles = useThemedStyles(getStyles, { top: withInset ? insets.top : null });
  return (
    <View style={[styles.background, customStyles]}>
      <CustomStatusBar />
    </View>
  );
};

const templates: TemplateMap<typeof BackgroundTemplate> = { base: BackgroundTemplate };

/** The station's background behind a screen; `withInset` leaves room for the header. */
export const Background = (props: BackgroundProps) => {
  const Template = getTemplate(templates);
  return <Template {...props} />;
};

/**
 * The check is for null because an inset of 0 still has to leave room for the header: a header of
 * 56 gives a top of 56 with inset 0, and 80 with inset 24.
 */
const getStyles = createStyle(({ theme, top }: StyleFactoryParams & { top: number | null }) => ({
  background: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    top: top === null ? 0 : theme.layout.headerHeight + top,
    backgroundColor: theme.colors.appBackground,
  },
}));
