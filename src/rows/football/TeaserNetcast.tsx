/*
 * Draws the football box: a stadium picture, a heading, the leagues with the link box, and a
 * button that folds them away. useFold holds the open state, which starts from the global settings
 * and is written back there on each toggle. While the box is folded, Leagues and SpielbildLinkBox
 * are not mounted at all. The picture comes before the texts in the tree, so it is painted behind
 * them.
 */
import { type ComponentRef, useRef, useState } from 'react';
import { Image, LayoutAnimation, StyleSheet, View } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { useAnimations } from '@/components/a11y/screenReader';
import { CustomTouchableOpacity } from '@/components/controls/CustomTouchableOpacity';
import { IconFont } from '@/components/icons/IconFont';
import { ICON_FONT } from '@/components/icons/iconNames';
import { FoldStart, showStart } from '@/components/layout/FoldStart';
import { CustomText } from '@/components/text/CustomText';
import { selectDiscoverScreenTexts } from '@/config/screenSelectors';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { setShowSoccerContent } from '@/store/slices/globalSettingsSlice';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { Leagues } from './Leagues';
import { paint } from './paint';
import { SpielbildLinkBox } from './SpielbildLinkBox';

/** Remembers whether the listener has collapsed the leagues, also after a restart. */
const useFold = () => {
  const dispatch = useAppDispatch();
  const isAnimated = useAnimations();
  const wasOpen = useAppSelector(({ globalSettings }) => globalSettings.showSoccerContent);
  // The stored value only seeds the local state. A later change of the setting from elsewhere does
  // not move a box that is already mounted.
  const [isOpen, setOpen] = useState(wasOpen);
  const start = useRef<ComponentRef<typeof View>>(null);
  const toggle = (): void => {
    // Only folding calls this, and it does so before the state changes, while the leagues are
    // still laid out.
    if (isOpen) showStart(start.current);
    // configureNext applies to the next layout pass, so it has to run before the state update that
    // causes that pass. It is skipped when useAnimations says no.
    if (isAnimated) LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    // Store and local state get the same value, taken from the render in which the button was
    // pressed.
    dispatch(setShowSoccerContent(!isOpen));
    setOpen(!isOpen);
  };
  return { start, isOpen, toggle };
};

/** Live football: the leagues of a page with their reports and results. */
export const TeaserNetcast = ({ item }: { item: CDSDocument }) => {
  const texts = useAppSelector(selectDiscoverScreenTexts).netcast;
  const styles = useThemedStyles(getStyles);
  const { start, isOpen, toggle } = useFold();
  // The label names what a press will do, not the present state; that is told by aria-expanded.
  const label = isOpen ? texts.close : texts.open;
  return (
    <View style={styles.box} testID="football">
      <FoldStart ref={start} />
      <Image
        accessible={false}
        resizeMode="cover"
        source={require('@/assets/football/stadium.webp')}
        style={styles.picture}
      />
      <CustomText.Bold accessibilityRole="header" aria-level={2} style={styles.heading}>
        {texts.heading}
      </CustomText.Bold>
      {isOpen ? (
        <>
          <Leagues item={item} />
          <SpielbildLinkBox />
        </>
      ) : null}
      <CustomTouchableOpacity
        accessibilityLabel={label}
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={toggle}
        style={styles.toggle}
      >
        <CustomText style={styles.label}>{label}</CustomText>
        <View style={styles.arrow}>
          <IconFont
            name={ICON_FONT.CHEVRON_BOLD_DOWN}
            style={[styles.glyph, isOpen && styles.turned]}
          />
        </View>
      </CustomTouchableOpacity>
    </View>
  );
};

/**
 * Side of the square around the arrow. With a glyph of 16 the arrow has (40 - 16) / 2 = 12 free on
 * each side, and the same 12 is put left of the label on phones.
 */
const TOUCH = 40;

/**
 * On tablets the toggle is taken out of the flow and sits in the top right corner; on phones it is
 * the last row of the box. The hidden overflow keeps the picture inside the box.
 */
const getStyles = createStationStyle(({ theme: { fonts, padding }, calcFS, isTablet }) => ({
  default: {
    box: {
      gap: padding.main,
      paddingTop: padding.main,
      overflow: 'hidden',
      backgroundColor: paint.ground,
    },
    picture: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
    heading: {
      textAlign: 'center',
      color: paint.onPicture,
      fontSize: calcFS(fonts.sizes.xlarge),
      ...paint.legible,
      ...(isTablet ? { paddingBottom: padding.main } : null),
    },
    toggle: {
      flexDirection: 'row',
      alignItems: 'center',
      alignSelf: 'center',
      minHeight: 44,
      ...(isTablet
        ? { position: 'absolute', top: 5, right: 5 }
        : // As much as the arrow's touch area has beside the glyph, so that both stand in the middle.
          { marginBottom: padding.main, paddingLeft: (TOUCH - calcFS(fonts.sizes.base)) / 2 }),
    },
    label: { color: paint.onPicture, fontSize: calcFS(fonts.sizes.base) },
    arrow: { width: TOUCH, height: TOUCH, alignItems: 'center', justifyContent: 'center' },
    glyph: { color: paint.onPicture, fontSize: calcFS(fonts.sizes.base) },
    turned: { transform: [{ rotate: '180deg' }] },
  },
}));
