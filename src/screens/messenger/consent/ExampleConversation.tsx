/*
 * Shows two sample bubbles, one from the station and one from the listener, with texts from the
 * store. ExampleConversation picks a template for the station, and the template decides which row
 * comes first. Both rows go through ExampleRow, which sets a picture beside a BubbleFrame and
 * colours the bubble by getExampleColors. The picture is the row's child, so the station passes
 * its logo and the listener an icon.
 */
import { type ReactNode } from 'react';
import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { LogoTemplate } from '@/components/images/Logo';
import { CustomText } from '@/components/text/CustomText';
import { markLongWords } from '@/components/text/markLongWords';
import { keepNumbers } from '@/components/text/keepNumbers';
import { selectMessengerScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { type TemplateMap, useTemplate } from '@/theme/templates';
import { createStationStyle, useTheme, useThemedStyles } from '@/theme/theme';
import { type Theme, type ThemeId } from '@/theme/types';
import { type BubbleColors, getBubbleColors } from '../bubbles/bubbleColors';
import { BubbleFrame } from '../bubbles/BubbleFrame';

type TemplateProps = { stationText: string; userText: string };
type RowProps = { text: string; isUser?: boolean; children: ReactNode };

/** The colours of the messenger's bubbles, except where a station's example has its own. */
const getExampleColors = (theme: Theme, isUser: boolean): BubbleColors => {
  const { backgroundInvert, black, buttonBackground, foreground, text } = theme.colors;
  // An entry may name a single colour. On qrx4 the listener's bubble replaces the ink and keeps
  // the messenger's ground, while the station's bubble replaces the ground and keeps the ink.
  const own: Partial<Record<ThemeId, Partial<BubbleColors>>> = isUser
    ? {
        vivanto: { ground: buttonBackground, ink: foreground },
        qrx4: { ink: text },
        orbela: { ground: backgroundInvert, ink: black },
      }
    : { qrx3: { ground: backgroundInvert }, qrx4: { ground: backgroundInvert } };
  // The station's colours come last so that they win. A theme without an entry gives undefined,
  // and spreading that adds nothing.
  return { ...getBubbleColors(theme, isUser), ...own[theme.id] };
};

/** The sender's picture, and a bubble like those in the messenger. */
const ExampleRow = ({ text, isUser = false, children }: RowProps) => {
  const { ground, ink } = getExampleColors(useTheme(), isUser);
  // createStyles is a const from further down, which works because it is read when a row renders,
  // after the module has loaded.
  const styles = useThemedStyles(createStyles);
  return (
    <View style={[styles.row, isUser ? styles.userRow : null]}>
      <View {...setNotAccessible()} style={styles.avatar}>
        {children}
      </View>
      <View style={styles.bubble}>
        <BubbleFrame
          ground={ground}
          isFirstOfRun={false}
          isUserMessage={isUser}
          shape="text"
          style={styles.box}
        >
          <CustomText
            {...markLongWords}
            android_hyphenationFrequency="normal"
            style={[styles.text, { color: ink }]}
          >
            {keepNumbers(text)}
          </CustomText>
        </BubbleFrame>
      </View>
    </View>
  );
};

const StationRow = ({ text }: { text: string }) => {
  // The avatar of vivanto is white in the styles below, unlike the default buttonBackground, so
  // its logo variant and that ground must be changed together.
  const { id } = useTheme();
  const styles = useThemedStyles(createStyles);
  return (
    <ExampleRow text={text}>
      <LogoTemplate theme={id === 'vivanto' ? 'vivanto-invert' : id} style={styles.logo} />
    </ExampleRow>
  );
};

const UserRow = ({ text }: { text: string }) => {
  const styles = useThemedStyles(createStyles);
  return (
    <ExampleRow isUser text={text}>
      <IconFont name={ICON_FONT.USER_2} style={styles.user} />
    </ExampleRow>
  );
};

const ExampleConversationTemplate = ({ stationText, userText }: TemplateProps) => (
  <>
    <StationRow text={stationText} />
    <UserRow text={userText} />
  </>
);

/** On this station the listener writes first. */
const ExampleConversationTemplateQRX5 = ({ stationText, userText }: TemplateProps) => (
  <>
    <UserRow text={userText} />
    <StationRow text={stationText} />
  </>
);

/**
 * The object reads both components when the module loads, so it must stay below them. A station
 * with another order needs a template with the same props and an entry here.
 */
const templates: TemplateMap<typeof ExampleConversationTemplate> = {
  base: ExampleConversationTemplate,
  qrx5: ExampleConversationTemplateQRX5,
};

/** Explains the messenger by two example messages. */
export const ExampleConversation = () => {
  const { exampleBubbleStation, exampleBubbleUser } = useAppSelector(selectMessengerScreenTexts);
  const Template = useTemplate(templates);
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.conversation}>
      <Template stationText={exampleBubbleStation} userText={exampleBubbleUser} />
    </View>
  );
};

/**
 * Half of it as the radius makes a circle: 50 gives 25. The logo is 40 wide and so has 5 free on
 * either side.
 */
const AVATAR_SIZE = 50;

/**
 * The station entries name just what differs from default. The listener's row is mirrored by
 * row-reverse, so userRow also moves the wide padding to the left, which keeps the free space
 * across from the picture.
 */
const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { border, colors, fonts, padding } = theme;
  const fontSize = calcFS(fonts.sizes.baseplus);
  return {
    default: {
      conversation: { gap: 20 },
      row: { flexDirection: 'row', alignItems: 'flex-end', paddingRight: padding.xlarge },
      userRow: { flexDirection: 'row-reverse', paddingRight: 0, paddingLeft: padding.xlarge },
      avatar: {
        width: AVATAR_SIZE,
        height: AVATAR_SIZE,
        borderRadius: AVATAR_SIZE / 2,
        alignItems: 'center',
        justifyContent: 'center',
        overflow: 'hidden',
        backgroundColor: colors.buttonBackground,
      },
      bubble: { flex: 1 },
      box: { borderRadius: border.teaser },
      text: { fontSize, lineHeight: 1.4 * fontSize },
      logo: { width: 40, height: 40 },
      user: { color: colors.secondaryColor, fontSize: 40 },
    },
    vivanto: { avatar: { backgroundColor: colors.white } },
    qrx2: { user: { color: colors.activityColor } },
    qrx3: { user: { color: colors.activityColor } },
  };
});
