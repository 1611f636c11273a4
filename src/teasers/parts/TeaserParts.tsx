import { Platform, type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { CustomText } from '@/components/text/CustomText';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { useDotBtnSize, usePlayMargins } from './buttonSizes';
import { passive } from './TeaserCard';
import { TeaserCtaButton } from './TeaserCtaButton';
import {
  type CtaButtonProps,
  type IconButtonProps,
  type TeaserTemplateProps,
  type TopRightLook,
} from '@/teasers/layouts/templateProps';

/** "LIVE" in a frame. */
export const TeaserLiveIndicator = ({ color }: { color: string }) => {
  const styles = useThemedStyles(getStyles);
  return (
    <View style={[styles.live, passive, { borderColor: color }]}>
      <CustomText.Plain numberOfLines={1} style={[styles.liveText, { color }]}>
        LIVE
      </CustomText.Plain>
    </View>
  );
};

/** The look of a round button over a picture. */
export const useImageButtonLook = (): TopRightLook => {
  const size = useDotBtnSize();
  const { imageButton, imageButtonIcon } = useThemedStyles(getStyles);
  const round = { width: size, height: size, borderRadius: size / 2 };
  return { style: [imageButton, round], styleIcon: imageButtonIcon };
};

const IconButton = ({ icon, label, onPress, look }: IconButtonProps & { look: TopRightLook }) => (
  <CustomTouchableOpacity
    accessibilityLabel={label}
    accessibilityRole="button"
    hitSlop={8}
    onPress={onPress}
    style={look.style}
  >
    <IconFont name={icon} style={look.styleIcon} />
  </CustomTouchableOpacity>
);

type TopRightProps = Pick<
  TeaserTemplateProps,
  'buttonTopRightComponent' | 'buttonTopRightProps'
> & { look?: TopRightLook };

/** The button at the top right: the caller's own, or a plain icon. */
export const TopRightSlot = ({
  buttonTopRightComponent,
  buttonTopRightProps,
  look = {},
}: TopRightProps) => {
  if (buttonTopRightComponent) return buttonTopRightComponent(buttonTopRightProps ?? look);
  return buttonTopRightProps ? <IconButton {...buttonTopRightProps} look={look} /> : null;
};

type BottomRightProps = Pick<
  TeaserTemplateProps,
  'buttonBottomRightComponent' | 'buttonBottomRightProps'
> &
  Pick<CtaButtonProps, 'color'>;

type CallToActionProps = NonNullable<TeaserTemplateProps['buttonBottomRightProps']> &
  Pick<CtaButtonProps, 'color'>;

const CallToAction = (props: CallToActionProps) => {
  const size = useDotBtnSize();
  return (
    <TeaserCtaButton
      accessibilityLabel={props.label}
      color={props.color}
      ctaButtonText={props.text}
      iconName={props.icon}
      isLoading={props.isLoading ?? false}
      onPressCtaButton={props.onPress}
      size={size}
      style={usePlayMargins(size)}
      textBeforeButton
    />
  );
};

/** The buttons at the bottom right: the caller's own, or a call to action. */
export const BottomRightSlot = ({
  buttonBottomRightComponent,
  buttonBottomRightProps,
  color,
}: BottomRightProps) => {
  if (buttonBottomRightComponent) {
    return buttonBottomRightComponent({ ...(color ? { color } : null), ...buttonBottomRightProps });
  }
  return buttonBottomRightProps ? <CallToAction {...buttonBottomRightProps} color={color} /> : null;
};

/**
 * The dots of capital umlauts stick out of their line. Those of the first line must stay, those of
 * lines that don't fit must not show below the last one. Only text in capitals leaves room to cut
 * them off at the bottom; elsewhere a "g" would be cut as well.
 */
const clipLines = (bottom = '0px'): object => ({
  overflowClipMargin: '0.2em',
  clipPath: `inset(-0.2em 0 ${bottom})`,
});

/** German words can be longer than a card is wide. Short ones go to the next line as a whole. */
export const hyphenated = Platform.select<object>({
  web: { hyphens: 'auto', hyphenateLimitChars: '8', ...clipLines() },
  default: {},
});

/**
 * Phones cut off what sticks out of a text's box. In lines lower than the font's own, that would be
 * the dots of capital umlauts, so the box begins higher than the text.
 */
export const umlautRoom = Platform.select<TextStyle>({
  web: {},
  default: { marginTop: -4, paddingTop: 4 },
});

export const capitals = Platform.select<TextStyle>({
  web: { textTransform: 'uppercase', ...clipLines('0.1em') },
  default: { textTransform: 'uppercase' },
});

type TitleProps = { title?: string; numberOfLines: number; style: StyleProp<TextStyle> };

/** Hidden from screen readers, because the card's label contains it. */
export const Title = ({ title, numberOfLines, style }: TitleProps) => (
  <CustomText.Bold
    {...setNotAccessible()}
    android_hyphenationFrequency="normal"
    numberOfLines={numberOfLines}
    style={style}
  >
    {title}
  </CustomText.Bold>
);

type SubTitleProps = {
  subTitle: TeaserTemplateProps['subTitle'];
  numberOfLines?: number;
  style?: StyleProp<TextStyle>;
};

export const SubTitle = ({ subTitle, numberOfLines, style }: SubTitleProps) => {
  if (typeof subTitle === 'function') return subTitle();
  return subTitle ? (
    <CustomText.Plain numberOfLines={numberOfLines} style={style}>
      {subTitle}
    </CustomText.Plain>
  ) : null;
};

type MetaProps = Pick<TeaserTemplateProps, 'isLive' | 'dateTimeDuration'> & {
  liveStyle?: StyleProp<ViewStyle>;
  /** Replaces the theme's colour if the line lies on a picture. */
  color?: string;
};

/** The left end of the bottom line: "LIVE", or date and duration. */
export const TeaserMeta = ({ isLive, dateTimeDuration, liveStyle, color }: MetaProps) => {
  const styles = useThemedStyles(getStyles);
  if (isLive) {
    return (
      <View style={liveStyle}>
        <TeaserLiveIndicator color={color ?? styles.liveColor.color} />
      </View>
    );
  }
  // A single space stands for no date. Drawn, it would move what comes after it.
  return dateTimeDuration?.trim() ? (
    // Beside the size of a download, a single line could lose its last digits.
    <CustomText.Plain numberOfLines={2} style={[styles.meta, color ? { color } : null]}>
      {dateTimeDuration}
    </CustomText.Plain>
  ) : null;
};

const getStyles = createStationStyle(({ theme, calcFS, textFactor }) => {
  const { colors, fonts, layout } = theme;
  const isLarge = textFactor > 1;
  return {
    default: {
      live: {
        width: isLarge ? 50 : 42,
        height: isLarge ? 30 : 24,
        alignItems: 'center',
        justifyContent: 'center',
        borderWidth: 1,
        borderRadius: layout.teaserLiveIndicatorBorderRadius,
      },
      liveText: { fontSize: isLarge ? 12 : 10, letterSpacing: 0.5 },
      liveColor: { color: colors.liveIndicator },
      meta: {
        // If space is short, the text beside it shrinks instead.
        flexShrink: 0,
        color: colors.subText,
        fontSize: calcFS(fonts.sizes.small),
        fontVariant: ['tabular-nums'],
      },
      imageButton: {
        alignItems: 'center',
        justifyContent: 'center',
        backgroundColor: colors.stageHighlightButton,
      },
      imageButtonIcon: { color: colors.dotMenuImage },
    },
  };
});
