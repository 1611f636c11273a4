import { type ComponentType } from 'react';
import { View } from 'react-native';
import { CDSMediaTypeEnum } from '@/api/model';
import { useCopyTeaser } from './parts/copyTeaser';
import { getLegacyKeys } from './dispatch';
import { type MediaTypeProviderProps } from './types';

export type LegacyTeaserProps = Omit<MediaTypeProviderProps, 'prominence'> & {
  isEmphasised: boolean;
  onLongPress: () => void;
};

/**
 * The families of the legacy generation by media type, with "_" and the stream type where it
 * matters. Documents without a family are left out of the lists.
 */
export const legacyFamilies: Partial<Record<string, ComponentType<LegacyTeaserProps>>> = {};

/** An article's text is its programme's, and an include has none of its own. */
const withoutCopy: readonly unknown[] = [CDSMediaTypeEnum.Beitrag, CDSMediaTypeEnum.Include];

/** The legacy generation of teasers. Lists draw `MediaTypeProvider`, which comes here if need be. */
export const Teaser = ({ prominence = 'default', ...props }: MediaTypeProviderProps) => {
  const { item } = props;
  const copy = useCopyTeaser(item);
  const key = getLegacyKeys(item).find((name) => legacyFamilies[name]);
  const Family = key === undefined ? undefined : legacyFamilies[key];
  if (!Family) return null;
  const hasCopy = !withoutCopy.includes(item.mediaType);
  return (
    <View>
      <Family
        {...props}
        isEmphasised={prominence === 'emphasis'}
        onLongPress={() => (hasCopy ? copy() : undefined)}
      />
    </View>
  );
};
