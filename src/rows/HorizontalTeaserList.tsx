/*
 * Shows a sideways scrolling rail of teasers, or a notice in its place. Failure, emptiness and
 * loading are checked in this order, and the rail is drawn only when none of them applies. The
 * caller owns the data and the paging: the rail reports its end, the caller loads more, and the
 * small indicator behind the last item shows that this is under way.
 */
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { type CDSDocument } from '@/api/model';
import { Activity } from '@/components/controls/Activity';
import { CustomText } from '@/components/text/CustomText';
import { selectAudioDetailScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { MediaTypeProvider } from '@/teasers/MediaTypeProvider';
import { TeaserTypeEnum } from '@/teasers/types';
import { useTheme } from '@/theme/theme';
import { Rail } from './Rail';
import { getDocumentKey } from './TeaserList';

type HorizontalTeaserListProps = {
  data: readonly CDSDocument[];
  isLoading: boolean;
  isFetchingNextPage: boolean;
  isError: boolean;
  onEndReached: () => void;
  paddingHorizontal?: number;
};

const Notice = ({ children }: { children: ReactNode }) => (
  <View style={styles.notice}>{children}</View>
);

/** Related content of the document on the page. */
export const HorizontalTeaserList = (props: HorizontalTeaserListProps) => {
  const { data, isLoading, isFetchingNextPage, isError, onEndReached } = props;
  const { layout, padding } = useTheme();
  // The default needs the theme, so it is set here and not in the destructuring above.
  const { paddingHorizontal = padding.main } = props;
  const { loadingErrorLabel, emptyRelatedContentsLabel } = useAppSelector(
    selectAudioDetailScreenTexts,
  );
  // A failure replaces even items that are already there. An empty list counts as empty only after
  // loading; before that it falls through to the indicator below.
  if (isError || (!isLoading && data.length === 0)) {
    return (
      <Notice>
        <CustomText.Bold>{isError ? loadingErrorLabel : emptyRelatedContentsLabel}</CustomText.Bold>
      </Notice>
    );
  }
  if (isLoading) {
    return (
      <Notice>
        <Activity animating />
      </Notice>
    );
  }
  // The snap interval contains the same padding as the gap between the items. If one changes
  // without the other, the steps drift away from the teasers.
  return (
    <Rail
      items={data}
      getKey={getDocumentKey}
      renderItem={(item, index) => (
        <MediaTypeProvider
          item={item}
          index={index}
          itemLength={data.length}
          teaserType={TeaserTypeEnum.TEASER_NORMAL_HIGHLIGHT}
          manuallyEnableNG
        />
      )}
      gap={padding.main}
      inset={paddingHorizontal}
      snap={{
        interval: layout.teaserImageStageNGDefaultHeight + padding.main,
        align: 'start',
      }}
      onEndReached={(isNear) => {
        // The rail passes a flag, but the caller's callback takes none, so only nearness is passed
        // on.
        if (isNear) onEndReached();
      }}
      footer={<Activity animating={isFetchingNextPage} size="small" />}
    />
  );
};

const styles = StyleSheet.create({
  notice: { width: '100%', height: 300, alignItems: 'center', justifyContent: 'center' },
});
