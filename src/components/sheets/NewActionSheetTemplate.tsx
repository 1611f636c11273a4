import {
  type ComponentRef,
  type ReactNode,
  type Ref,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { Platform, ScrollView, useWindowDimensions, View, type ViewProps } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useScreenReader } from '@/components/a11y/screenReader';
import { focusSoon } from '@/components/a11y/utils';
import { placeholderTranslator } from '@/config/placeholders';
import { NewActionSheetButton } from './ActionSheetButton';
import { type ActionSheetGroup, NewActionSheetGroup } from './ActionSheetGroup';
import { BottomSheet, type SheetModalProps } from './BottomSheet';
import { CustomText, type CustomTextType } from '@/components/text/CustomText';
import { selectActionSheetScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { getColumn } from '@/theme/column';
import { createStationStyle, useTheme, useThemedStyles } from '@/theme/theme';

const KNOB_HEIGHT = 6;

/**
 * On phones, the modal layer takes every touch that nothing in it wants at once. The sheet waits until
 * the finger moves, so it could only be dragged by its buttons.
 */
const touchable = Platform.select<ViewProps>({
  web: {},
  default: { onStartShouldSetResponder: () => true },
});

export type ActionSheetProps = {
  isVisible: boolean;
  /** The listener closes the sheet; pressing an action only runs its handler. */
  closeModal: () => void;
  actionGroups: ActionSheetGroup | ActionSheetGroup[];
  header?: string;
  headerType?: CustomTextType;
  /** Read after the header; by default the number of options. */
  headerA11y?: string;
  /** The question that the choices answer; a screen reader says it before the first one. */
  question?: string;
  children?: ReactNode;
  footer?: ReactNode;
  closeButtonLabel?: string;
  closeButtonA11yLabel?: string;
  closeButtonHidden?: boolean;
  modalProps?: SheetModalProps;
};

/** The sheet of choices at the bottom of the screen. */
export const NewActionSheetTemplate = ({ actionGroups, ...props }: ActionSheetProps) => {
  const { isVisible, closeModal, modalProps, children, footer, question } = props;
  const styles = useThemedStyles(sheetStyles);
  const isScreenReaderOn = useScreenReader();
  const { isScrolling, maxHeight, handleContentSize } = useHeightLimit();
  const { scrollRef, handleFocus } = useStartInView(isVisible);
  const headerRef = useRef<ComponentRef<typeof View>>(null);
  const groups = [actionGroups].flat();
  const spokenHeader = useSpokenHeader(props, groups);

  const handleShown = (): void => {
    if (isScreenReaderOn) focusSoon(() => headerRef.current, 200);
  };

  return (
    <BottomSheet
      isVisible={isVisible}
      // With a screen reader the focus begins at the header, which says the same.
      label={question ?? (isScreenReaderOn ? undefined : spokenHeader)}
      onClose={closeModal}
      onShown={handleShown}
      modalProps={modalProps}
      isContentDraggable={!isScrolling}
      handle={
        <View {...touchable} style={styles.knobBox}>
          <View style={styles.knob} />
        </View>
      }
    >
      <ScrollView
        ref={scrollRef}
        accessibilityLabel={question ?? 'modal fenster'}
        bounces={false}
        keyboardShouldPersistTaps="handled"
        onContentSizeChange={handleContentSize}
        onFocus={handleFocus}
        scrollEnabled={isScrolling}
        style={[styles.scroll, { maxHeight }]}
      >
        <View {...touchable} style={styles.background}>
          <SheetHeader {...props} spokenHeader={spokenHeader} ref={headerRef} />
          {children}
          {groups.map((group, index) => (
            <SheetGroup key={index} group={group} />
          ))}
          {footer}
          {props.closeButtonHidden ? null : (
            <NewActionSheetCloseButton
              closeButtonLabel={props.closeButtonLabel}
              closeButtonA11yLabel={props.closeButtonA11yLabel}
              closeModal={closeModal}
            />
          )}
        </View>
      </ScrollView>
    </BottomSheet>
  );
};

/** The sheet grows with its content up to a height that leaves the page visible, then scrolls. */
const useHeightLimit = () => {
  const { height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  const [contentHeight, setContentHeight] = useState(0);
  const { main } = useTheme().padding;
  const maxHeight = 0.9 * height - top - (KNOB_HEIGHT + 2 * main);
  return {
    maxHeight,
    isScrolling: contentHeight > maxHeight,
    handleContentSize: (_width: number, measured: number) => setContentHeight(measured),
  };
};

/**
 * The first button has the focus when the sheet opens. A browser then scrolls to it, past the start of
 * a long text.
 */
const useStartInView = (isVisible: boolean) => {
  const scrollRef = useRef<ComponentRef<typeof ScrollView>>(null);
  const isOpening = useRef(false);
  useLayoutEffect(() => {
    isOpening.current = isVisible && Platform.OS === 'web';
  }, [isVisible]);
  const handleFocus = (): void => {
    if (!isOpening.current) return;
    isOpening.current = false;
    // The browser scrolls after this event.
    setTimeout(() => scrollRef.current?.scrollTo({ y: 0, animated: false }));
  };
  return { scrollRef, handleFocus };
};

/**
 * The header for screen readers, which by default adds the number of options. Some texts repeat the
 * header themselves.
 */
const useSpokenHeader = (
  { header = '', headerA11y }: Pick<ActionSheetProps, 'header' | 'headerA11y'>,
  groups: ActionSheetGroup[],
): string => {
  const { defaultModalTitle } = useAppSelector(selectActionSheetScreenTexts);
  const length = groups.reduce((sum, { actions }) => sum + actions.length, 0);
  const options = headerA11y ?? placeholderTranslator(defaultModalTitle, { length });
  return options.startsWith(header) ? options : [header, options].filter(Boolean).join(', ');
};

type SheetHeaderProps = Pick<ActionSheetProps, 'header' | 'headerType'> & {
  spokenHeader: string;
  ref: Ref<ComponentRef<typeof View>>;
};

/** Without a text it exists only for screen readers, which need an element to start with. */
const SheetHeader = ({ header, headerType, spokenHeader, ref }: SheetHeaderProps) => {
  const styles = useThemedStyles(sheetStyles);
  const isScreenReaderOn = useScreenReader();
  const isForScreenReader = header === undefined && isScreenReaderOn && spokenHeader !== '';
  if (!header && !isForScreenReader) return null;
  return (
    <View ref={ref} accessible accessibilityRole="header" accessibilityLabel={spokenHeader}>
      <CustomText type={headerType} style={styles.header}>
        {header}
      </CustomText>
    </View>
  );
};

const SheetGroup = ({ group: { actions, ...group } }: { group: ActionSheetGroup }) => (
  <NewActionSheetGroup {...group}>
    {actions.map(({ id, handle, ...action }, index) =>
      'element' in action ? (
        <View key={id ?? index}>{action.element}</View>
      ) : (
        <NewActionSheetButton key={id ?? index} {...action} onPress={handle} />
      ),
    )}
  </NewActionSheetGroup>
);

type CloseButtonProps = Pick<
  ActionSheetProps,
  'closeButtonLabel' | 'closeButtonA11yLabel' | 'closeModal'
>;

export const NewActionSheetCloseButton = (props: CloseButtonProps) => {
  const { closeButtonLabel, closeButtonA11yLabel, closeModal } = props;
  const styles = useThemedStyles(sheetStyles);
  const { cancelLabel } = useAppSelector(selectActionSheetScreenTexts);
  return (
    <NewActionSheetButton
      type="cancel"
      label={closeButtonLabel ?? cancelLabel}
      labelA11y={closeButtonA11yLabel ?? closeButtonLabel ?? cancelLabel}
      onPress={closeModal}
      buttonStyle={styles.closeButton}
    />
  );
};

const sheetStyles = createStationStyle(({ theme, calcFS, insets, isTablet }) => {
  const { main } = theme.padding;
  const { colors } = theme;
  const side = isTablet ? 1 : 0;
  /** Without it, a black sheet has no visible edge on a black page. */
  const edge = {
    borderTopWidth: 1,
    borderLeftWidth: side,
    borderRightWidth: side,
    borderColor: colors.teaserSeparator,
  };
  return {
    default: {
      knobBox: { padding: main },
      knob: { width: 50, height: KNOB_HEIGHT, borderRadius: 3, backgroundColor: 'white' },
      scroll: {
        ...getColumn(theme.layout),
        flexGrow: 0,
        borderTopLeftRadius: 14,
        borderTopRightRadius: 14,
      },
      background: {
        overflow: 'hidden',
        padding: main,
        paddingBottom: Math.max(insets.bottom, main),
        backgroundColor: colors.appBackground,
      },
      header: {
        paddingVertical: main,
        color: colors.subText,
        fontSize: calcFS(theme.fonts.sizes.base),
      },
      closeButton: { justifyContent: 'center', marginTop: main },
    },
    vivanto: {
      scroll: { ...edge, borderTopLeftRadius: 0, borderTopRightRadius: 0 },
      header: { color: colors.whiteLight },
    },
    orbela: { scroll: edge, header: { color: colors.foreground } },
    qrx3: { closeButton: { backgroundColor: colors.brightWhite } },
    qrx4: { closeButton: { backgroundColor: colors.brightWhite } },
  };
});
