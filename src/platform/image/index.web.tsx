import {
  type CSSProperties,
  type SyntheticEvent,
  useEffect,
  useEffectEvent,
  useState,
} from 'react';
import { StyleSheet } from 'react-native';
import type * as Phone from 'expo-image';
import { files } from '../files';

type Props = {
  source?: string;
  alt?: string;
  contentFit?: CSSProperties['objectFit'];
  /** A new key removes the picture immediately. Otherwise it stays until the next one is loaded. */
  recyclingKey?: string;
  /** Duration of the first picture's fade-in, in milliseconds. */
  transition?: number;
  style?: object;
  onLoad?: (event: { source: { width: number; height: number } }) => void;
  onError?: () => void;
  'aria-hidden'?: boolean;
};

/** Browsers can't load the app's own files directly, so each gets a temporary address. */
const useAddress = (source: string | undefined, onError?: () => void): string | undefined => {
  const path = source?.startsWith('file:///') ? source : '';
  const [file, setFile] = useState({ path: '', address: '' });
  const fail = useEffectEvent(() => onError?.());
  useEffect(() => {
    if (!path) return undefined;
    let isCurrent = true;
    files.resolve(path).then(
      (address) => isCurrent && setFile({ path, address }),
      () => isCurrent && fail(),
    );
    return () => {
      isCurrent = false;
    };
  }, [path]);
  if (!path) return source;
  return file.path === path ? file.address : undefined;
};

/** Shows cached pictures without a fade-in; otherwise they would flicker when a page is redrawn. */
const showKnown = (picture: HTMLImageElement | null): void => {
  if (!picture?.complete || picture.naturalWidth === 0) return;
  picture.style.transition = 'none';
  picture.style.opacity = '1';
};

const Picture = (props: Props) => {
  const { alt = '', contentFit = 'cover', recyclingKey, transition = 0 } = props;
  const address = useAddress(props.source, props.onError);
  const handleLoad = ({ currentTarget }: SyntheticEvent<HTMLImageElement>): void => {
    currentTarget.style.opacity = '1';
    const { naturalWidth: width, naturalHeight: height } = currentTarget;
    props.onLoad?.({ source: { width, height } });
  };
  const handleFailure = ({ currentTarget }: SyntheticEvent<HTMLImageElement>): void => {
    // Hides the browser's icon for broken pictures.
    currentTarget.style.opacity = '0';
    props.onError?.();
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
      ref={showKnown}
      alt={alt}
      aria-hidden={props['aria-hidden']}
      decoding="async"
      draggable={false}
      onError={handleFailure}
      onLoad={handleLoad}
      src={address}
      style={style}
    />
  );
};
export const Image = Picture as unknown as typeof Phone.Image;
