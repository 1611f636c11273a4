import { type ComponentType, type ReactNode } from 'react';
import { type StyleProp, type TextProps, type TextStyle, View } from 'react-native';
import { A11yActionsWrapper } from '@/components/a11y/A11yActionsWrapper';
import { makeActionSet } from '@/components/a11y/actionSet';
import { useScreenReader } from '@/components/a11y/screenReader';
import { CustomText } from '@/components/text/CustomText';
import { selectMessengerScreenA11yTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { AddressLink } from './AddressLink';
import { HtmlATag } from './HtmlATag';
import { useOpenRun } from './openLinks';
import { type Run, splitLines } from './runs';
import { getActionLabel } from './spokenLinks';
import { type PressTimeLink, TimeLink } from './TimeLink';

export type TextLook = {
  /** Applies to every part of the text, including links. */
  style?: StyleProp<TextStyle>;
  /** Draws the parts that are neither bold nor italic. */
  TextComponent?: ComponentType<TextProps>;
  numberOfLines?: number;
  accessibilityProps?: { accessibilityLabel?: string; externerLinkLabel?: string };
  /** Keeps the links in the text also while a screen reader runs. */
  preventScreenReaderUI?: boolean;
};

export type RichTextProps = TextLook & {
  runs: readonly Run[];
  /** Applies to the whole text; times and icons keep their own colours. */
  paragraphStyle?: StyleProp<TextStyle>;
  /** Without it times are words like others. */
  onPressTimeLink?: PressTimeLink;
  timeStyle?: StyleProp<TextStyle>;
  headlineStyle?: StyleProp<TextStyle>;
  /** Follows the text on the same line. */
  children?: ReactNode;
};

const getFace = ({ isBold, isItalic }: Run, plain: ComponentType<TextProps>) => {
  if (isBold) return CustomText.Bold;
  return isItalic ? CustomText.Italic : plain;
};

const RunText = ({ run, ...props }: Omit<RichTextProps, 'runs' | 'children'> & { run: Run }) => {
  const { TextComponent = CustomText.Plain, onPressTimeLink, accessibilityProps } = props;
  const { small } = useThemedStyles(createStyles);
  const Face = getFace(run, TextComponent);
  const style = [
    run.isSmall ? small : null,
    props.style,
    run.isHeadline ? props.headlineStyle : null,
  ];
  const { text, link } = run;
  const plain = <Face style={style}>{text}</Face>;
  const toAddress = (address: string) => (
    <AddressLink
      address={address}
      TextComponent={Face}
      style={style}
      hint={accessibilityProps?.externerLinkLabel}
    >
      {text}
    </AddressLink>
  );
  switch (link?.kind) {
    case 'address':
      return toAddress(link.address);
    case 'time':
      return onPressTimeLink ? (
        <TimeLink
          time={text}
          onPress={onPressTimeLink}
          style={[props.timeStyle, style]}
          TextComponent={CustomText.Bold}
        />
      ) : (
        plain
      );
    case 'document':
      return (
        <HtmlATag
          // A new element for each document: until it is known, the last one's would open.
          key={link.uuid}
          rel={link.uuid}
          TextComponent={Face}
          style={style}
          accessibilityProps={accessibilityProps}
          fallback={link.address ? toAddress(link.address) : undefined}
        >
          {text}
        </HtmlATag>
      );
    default:
      return plain;
  }
};

const Paragraph = ({ runs, children, ...props }: RichTextProps) => {
  const { TextComponent = CustomText.Plain, numberOfLines, paragraphStyle, style } = props;
  return (
    <TextComponent numberOfLines={numberOfLines} style={[paragraphStyle, style]}>
      {runs.map((run, index) => (
        <RunText {...props} key={index} run={run} />
      ))}
      {children}
    </TextComponent>
  );
};

/** One element for the screen reader, with the text's links as its actions. */
const SpokenParagraph = ({ runs, ...props }: RichTextProps) => {
  const { accessibilityProps, onPressTimeLink } = props;
  const open = useOpenRun(onPressTimeLink);
  const links = runs.filter(({ link }) => link && (link.kind !== 'time' || onPressTimeLink));
  const actions = makeActionSet(
    links.map((run, index) => ({
      id: `${index}`,
      label: getActionLabel(run, accessibilityProps?.externerLinkLabel),
      handle: () => open(run),
    })),
  );
  return (
    <A11yActionsWrapper
      a11yProps={{
        ...actions,
        accessibilityRole: runs.every(({ isHeadline }) => isHeadline) ? 'header' : undefined,
      }}
      accessibilityLabel={
        accessibilityProps?.accessibilityLabel ?? runs.map(({ text }) => text).join('')
      }
    >
      <Paragraph {...props} runs={runs} />
    </A11yActionsWrapper>
  );
};

/** Draws a text whose pieces look different and lead to different places. */
export const RichText = ({ runs, ...props }: RichTextProps) => {
  const { externerLinkLabel } = useAppSelector(selectMessengerScreenA11yTexts);
  const isSpoken = useScreenReader() && !props.preventScreenReaderUI;
  const accessibilityProps = { externerLinkLabel, ...props.accessibilityProps };
  if (!isSpoken)
    return <Paragraph {...props} accessibilityProps={accessibilityProps} runs={runs} />;
  // A custom label replaces the whole text for screen readers.
  const lines = accessibilityProps.accessibilityLabel ? [[...runs]] : splitLines(runs);
  return (
    <View>
      {lines.map((line, index) => (
        <SpokenParagraph
          {...props}
          accessibilityProps={accessibilityProps}
          key={index}
          runs={line}
        />
      ))}
    </View>
  );
};

const createStyles = createStationStyle(({ calcFS }) => ({
  default: { small: { fontSize: calcFS(12) } },
}));
