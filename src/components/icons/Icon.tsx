import { memo, type ReactElement } from 'react';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { deepCompareProps } from '@/signals/deepCompareProps';
import { getTemplate, type TemplateMap } from '@/theme/templates';
import { type IconPicture, iconPictures } from './iconPictures';

type PictureName = keyof typeof iconPictures;
type ListedName = Exclude<PictureName, 'REGIONALLIVESTREAMS'>;

const entries = Object.entries<IconPicture>(iconPictures);

export const ICONS = Object.fromEntries(
  entries.filter(([name]) => name !== 'REGIONALLIVESTREAMS').map(([name]) => [name, name]),
) as { readonly [Name in ListedName]: Name };

type IconProps = { name: string; style?: StyleProp<ViewStyle> };

const styles = StyleSheet.create({
  // The box alone sets the size, never the file.
  picture: { ...StyleSheet.absoluteFill, width: 'auto', height: 'auto' },
});

/** Built once: long lists show the same few pictures again and again. */
const pictures = new Map<string, ReactElement>(
  entries.map(([name, { source, resizeMode, style }]) => [
    name,
    <Image key={name} source={source} resizeMode={resizeMode} style={[styles.picture, style]} />,
  ]),
);

export const IconTemplate = ({ name, style }: IconProps) => (
  <View style={style}>{pictures.get(name)}</View>
);

const templates: TemplateMap<typeof IconTemplate> = { base: IconTemplate };

/** A small picture in its own colours; the caller's style sets its size. */
export const Icon = memo((props: IconProps) => {
  const Template = getTemplate(templates);
  return <Template {...props} />;
}, deepCompareProps);
Icon.displayName = 'Icon';
