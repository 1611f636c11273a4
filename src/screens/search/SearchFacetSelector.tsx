/*
 * Turns the facets of a search answer into a wrapping row of pills, each with a label and a number
 * of hits. The selection isn't kept here: `selectedFacets` decides which pill is active, and a
 * press hands the filter to `onSelectFacet`. The row changes when the caller passes the new
 * selection back.
 */
import { View } from 'react-native';
import { type SearchFacetFilter } from '@/api/search';
import { CustomText } from '@/components/text/CustomText';
import { selectSearchScreenTexts } from '@/config/screenSelectors';
import { useAppSelector } from '@/store/hooks';
import { getColumn } from '@/theme/column';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { type Facets, getTypeFacets, isSelected } from './facets';
import { PillButton } from './PillButton';

type SearchFacetSelectorProps = {
  facets?: Facets;
  selectedFacets: readonly SearchFacetFilter[];
  onSelectFacet: (filter: SearchFacetFilter) => void;
};

/**
 * Looks the label up in the configured texts: the name "audio" would read `facet_format_audio`.
 * With `||` an empty text also falls back to the raw name, so a pill never loses its label to an
 * empty setting.
 */
const useFacetLabel = (name: string): string => {
  const texts: Readonly<Record<string, string | undefined>> =
    useAppSelector(selectSearchScreenTexts);
  return texts[`facet_format_${name}`] || name;
};

type FacetPillProps = { name: string; count: number; active: boolean; onPress: () => void };

const FacetPill = ({ name, count, active, onPress }: FacetPillProps) => {
  const styles = useThemedStyles(createStyles);
  // The active pill is filled with the foreground colour, so label and count must both invert.
  // Null leaves their normal colours in place.
  const color = active ? styles.activeText : null;
  return (
    <PillButton
      accessibilityState={{ selected: active }}
      aria-pressed={active}
      active={active}
      onPress={onPress}
    >
      <CustomText.Bold style={[styles.label, color]}>
        {/* One text: a number beside others would stay old if the browser translates the page. */}
        {useFacetLabel(name)} <CustomText style={[styles.count, color]}>{`(${count})`}</CustomText>
      </CustomText.Bold>
    </PillButton>
  );
};

/** The kinds of results, to choose one of them. */
export const SearchFacetSelector = (props: SearchFacetSelectorProps) => {
  const { facets, selectedFacets, onSelectFacet } = props;
  const styles = useThemedStyles(createStyles);
  // Without facets nothing is drawn, not even the gap.
  if (!facets) return null;
  const entries = getTypeFacets(facets);
  // A choice needs at least two kinds. With one or none, an empty gap keeps the first result away
  // from the search field.
  if (entries.length < 2) return <View style={styles.gap} />;
  return (
    <View style={styles.row}>
      {entries.map((entry) => {
        // The defaults cover fields that an entry may lack. `value` is also the React key, so the
        // names within one answer must differ.
        const { facetField: key = '', name: value = '', count = 0 } = entry;
        return (
          <FacetPill
            key={value}
            name={value}
            count={count}
            active={isSelected(selectedFacets, entry)}
            onPress={() => onSelectFacet({ key, value })}
          />
        );
      })}
    </View>
  );
};

const createStyles = createStationStyle(({ theme, calcFS }) => {
  const { colors, fonts, layout, padding } = theme;
  return {
    default: {
      gap: { height: padding.main },
      row: {
        ...getColumn(layout, padding.main),
        flexDirection: 'row',
        flexWrap: 'wrap',
        gap: 8,
        paddingTop: padding.small,
        paddingBottom: padding.medium,
      },
      label: { color: colors.foreground, fontSize: calcFS(fonts.sizes.base) },
      count: { color: colors.foreground, fontSize: calcFS(fonts.sizes.small) },
      activeText: { color: colors.foregroundInvert },
    },
  };
});
