import { useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { type ScrollEvent } from './scrolling';

/** The way back to the top is offered to whoever is on it already, and far from there. */
export const useScrollUp = () => {
  const { height } = useWindowDimensions();
  const [isOffered, setOffered] = useState(false);
  const lastOffset = useRef(0);
  const follow = ({ nativeEvent }: ScrollEvent): void => {
    const { y } = nativeEvent.contentOffset;
    if (y < height / 2 || y > lastOffset.current) setOffered(false);
    else if (y < lastOffset.current) setOffered(true);
    lastOffset.current = y;
  };
  return { isOffered, follow };
};
