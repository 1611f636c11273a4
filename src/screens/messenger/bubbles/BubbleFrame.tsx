import { type ReactNode } from 'react';
import { type StyleProp, useWindowDimensions, View, type ViewStyle } from 'react-native';
import { markBox } from '@/components/controls/markChosen';
import {
  createStationStyle,
  type StyleFactoryParams,
  useTheme,
  useThemedStyles,
} from '@/theme/theme';
import { getBubbleColors } from './bubbleColors';
import { BubbleTimeStamp } from './BubbleTimeStamp';
import { BubbleTriangle, TAIL_WIDTH } from './BubbleTriangle';
import { type BubbleShape } from './types';

type BubbleFrameProps = {
  shape: BubbleShape;
  /** Recordings, pictures and videos always belong to the listener. */
  isUserMessage?: boolean;
  /** Only the newest of several bubbles by one person has a tail. */
  hasTail?: boolean;
  /** True if the message above is by somebody else. */
  isFirstOfRun?: boolean;
  /** Name and time; undefined while the message is being sent. */
  stamp?: string;
  /** True for a text that the service hasn't received yet. */
  isOnItsWay?: boolean;
  /** Shown before the bubble: the sign for a failed message. */
  sign?: ReactNode;
  /** Replaces the usual colour. */
  ground?: string;
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
};

/** The share of the page's width that a bubble may take. */
const WIDTH_SHARE = 0.8;

/** The width of the conversation. */
export const useContentWidth = (): number =>
  Math.min(useTheme().layout.maxContentWidth, useWindowDimensions().width);

/** The common frame of all bubbles: background, tail, and the line below. */
export const BubbleFrame = (props: BubbleFrameProps) => {
  const { shape, isUserMessage = true, hasTail = true, isFirstOfRun = true } = props;
  const { stamp, isOnItsWay, sign, ground, style, children } = props;
  const maxWidth = Math.round(WIDTH_SHARE * useContentWidth());
  const styles = useThemedStyles(createStyles, { isUserMessage, hasTail, isFirstOfRun, maxWidth });
  return (
    <View style={styles.message}>
      <View style={styles.line}>
        {sign}
        <View
          {...markBox}
          style={[styles.bubble, ground ? { backgroundColor: ground } : null, style]}
        >
          {/* Below the content, because the tail begins inside the bubble. */}
          {hasTail ? (
            <BubbleTriangle ground={ground} isUserMessage={isUserMessage} shape={shape} />
          ) : null}
          {children}
        </View>
      </View>
      {stamp ? (
        <BubbleTimeStamp isOnItsWay={isOnItsWay} isUserMessage={isUserMessage}>
          {stamp}
        </BubbleTimeStamp>
      ) : null}
    </View>
  );
};

type Params = StyleFactoryParams & {
  isUserMessage: boolean;
  hasTail: boolean;
  isFirstOfRun: boolean;
  maxWidth: number;
};

const RADIUS = 16;

const createStyles = createStationStyle((params: Params) => {
  const { theme, isUserMessage, hasTail, isFirstOfRun, maxWidth } = params;
  const { padding } = theme;
  return {
    default: {
      message: {
        alignItems: isUserMessage ? 'flex-end' : 'flex-start',
        maxWidth: maxWidth + TAIL_WIDTH,
        // With large text on a narrow page, the sender's picture needs some of this width.
        flexShrink: 1,
        marginTop: isFirstOfRun ? 15 : 0,
        // Room for the tail, beside the sender's picture.
        [isUserMessage ? 'paddingRight' : 'paddingLeft']: TAIL_WIDTH,
      },
      line: { flexDirection: 'row', alignItems: 'center', gap: padding.small, maxWidth: '100%' },
      bubble: {
        flexShrink: 1,
        paddingVertical: padding.stream,
        paddingHorizontal: padding.main,
        borderRadius: RADIUS,
        // The corner at the tail is square, so that the tail continues it.
        [isUserMessage ? 'borderBottomRightRadius' : 'borderBottomLeftRadius']: hasTail
          ? 0
          : RADIUS,
        backgroundColor: getBubbleColors(theme, isUserMessage).ground,
      },
    },
    vivanto: {
      message: { marginTop: isFirstOfRun ? 15 : 1 },
      bubble: { borderRadius: 0, borderBottomRightRadius: 0, borderBottomLeftRadius: 0 },
    },
  };
});
