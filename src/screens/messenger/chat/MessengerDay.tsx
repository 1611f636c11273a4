import { type ChatMessage } from '@radio/messenger';
import { View } from 'react-native';
import { CustomText } from '@/components/text/CustomText';
import { timezone } from '@/config/buildConstants';
import { toDateText } from '@/config/stationTime';
import { type TemplateMap, useTemplate } from '@/theme/templates';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { type RowProps } from './rowProps';

type DayProps = { currentDay: string; currentDayMonthString: string; previousDay: string };

export const MessengerDayTemplate = ({ currentDay, previousDay }: DayProps) => {
  const styles = useThemedStyles(createStyles);
  if (previousDay === currentDay) return null;
  return (
    <View style={styles.pill}>
      <CustomText style={styles.pillText}>{currentDay}</CustomText>
    </View>
  );
};

export const MessengerDayTemplateVivanto = (props: DayProps) => {
  const styles = useThemedStyles(createStyles);
  if (props.previousDay === props.currentDay) return null;
  return <CustomText.Bold style={styles.line}>{props.currentDayMonthString}</CustomText.Bold>;
};

const templates: TemplateMap<typeof MessengerDayTemplate> = {
  base: MessengerDayTemplate,
  vivanto: MessengerDayTemplateVivanto,
};

const withMonth = new Intl.DateTimeFormat('de', {
  timeZone: timezone,
  day: '2-digit',
  month: 'long',
  year: 'numeric',
});

/** Undefined if the value is no valid time. */
export const readTime = (moment: ChatMessage['createdAt'] | undefined): number | undefined => {
  const isCount = typeof moment === 'string' && /^-?\d+$/.test(moment);
  const time = new Date(isCount ? Number(moment) : (moment ?? Number.NaN)).getTime();
  return Number.isNaN(time) ? undefined : time;
};

/** The date above the first message of each day. */
export const MessengerDay = ({ currentMessage, previousMessage }: RowProps) => {
  const Template = useTemplate(templates);
  const time = readTime(currentMessage.createdAt);
  return (
    <Template
      currentDay={toDateText(time)}
      currentDayMonthString={time === undefined ? '' : withMonth.format(time)}
      previousDay={toDateText(readTime(previousMessage?.createdAt))}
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
