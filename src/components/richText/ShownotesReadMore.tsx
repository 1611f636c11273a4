import {
  type ReactNode,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { type LayoutChangeEvent, StyleSheet, View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { getHeight } from '@/components/layout/drawnSize';
import { cutRuns, getCandidate, isWhole, narrowFold, startFold, takeWords } from './fold';
import { RichText, type RichTextProps } from './RichText';
import { type Run } from './runs';

type ShownotesReadMoreProps = Omit<RichTextProps, 'children'> & {
  isShowFullBody: boolean;
  readMoreLineThreshold: number;
  lineHeight: number;
  /** Follows the last word of a cut text. */
  label: ReactNode;
  /** Reports whether the text is longer than its cut version. */
  setIsExpandable?: (isExpandable: boolean) => void;
};

type FoldOptions = {
  runs: readonly Run[];
  lineHeight: number;
  mostLines: number;
  isUnfolded: boolean;
};

/**
 * Finds how many words the cut text keeps; repeated when the text, its size or its width changes.
 */
const useFold = (options: FoldOptions) => {
  const { runs, lineHeight, mostLines, isUnfolded } = options;
  const [width, setWidth] = useState(0);
  const [round, setRound] = useState(0);
  const [fold, setFold] = useState(() => startFold(runs));
  const question = [runs, lineHeight, mostLines, width, round] as const;
  const [answered, setAnswered] = useState<readonly unknown[]>(question);
  const probe = useRef<View>(null);

  if (question.some((part, index) => part !== answered[index])) {
    setAnswered(question);
    setFold(startFold(runs));
  }

  const { isReady, kept = fold.fits } = fold;
  // Runs before the browser paints, so that the intermediate steps stay invisible.
  useLayoutEffect(() => {
    if (isReady || !probe.current) return;
    const lines = Math.round(getHeight(probe.current) / lineHeight);
    setFold(narrowFold(fold, lines <= mostLines));
  }, [fold, isReady, lineHeight, mostLines]);

  const handleLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
    const { width: newWidth, height } = nativeEvent.layout;
    setWidth(newWidth);
    // A link gets its icon only after its document has loaded, which can add a line. A browser that
    // translates the page also makes texts longer, and would do so again after each round.
    const hasGrown = !isUnfolded && Math.round(height / lineHeight) > mostLines;
    const mostRounds = 1 + runs.filter(({ link }) => link?.kind === 'document').length;
    if (hasGrown && kept > 0 && round < mostRounds) setRound(round + 1);
  };

  return { fold, kept, probe, handleLayout };
};

/** A text that shows its first lines only, or all of them. */
export const ShownotesReadMore = (props: ShownotesReadMoreProps) => {
  const { isShowFullBody, readMoreLineThreshold, lineHeight, ...others } = props;
  const { label, setIsExpandable, runs, ...look } = others;
  const { fold, kept, probe, handleLayout } = useFold({
    runs,
    lineHeight,
    mostLines: readMoreLineThreshold,
    isUnfolded: isShowFullBody,
  });
  const { isReady, words } = fold;
  const isExpandable = isReady && !isWhole(fold, kept);
  const report = useEffectEvent((value: boolean) => setIsExpandable?.(value));

  useEffect(() => {
    if (isReady) report(isExpandable);
  }, [isReady, isExpandable]);

  const draw = (shown: readonly Run[], end?: ReactNode) => (
    <RichText {...look} runs={shown} preventScreenReaderUI>
      {end}
    </RichText>
  );
  const drawWords = (count: number) =>
    isWhole(fold, count) ? draw(runs) : draw(cutRuns(runs, fold, count), label);

  return (
    <View onLayout={handleLayout}>
      {isReady ? null : (
        <View {...setNotAccessible()} ref={probe} style={styles.probe}>
          {fold.kept === undefined
            ? draw(takeWords(runs, fold, getCandidate(fold)))
            : drawWords(fold.kept)}
        </View>
      )}
      {drawWords(isShowFullBody ? words.length : kept)}
    </View>
  );
};

const styles = StyleSheet.create({
  probe: { position: 'absolute', left: 0, right: 0, opacity: 0, pointerEvents: 'none' },
});
