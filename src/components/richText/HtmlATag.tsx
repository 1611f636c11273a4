/*
 * Turns a document's uuid into a pressable link, or into plain text when there is nothing to open.
 * The query supplies the document, the check on it decides between text and link, and a press
 * hands the same document to the opener.
 */
import { type ComponentType, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextProps, type TextStyle } from 'react-native';
import { useDocumentByUUIDQuery } from '@/api/documents';
import { CDSMediaTypeEnum } from '@/api/model';
import { useScreenReader } from '@/components/a11y/screenReader';
import { TextLink } from '@/components/controls/Link';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { leadsSomewhere, useOpenDocument } from './openLinks';

type HtmlATagProps = {
  children: string;
  /** The linked document's uuid. */
  rel: string;
  TextComponent: ComponentType<TextProps>;
  style?: StyleProp<TextStyle>;
  accessibilityProps?: { externerLinkLabel?: string };
  /** Shown instead of a link whose document no longer exists; by default the link's text. */
  fallback?: ReactNode;
};

/** A link to another document of the station. */
export const HtmlATag = (props: HtmlATagProps) => {
  const { children, rel, TextComponent, style, accessibilityProps } = props;
  const { data: document } = useDocumentByUUIDQuery(rel);
  const open = useOpenDocument();
  const isScreenReaderOn = useScreenReader();
  const styles = useThemedStyles(createStyles);
  // Also true while the document is loading, so text may turn into a link later. The hooks stand
  // above this return to run in each render.
  if (!document || !leadsSomewhere(document)) {
    // A fallback of `null` counts as not given, so the words of the sentence stay.
    return props.fallback ?? <TextComponent style={style}>{children}</TextComponent>;
  }
  // The icon takes the colour of the text around it; without a style there is nothing to flatten,
  // hence the empty object.
  const { color } = StyleSheet.flatten(style) ?? {};
  const isExternal = document.mediaType === CDSMediaTypeEnum.Link;
  // Documents that open inside the app get no hint.
  const hint = isExternal && isScreenReaderOn ? accessibilityProps?.externerLinkLabel : undefined;
  return (
    <TextLink accessibilityHint={hint} onPress={() => open(document)}>
      <TextComponent style={[styles.link, style]}>{children}</TextComponent>
      {isExternal ? (
        <IconFont name={ICON_FONT.LINK} style={[styles.icon, color ? { color } : null]} />
      ) : null}
    </TextLink>
  );
};

const createStyles = createStationStyle(({ calcFS }) => ({
  default: {
    link: { textDecorationLine: 'underline' },
    icon: { fontSize: calcFS(14), marginLeft: 4 },
  },
}));
