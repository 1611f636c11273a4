import { type ReactNode } from 'react';
import {
  type AccessibilityRole,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { type A11yActionSet } from '@/components/a11y/utils';
import { type StreamBubbleProps } from '@/teasers/types';

/** The layout's styles for the button on its picture. */
export type TopRightLook = { style?: StyleProp<ViewStyle>; styleIcon?: StyleProp<TextStyle> };

export type IconButtonProps = {
  icon: string;
  /** The button's screen-reader label. */
  label?: string;
  onPress: () => unknown;
};

export type CtaButtonProps = {
  onPress?: () => unknown;
  icon?: string;
  text?: string;
  /** The screen-reader label of a button without a text. */
  label?: string;
  isLoading?: boolean;
  /** Colour of the text, if the button lies on a picture. */
  color?: string;
};

export type TeaserA11yProps = Partial<A11yActionSet> & {
  accessibilityRole?: AccessibilityRole;
  accessibilityLabel?: string;
  accessibilityValue?: { text: string };
};

/**
 * What a provider passes to a layout. Layouts don't know the document and make no decisions; they
 * leave out missing values.
 */
export interface TeaserTemplateProps {
  title?: string;
  subTitle?: string | (() => ReactNode);
  /** Address template of the picture. */
  thumbnail?: string;
  teaserImageLastModified?: number | string;
  handleTeaserPress?: () => unknown;
  handleTeaserLongPress?: () => unknown;
  /** One line at the bottom. A single space keeps it empty. */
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
