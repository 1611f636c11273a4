/*
 * Shows a date above a message when its day differs from that of the message before.
 * `MessengerDay` formats both creation times and passes the texts to the theme's template, which
 * compares them and draws either a pill or a plain bold line.
 */
import { View } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { timezone } from '@/config/buildConstants';
import { toDateText } from '@/config/stationTime';
import { type TemplateMap, useTemplate } from '@/theme/templates';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { type MessageInContext } from '../neighbours';
import { readCreationTime } from '../readCreationTime';

/**
 * Both templates take the same props: `currentDay` and `previousDay` decide whether anything
 * appears, while `currentDayMonthString` is only the text of the vivanto line.
 */
type DayProps = { currentDay: string; currentDayMonthString: string; previousDay: string };

const MessengerDayTemplate = ({ currentDay, previousDay }: DayProps) => {
  const styles = useThemedStyles(createStyles);
  // Compares formatted days rather than times, so two messages hours apart on the same day count
  // as equal.
  if (previousDay === currentDay) return null;
  return (
    <View style={styles.pill}>
      <CustomText style={styles.pillText}>{currentDay}</CustomText>
    </View>
  );
};

const MessengerDayTemplateVivanto = (props: DayProps) => {
  const styles = useThemedStyles(createStyles);
  if (props.previousDay === props.currentDay) return null;
  return <CustomText.Bold style={styles.line}>{props.currentDayMonthString}</CustomText.Bold>;
};

const templates: TemplateMap<typeof MessengerDayTemplate> = {
  base: MessengerDayTemplate,
  vivanto: MessengerDayTemplateVivanto,
};

/**
 * Creating a formatter is costly, so all rows share this one. The fixed time zone keeps the day
 * independent of the phone's setting. The fifth of March appears as "05. März" followed by the
 * year.
 */
const withMonth = new Intl.DateTimeFormat('de', {
  timeZone: timezone,
  day: '2-digit',
  month: 'long',
  year: 'numeric',
});

/** The date above the first message of each day. */
export const MessengerDay = ({ currentMessage, previousMessage }: MessageInContext) => {
  const Template = useTemplate(templates);
  // May be undefined. `withMonth.format(undefined)` would show the present date, which is why the
  // text below is empty in that case.
  const time = readCreationTime(currentMessage);
  return (
    <Template
      currentDay={toDateText(time)}
      currentDayMonthString={time === undefined ? '' : withMonth.format(time)}
      previousDay={toDateText(readCreationTime(previousMessage))}
    />
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, padding } = theme;
  return {
    default: {
      pill: {
        alignSelf: 'center',
        marginVertical: 1.5 * padding.main,
        paddingVertical: padding.small,
        paddingHorizontal: padding.main,
        borderRadius: 100,
        backgroundColor: 'rgb(218, 220, 223)',
      },
      pillText: { color: '#000', fontSize: calcFS(fonts.sizes.xsmall) },
      line: {
        marginTop: 1.5 * padding.main,
        textAlign: 'center',
        textTransform: 'uppercase',
        color: colors.foreground,
        fontSize: calcFS(fonts.sizes.base),
      },
    },
    qrx2: { pillText: { color: colors.grey } },
  };
});
