import { memo, useMemo } from 'react';
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { parseRichText } from './parse';
import { RichText } from './RichText';
import { linkAddresses } from './runs';
import { type PressTimeLink } from './TimeLink';

type HTMLRendererProps = {
  /** Text with markup, from the station's services or the configuration. */
  value: string;
  textStyle?: StyleProp<TextStyle>;
  /** If given, times in `time` elements can be pressed. */
  onPressTimeLink?: PressTimeLink;
};

/** A short text with markup. */
export const HTMLRenderer = memo(({ value, textStyle, onPressTimeLink }: HTMLRendererProps) => (
  <RichText
    runs={useMemo(() => linkAddresses(parseRichText(value)), [value])}
    style={textStyle}
    timeStyle={styles.time}
    onPressTimeLink={onPressTimeLink}
  />
));
HTMLRenderer.displayName = 'HTMLRenderer';

const styles = StyleSheet.create({ time: { textDecorationLine: 'underline' } });
