import { useState } from 'react';
import { type LayoutChangeEvent } from 'react-native';

type Size = { width: number; height: number };

/** The size of an element, and the layout handler that measures it. */
export const useMeasured = () => {
  const [size, setSize] = useState<Size>({ width: 0, height: 0 });
  const onLayout = ({ nativeEvent }: LayoutChangeEvent): void => {
    const { width, height } = nativeEvent.layout;
    setSize((last) => (last.width === width && last.height === height ? last : { width, height }));
  };
  return [size, onLayout] as const;
};
