import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { type TemplateMap, useTemplate } from '@/theme/templates';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { getBubbleColors } from './bubbleColors';
import { type BubbleShape } from './types';

type TriangleProps = {
  isUserMessage: boolean;
  shape: BubbleShape;
  /** The bubble's colour, if it isn't the usual one. */
  ground?: string;
};

/** How far the tail extends beyond its bubble. */
export const TAIL_WIDTH = 14;

/** With forced colours a bubble has a frame, and the page's own style hides its tail. */
const markTail: object = { dataSet: { tail: '' } };

const BubbleTriangleTemplate = ({ isUserMessage, ground }: TriangleProps) => {
  const styles = useThemedStyles(createStyles, { isUserMessage, ground });
  return (
    <View
      {...setNotAccessible()}
      {...markTail}
      pointerEvents="none"
      style={[styles.place, styles.glyphPlace]}
    >
      <IconFont
        name={isUserMessage ? ICON_FONT.CHATBUBBLE_RIGHT : ICON_FONT.CHATBUBBLE_LEFT}
        style={styles.glyph}
      />
    </View>
  );
};

const BubbleTriangleVivantoTemplate = ({ isUserMessage, ground }: TriangleProps) => {
  const styles = useThemedStyles(createStyles, { isUserMessage, ground });
  return (
    <View
      {...setNotAccessible()}
      {...markTail}
      pointerEvents="none"
      style={[styles.place, styles.trianglePlace]}
    />
  );
};

const templates: TemplateMap<typeof BubbleTriangleTemplate> = {
  base: BubbleTriangleTemplate,
  vivanto: BubbleTriangleVivantoTemplate,
};

/** The tail of a bubble, which is its parent. */
export const BubbleTriangle = (props: Partial<TriangleProps>) => {
  const { isUserMessage = true, shape = 'text', ground } = props;
  const Template = useTemplate(templates);
  return <Template ground={ground} isUserMessage={isUserMessage} shape={shape} />;
};

type Params = StyleFactoryParams & { isUserMessage: boolean; ground?: string };

const createStyles = createStationStyle((params: Params) => {
  const { theme, isUserMessage } = params;
  const { ground = getBubbleColors(theme, isUserMessage).ground } = params;
  return {
    default: {
      place: { position: 'absolute', bottom: 0 },
      glyphPlace: {
        width: 22,
        height: 25,
        justifyContent: 'flex-end',
        [isUserMessage ? 'right' : 'left']: -TAIL_WIDTH,
      },
      glyph: { color: ground, fontSize: 22, lineHeight: 22 },
      // An empty box, whose borders meet in a diagonal and so form the tail.
      trianglePlace: {
        width: 0,
        height: 0,
        borderTopWidth: 13,
        borderTopColor: 'transparent',
        [isUserMessage ? 'right' : 'left']: -11,
        [isUserMessage ? 'borderLeftWidth' : 'borderRightWidth']: 11,
        [isUserMessage ? 'borderLeftColor' : 'borderRightColor']: ground,
      },
    },
  };
});
