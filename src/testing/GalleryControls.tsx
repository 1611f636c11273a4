/*
 * Draws the samples for four sections of the control page: texts with icons, buttons with links,
 * running texts, and pictures. Each section is a component without props, and they share the one
 * set of styles at the end. Many samples are awkward on purpose, such as template values that look
 * like placeholders, addresses that aren't web pages, a label far too long for one line and a
 * picture without a source.
 */
import { View } from 'react-native';
import { Activity } from '@/components/controls/Activity';
import { BadgeIcon } from '@/components/icons/BadgeIcon';
import { CtaButton } from '@/components/controls/CtaButton';
import { CustomText } from '@/components/text/CustomText';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { CustomImage } from '@/components/images/FallbackImage';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { handlePressLink } from '@/components/links/links';
import { translateTemplateString } from '@/components/text/templateString';
import { TextTicker } from '@/components/text/TextTicker';
import { SERVICES_URL } from '@/config/buildSettings';
import { createStationStyle, useThemedStyles } from '@/theme/theme';

/**
 * Each name also serves as the React key, so none may appear twice. The push icon stands apart
 * below because it carries a badge.
 */
const icons = [
  ICON_FONT.BURGER,
  ICON_FONT.PLAY,
  ICON_FONT.PAUSE,
  ICON_FONT.FLAG,
  ICON_FONT.DOWNLOAD,
  ICON_FONT.SHARE,
  ICON_FONT.SEARCH,
  ICON_FONT.SLEEPTIMER,
];

/**
 * The sentence about the boxers contains every letter of the German alphabet, umlauts and ß
 * included. In the template, the value for `query` looks like a placeholder itself, and `$&` has a
 * special meaning in the replacement text of `String.replace`. Both must come out literally, as
 * „[[x]]” and „$&”, while `[[icon]]` is filled with an element instead of a string.
 */
export const Typography = () => {
  const styles = useThemedStyles(controlStyles);
  return (
    <>
      <CustomText.ExtraBold style={styles.headline}>Übermut am Morgen</CustomText.ExtraBold>
      <CustomText.Bold style={styles.text}>Die Frühsendung mit Jörg und Änne</CustomText.Bold>
      <CustomText style={styles.text}>
        Zwölf Boxkämpfer jagen Viktor quer über den großen Sylter Deich.
      </CustomText>
      <CustomText style={styles.subText}>Heute, 14:05 Uhr · 32 Min.</CustomText>
      <CustomText style={styles.text} testID="template-values">
        {translateTemplateString('Keine Treffer für „{{query}}” und „{{other}}” [[icon]]', {
          query: '[[x]]',
          other: '$&',
          icon: <IconFont name={ICON_FONT.SEARCH} style={styles.text} />,
        })}
      </CustomText>
      <View style={styles.row}>
        {icons.map((name) => (
          <IconFont key={name} name={name} />
        ))}
        <View>
          <IconFont name={ICON_FONT.PUSH} />
          <BadgeIcon />
        </View>
      </View>
    </>
  );
};

/**
 * A script, the same script with a web address behind it, a page without a scheme, and a mail
 * address. The second would pass a search for a web scheme anywhere in the text, although its own
 * scheme is still `javascript:`. Each link is also a React key, so they must differ.
 */
const links = [
  'javascript:alert(1)',
  'javascript:alert(1)//http://funkhaus.example',
  'www.funkhaus.example/hilfe',
  'mailto:studio@funkhaus.example',
];

/**
 * Here `as const` keeps the sizes as literal types, which the `size` prop can accept where a plain
 * string might not fit. The link handler discards its promise with `void`, since a press has no
 * use for the result.
 */
export const Buttons = () => {
  const styles = useThemedStyles(controlStyles);
  return (
    <>
      {(['small', 'medium', 'large'] as const).map((size) => (
        <View key={size} style={styles.row}>
          <CtaButton size={size}>Jetzt hören</CtaButton>
          <CtaButton size={size} variant="secondary" iconName={ICON_FONT.ADD}>
            Merken
          </CtaButton>
        </View>
      ))}
      <CtaButton iconName={ICON_FONT.SEND_MESSAGE}>
        Schreib uns eine Nachricht ins Studio, wir lesen jede einzelne und antworten so bald wie
        möglich
      </CtaButton>
      <CtaButton disabled>Gerade nicht möglich</CtaButton>
      <View style={styles.row}>
        <Activity animating />
        <Activity animating size="small" />
      </View>
      {links.map((link) => (
        <CustomTouchableOpacity
          key={link}
          accessibilityRole="link"
          onPress={() => void handlePressLink(link)}
        >
          <CustomText style={styles.link}>{link}</CustomText>
        </CustomTouchableOpacity>
      ))}
    </>
  );
};

/**
 * Two short texts, one of them centred, and a long one. Only the long one sits in a view with a
 * test ID, so a test can find it without counting.
 */
export const Tickers = () => {
  const styles = useThemedStyles(controlStyles);
  return (
    <>
      <TextTicker textStyles={styles.text}>
        <CustomText style={styles.text}>Passt hinein</CustomText>
      </TextTicker>
      <TextTicker centerText textStyles={styles.text}>
        <CustomText style={styles.text}>In der Mitte</CustomText>
      </TextTicker>
      <View testID="ticker">
        <TextTicker textStyles={styles.text}>
          <CustomText style={styles.text}>
            Das Gespräch: Wie die Küste sich verändert und was die Menschen dort darüber erzählen
          </CustomText>
        </TextTicker>
      </View>
    </>
  );
};

/**
 * The `%%FORMAT%%` in the addresses below is handed to `CustomImage` as it stands; nothing here
 * fills it in.
 */
const pictures = `${SERVICES_URL}/pictures`;

/**
 * Three cases: a square picture whose test ID marks it as the failing one, a square one with no
 * source at all, and a wide one, 320 by 180 or 16:9, that names its format.
 */
export const Pictures = () => {
  const styles = useThemedStyles(controlStyles);
  return (
    <View style={styles.row}>
      <View testID="failing-picture">
        <CustomImage
          containerStyle={styles.picture}
          source={{ uri: `${pictures}/gallery/%%FORMAT%%` }}
        />
      </View>
      <CustomImage containerStyle={styles.picture} />
      <CustomImage
        containerStyle={styles.widePicture}
        format="TeaserAufmacher"
        source={{ uri: `${pictures}/gallery-wide/%%FORMAT%%` }}
      />
    </View>
  );
};

/**
 * The body text is built first because `link` spreads it and adds an underline: a change to `text`
 * reaches both.
 */
const controlStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  const text = { color: colors.text, fontSize: calcFS(fonts.sizes.base) };
  return {
    default: {
      headline: { color: colors.mainText, fontSize: calcFS(fonts.sizes.xlarge) },
      text,
      subText: { color: colors.subText, fontSize: calcFS(fonts.sizes.small) },
      link: { ...text, textDecorationLine: 'underline' },
      row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: padding.main },
      picture: { width: 100, height: 100 },
      widePicture: { width: 320, height: 180 },
    },
  };
});
