import { useNavigation } from '@react-navigation/native';
import {
  type ComponentRef,
  useCallback,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type LayoutChangeEvent, type ScrollView, type View } from 'react-native';
import { useAnimations } from '@/components/a11y/screenReader';
import { getHeight, getTop } from '@/components/layout/drawnSize';
import { type ScrollEvent } from '@/components/layout/headerInsets';
import { type DayPage } from '@/navigation/dayTabs/DayTabs';

/** After this time an animated scroll has ended. */
const GLIDE_MS = 600;
/** If the list is further than this from where the app scrolled it, the listener has moved it. */
const TOLERANCE = 4;

/** The day's own tab scrolls to the top of its list, the app's tab to the current programme. */
type Presses = {
  addListener: (type: 'tabPress' | 'focus', listener: () => void) => () => void;
  isFocused: () => boolean;
  getParent: (name: 'MainTabNav') => Pick<Presses, 'addListener'> | undefined;
};

type Options = DayPage & {
  /** Index of the current programme; -1 if there is none. */
  onAirIndex: number;
};

/**
 * Scrolls the current programme to the top when the page opens. Afterwards the list follows the
 * programme until the listener scrolls it or opens a text.
 */
export const useOnAirPlace = ({ onAirIndex, insets, keepHeader }: Options) => {
  const epgRef = useRef<ScrollView>(null);
  const onAirRef = useRef<ComponentRef<typeof View>>(null);
  const [listHeight, setListHeight] = useState(0);
  /** A new object whenever the rows are laid out. */
  const [row, setRow] = useState<{ top: number }>();
  const isMotionAllowed = useAnimations();
  const target = onAirIndex < 0 ? undefined : row?.top;

  const offset = useRef(0);
  /** Where the app has scrolled to; "left" once the listener reads something else. */
  const placed = useRef<number | 'left'>(undefined);
  const glide = useRef<ReturnType<typeof setTimeout>>(undefined);

  const measureRows = useCallback((): void => {
    if (onAirRef.current) setRow({ top: getTop(onAirRef.current) });
  }, []);
  // Before the first frame, which would show the beginning of the day.
  useLayoutEffect(() => {
    const list = epgRef.current as ComponentRef<typeof View> | null;
    // A covered page may temporarily have no size.
    if (list) setListHeight((last) => getHeight(list) || last);
    measureRows();
  }, [measureRows, onAirIndex]);

  const place = useEffectEvent((isGliding: boolean): void => {
    if (target === undefined || listHeight === 0) return;
    placed.current = target;
    keepHeader();
    const animated = isGliding && isMotionAllowed;
    clearTimeout(glide.current);
    glide.current = animated ? setTimeout(() => (glide.current = undefined), GLIDE_MS) : undefined;
    epgRef.current?.scrollTo({ y: target, animated });
    if (!animated) offset.current = target;
  });

  useLayoutEffect(() => {
    const isFirst = placed.current === undefined;
    const isThere =
      typeof placed.current === 'number' && Math.abs(offset.current - placed.current) <= TOLERANCE;
    if (isFirst || isThere) place(!isFirst);
  }, [target, listHeight]);
  // A phone may have ignored the first scroll, because it hadn't drawn the rows yet.
  useEffect(() => {
    if (!glide.current && offset.current === placed.current) place(false);
  }, [row]);
  useEffect(() => () => clearTimeout(glide.current), []);
  const stopFollowing = useCallback((): void => {
    placed.current = 'left';
  }, []);

  const navigation = useNavigation<Presses>();
  useEffect(() => {
    const whenShown = (move: () => void) => () => (navigation.isFocused() ? move() : undefined);
    const stops = [
      navigation.addListener('focus', () => place(false)),
      navigation.addListener(
        'tabPress',
        whenShown(() => epgRef.current?.scrollTo({ y: 0 })),
      ),
      navigation.getParent('MainTabNav')?.addListener(
        'tabPress',
        whenShown(() => place(true)),
      ),
    ];
    return () => stops.forEach((stop) => stop?.());
  }, [navigation]);

  const handleScroll = (event: ScrollEvent): void => {
    offset.current = event.nativeEvent.contentOffset.y;
    if (glide.current) keepHeader();
    else insets.scrollViewProps.onScroll(event);
  };

  return {
    epgRef,
    onAirRef,
    /** Repeated when a text expands or the text size changes, which moves the rows. */
    measureRows,
    /** Call this when a text opens: the next programme must not push it off the screen. */
    stopFollowing,
    measureList: ({ nativeEvent }: LayoutChangeEvent): void => {
      // A covered page may temporarily have no size.
      if (nativeEvent.layout.height > 0) setListHeight(nativeEvent.layout.height);
    },
    /** Late in the day the list would be too short to scroll the programme to the top. */
    leastHeight: target === undefined ? 0 : target + listHeight,
    handleScroll,
  };
};
