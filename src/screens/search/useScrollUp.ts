import { useRef, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { type ScrollEvent } from '@/components/layout/headerInsets';

/** Shows a button to the top while the listener scrolls up, far down in a list. */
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
