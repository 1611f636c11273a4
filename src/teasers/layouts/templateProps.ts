import { type ReactNode } from 'react';
import {
  type AccessibilityRole,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { type A11yActionSet } from '@/components/a11y/utils';
import { type StreamBubbleProps } from '@/teasers/types';

/** How a layout would like the button over its picture to look. */
export type TopRightLook = { style?: StyleProp<ViewStyle>; styleIcon?: StyleProp<TextStyle> };

export type IconButtonProps = {
  icon: string;
  /** What the button does, for whoever doesn't see its icon. */
  label?: string;
  onPress: () => unknown;
};

export type CtaButtonProps = {
  onPress?: () => unknown;
  icon?: string;
  text?: string;
  /** What the button does, for a screen reader, where there is no text. */
  label?: string;
  isLoading?: boolean;
  /** Of the text, where the layout puts the button on a picture. */
  color?: string;
};

export type TeaserA11yProps = Partial<A11yActionSet> & {
  accessibilityRole?: AccessibilityRole;
  accessibilityLabel?: string;
  accessibilityValue?: { text: string };
};

/**
 * What a provider makes of one document, for a layout to draw. Layouts know no documents and
 * decide nothing; they leave out what is missing.
 */
export interface TeaserTemplateProps {
  title?: string;
  subTitle?: string | (() => ReactNode);
  /** Address template of the picture. */
  thumbnail?: string;
  teaserImageLastModified?: number | string;
  handleTeaserPress?: () => unknown;
  handleTeaserLongPress?: () => unknown;
  /** One line at the bottom. A single space only keeps its place. */
  dateTimeDuration?: string;
  isLive?: boolean;
  a11yTeaserPress?: TeaserA11yProps;
  buttonTopRightComponent?: (look: TopRightLook | IconButtonProps) => ReactNode;
  buttonTopRightProps?: IconButtonProps;
  buttonBottomRightComponent?: (props: CtaButtonProps) => ReactNode;
  buttonBottomRightProps?: CtaButtonProps;
  isSingleTeaser?: boolean;
  index?: number;
  /** Id of the track whose playing state a bubble shows. */
  uuid?: string;
  bubbleProps?: StreamBubbleProps;
}
