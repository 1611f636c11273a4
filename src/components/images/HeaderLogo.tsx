import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { getTemplate, type TemplateMap } from '@/theme/templates';
import { useTheme } from '@/theme/theme';
import { setNotAccessible } from '@/components/a11y/utils';
import { Logo } from './Logo';

/** Space for three buttons and the header's edges. */
const BUTTONS = 156;

/** In a very narrow window, as on a phone with a zoomed page, the buttons come first. */
export const useMaxLogoWidth = (): number => useWindowDimensions().width - BUTTONS;

export const HeaderLogoTemplate = () => {
  const maxWidth = useMaxLogoWidth();
  return (
    <View {...setNotAccessible()} style={styles.box}>
      <Logo style={{ maxWidth }} />
    </View>
  );
};

const templates: TemplateMap<typeof HeaderLogoTemplate> = { base: HeaderLogoTemplate };

/** The logo on the left of headers; screen readers read the title beside it instead. */
export const HeaderLogo = () => {
  const Template = getTemplate(templates, useTheme().id);
  return <Template />;
};

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
