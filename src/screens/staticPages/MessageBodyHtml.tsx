/*
 * Shows a paragraph of HTML in a web view whose size depends on what is embedded. A marker in the
 * HTML picks the variant; two variants get a height from the page's width, the default one follows
 * the height that the web view reports.
 */
import { voidify } from '@radio/toolkit';
import { useState } from 'react';
import { Platform, View, type ViewStyle } from 'react-native';
import { handlePressLink } from '@/components/links/links';
import { useDimensions } from '@/components/layout/layout';
import { WebView } from '@/platform/webView';
import { useTheme } from '@/theme/theme';

type Variant = 'wahlmonitor' | 'wahlkreiskarte' | 'default';

/**
 * The height before the content has been measured, and the least one afterwards: a report of 40
 * still gives 100.
 */
const LEAST_HEIGHT = 100;

/** The election monitor has wide margins of its own, which are moved out of the page. */
const MONITOR_MARGIN = Platform.OS === 'ios' ? -80 : -40;

/**
 * The first match wins, so HTML with both markers counts as the monitor.
 */
const getVariant = (html: string): Variant => {
  if (html.includes('monitor_embed')) return 'wahlmonitor';
  return html.includes('karte_embed') ? 'wahlkreiskarte' : 'default';
};

/** Embedded content from another site. */
export const MessageBodyHtml = ({ paragraphValue }: { paragraphValue: string }) => {
  // Reports are stored for each variant, but only the default one reads them.
  const [contentHeight, setContentHeight] = useState(LEAST_HEIGHT);
  const { detailWidth } = useDimensions();
  const { detailPageMaxWidth } = useTheme().layout;
  const width = Math.min(detailWidth, detailPageMaxWidth);
  const variant = getVariant(paragraphValue);
  // With a width of 320 the monitor is 320 * 9 / 16 = 180 high and the default box 300 wide; with
  // 330 the map is 330 * 9 / 11 = 270 high.
  const looks: Record<Variant, { height: number; style?: ViewStyle }> = {
    wahlmonitor: { height: (width * 9) / 16, style: { marginHorizontal: MONITOR_MARGIN } },
    wahlkreiskarte: { height: (width * 9) / 11 },
    default: { height: Math.max(LEAST_HEIGHT, contentHeight), style: { width: width - 20 } },
  };
  const { height, style } = looks[variant];
  return (
    <View style={style}>
      <WebView
        html={paragraphValue}
        title="Eingebetteter Inhalt"
        height={height}
        isScrollable={variant === 'default'}
        onContentHeight={setContentHeight}
        onLink={voidify(handlePressLink)}
      />
    </View>
  );
};
