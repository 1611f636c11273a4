/*
 * Draws a text with a time stamp in the theme's foreground colour. It becomes pressable only with
 * a handler and a readable stamp; the handler then gets the seconds along with the text as drawn.
 */
import { type ComponentType } from 'react';
import { type StyleProp, type TextProps, type TextStyle } from 'react-native';
import { TextLink } from '@/components/controls/Link';
import { CustomText } from '@/components/text/CustomText';
import { useTheme } from '@/theme/theme';
import { getSeconds } from './timeStamps';

export type PressTimeLink = (seconds: number, text: string) => void;

type TimeLinkProps = {
  /** A text with a stamp in it: "(12:34)" */
  time: string;
  onPress?: PressTimeLink;
  style?: StyleProp<TextStyle>;
  TextComponent?: ComponentType<TextProps>;
};

/** A link to a position in an audio. */
export const TimeLink = ({
  time,
  onPress,
  style,
  TextComponent = CustomText.Plain,
}: TimeLinkProps) => {
  const { foreground } = useTheme().colors;
  const seconds = getSeconds(time);
  const text = <TextComponent style={[{ color: foreground }, style]}>{time}</TextComponent>;
  // Compares with undefined, because 0 seconds is a position too and has to stay a link.
  if (seconds === undefined || !onPress) return text;
  return <TextLink onPress={() => onPress(seconds, time)}>{text}</TextLink>;
};
