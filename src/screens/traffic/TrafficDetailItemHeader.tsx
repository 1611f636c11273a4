/*
 * Draws the row of a street, which opens and closes its messages: the street sign, the number of
 * messages and a chevron, all as the trigger of an `Accordion`. It keeps no state of its own;
 * whether it is open comes in as a prop, and a press goes out through `setOpenItem` with the row's
 * name. The colours and corners follow the open state, so that an open header joins the messages
 * below it.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { CustomText } from '@/components/text/CustomText';
import { translateTemplateString } from '@/components/text/templateString';
import { placeholderTranslator } from '@/config/placeholders';
import { selectTrafficScreenA11yTexts, selectTrafficScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, type StyleFactoryParams, useThemedStyles } from '@/theme/theme';
import { Accordion } from './Accordion';
import { fitsOnSign, StreetSign } from './StreetSign';

type TrafficDetailItemHeaderProps = {
  identifier: string;
  name: string;
  /** The number of messages. */
  count: number;
  /**
   * The key of the row, by which the list tells which street is meant.
   */
  elementName: string;
  isOpen: boolean;
  /**
   * Has to stay the same function between renders. A new one each time would defeat `memo` and
   * draw all visible headers again.
   */
  setOpenItem: (name?: string) => void;
};

/**
 * Spoken as part of the label, in place of its `isOpenString` placeholder.
 */
const states = {
  open: 'geöffnet, zum Schließen Doppelklicken',
  closed: 'geschlossen, zum Öffnen Doppelklicken',
};

/** A street and its number of messages. Opening another one re-renders only what changes. */
export const TrafficDetailItemHeader = memo((props: TrafficDetailItemHeaderProps) => {
  const { identifier, name, count, elementName, isOpen, setOpenItem } = props;
  // One text for a single message and one for several: a count of 1 takes `incidentCount`, 2 takes
  // `incidentCounts`.
  const { incidentCount, incidentCounts } = useAppSelector(selectTrafficScreenTexts);
  // If the station has no such text, its empty value is passed on as the label and no placeholders
  // are filled in.
  const { triggerLabel } = useAppSelector(selectTrafficScreenA11yTexts);
  const styles = useThemedStyles(createStyles, { isOpen });
  const isOpenString = isOpen ? states.open : states.closed;
  // A name too long for the sign is written in bold on its own line above the count. A short one
  // is on the sign already and isn't repeated.
  return (
    <Accordion
      accessibilityLabel={
        triggerLabel && placeholderTranslator(triggerLabel, { street: name, count, isOpenString })
      }
      elementName={elementName}
      open={isOpen}
      setOpenDetail={setOpenItem}
      trigger={
        <View style={styles.header}>
          <StreetSign identifier={identifier} name={name} />
          <CustomText style={styles.count}>
            {fitsOnSign(name) ? null : <CustomText.Bold>{`${name}\n`}</CustomText.Bold>}
            {/* A text beside other elements would stay old if the browser translates the page. */}
            <CustomText>
              {translateTemplateString(count > 1 ? incidentCounts : incidentCount, { count })}
            </CustomText>
          </CustomText>
          <IconFont
            name={isOpen ? ICON_FONT.CHEVRON_BOLD_UP : ICON_FONT.CHEVRON_BOLD_DOWN}
            style={styles.chevron}
          />
        </View>
      }
    />
  );
});
TrafficDetailItemHeader.displayName = 'TrafficDetailItemHeader';

/** Space between two streets. */
const GAP = 2;

/**
 * The open state is a parameter of the styles, so both looks are described in one place.
 */
const createStyles = createStationStyle(
  ({ theme, calcFS, isOpen }: StyleFactoryParams & { isOpen: boolean }) => {
    const { border, colors, fonts, padding } = theme;
    // Builds a station's colours for an open street: a strong background, with the count and the
    // chevron inverted to stay readable on it. For a closed street it returns nothing to override,
    // so the default colours apply.
    const openAs = (backgroundColor: string) => {
      if (!isOpen) return {};
      const text = { color: colors.foregroundInvert };
      return { header: { backgroundColor }, count: text, chevron: text };
    };
    // The border is 1 wide in both states and only transparent when closed, so that opening a
    // street doesn't shift its content. An open header loses its lower corners, because the last
    // message takes over the rounding.
    return {
      default: {
        header: {
          // Below the button's focus ring.
          zIndex: -1,
          flexDirection: 'row',
          alignItems: 'center',
          gap: padding.main,
          marginTop: GAP,
          paddingVertical: padding.small,
          paddingHorizontal: padding.main,
          borderWidth: 1,
          borderColor: isOpen ? colors.teaserSeparator : colors.transparent,
          borderTopLeftRadius: border.teaser,
          borderTopRightRadius: border.teaser,
          borderBottomLeftRadius: isOpen ? 0 : border.teaser,
          borderBottomRightRadius: isOpen ? 0 : border.teaser,
          backgroundColor: isOpen ? colors.background : colors.buttonBackground,
        },
        count: {
          flex: 1,
          // A long word breaks instead of widening the row.
          minWidth: 0,
          color: colors.foreground,
          fontSize: calcFS(fonts.sizes.large),
        },
        chevron: { color: colors.foreground, fontSize: 20 },
      },
      qrx2: openAs(colors.foreground),
      qrx3: openAs(colors.black),
      qrx4: openAs(colors.black),
      qrx5: openAs(colors.backgroundInvert),
      devazevu: openAs(colors.foreground),
    };
  },
);
