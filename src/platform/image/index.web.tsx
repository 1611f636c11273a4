import { type CSSProperties, type SyntheticEvent } from 'react';
import { StyleSheet } from 'react-native';
import type * as Phone from 'expo-image';

type Props = {
  source?: string;
  alt?: string;
  contentFit?: CSSProperties['objectFit'];
  /** A new key drops the picture at once; else it stays until the next one has been loaded. */
  recyclingKey?: string;
  /** Milliseconds in which the first picture appears. */
  transition?: number;
  style?: object;
  onLoad?: () => void;
  onError?: () => void;
  'aria-hidden'?: boolean;
};

const Picture = (props: Props) => {
  const { source, alt = '', contentFit = 'cover', recyclingKey, transition = 0 } = props;
  const handleLoad = ({ currentTarget }: SyntheticEvent<HTMLImageElement>): void => {
    currentTarget.style.opacity = '1';
    props.onLoad?.();
  };
  const style: CSSProperties = {
    display: 'block',
    objectFit: contentFit,
    transition: `opacity ${transition}ms`,
    ...(StyleSheet.flatten(props.style) as CSSProperties),
    opacity: 0,
  };
  return (
    <img
      key={recyclingKey}
      alt={alt}
      aria-hidden={props['aria-hidden']}
      decoding="async"
      draggable={false}
      onError={props.onError}
      onLoad={handleLoad}
      src={source}
      style={style}
    />
  );
};
export const Image = Picture as unknown as typeof Phone.Image;
