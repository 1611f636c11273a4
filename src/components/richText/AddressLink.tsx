import { type ComponentType } from 'react';
import { type StyleProp, StyleSheet, type TextProps, type TextStyle } from 'react-native';
import { useScreenReader } from '@/components/a11y/screenReader';
import { TextLink } from '@/components/controls/Link';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { getLinkText } from '@/components/links/linkText';
import { openAddress } from './openLinks';

/** The icon must not stand alone on the next line. */
const NO_BREAK = '\u00A0';

/** A phone number can only be read at a glance on one line. */
const keepNumber = (text: string): string =>
  /^[\d +()/–-]+$/.test(text) ? text.replaceAll(' ', NO_BREAK) : text;

type AddressLinkProps = {
  children: string;
  address: string;
  TextComponent: ComponentType<TextProps>;
  style?: StyleProp<TextStyle>;
  /** Said by a screen reader: where this leads. */
  hint?: string;
};

/** Leads out of the app: to a web page, a new e-mail or a call. */
export const AddressLink = (props: AddressLinkProps) => {
  const { children, address, TextComponent, style, hint } = props;
  const isScreenReaderOn = useScreenReader();
  const { color } = StyleSheet.flatten(style) ?? {};
  return (
    <TextLink
      accessibilityHint={isScreenReaderOn ? hint : undefined}
      onPress={() => openAddress(address)}
    >
      <TextComponent style={[styles.link, style]}>
        {keepNumber(getLinkText(children))}
      </TextComponent>
      {NO_BREAK}
      <IconFont name={ICON_FONT.LINK} style={[styles.icon, color ? { color } : null]} />
    </TextLink>
  );
};

const styles = StyleSheet.create({
  link: { textDecorationLine: 'underline' },
  icon: { fontSize: 14 },
});
