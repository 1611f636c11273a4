import { StyleSheet, View } from 'react-native';
import { getTemplate, type TemplateMap } from '@/theme/templates';
import { useTheme } from '@/theme/theme';
import { setNotAccessible } from '@/components/a11y/utils';
import { Logo } from './Logo';

export const HeaderLogoTemplate = () => (
  <View {...setNotAccessible()} style={styles.box}>
    <Logo />
  </View>
);

const templates: TemplateMap<typeof HeaderLogoTemplate> = { base: HeaderLogoTemplate };

/** The logo on the left of headers; screen readers read the title beside it instead. */
export const HeaderLogo = () => {
  const Template = getTemplate(templates, useTheme().id);
  return <Template />;
};

const styles = StyleSheet.create({ box: { alignItems: 'center', justifyContent: 'center' } });
