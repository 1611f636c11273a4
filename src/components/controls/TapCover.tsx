import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DOUBLE_TAP_MS } from './secondTap';

type TapCoverProps = {
  /** Whether the layer is open that the listener closes. */
  isOpen: boolean;
  testID?: string;
};

/**
 * Takes the second tap of a double tap that has closed a layer: it would press what lay below the
 * layer's button.
 */
export const TapCover = ({ isOpen, testID }: TapCoverProps) => {
  const [isNeeded, setNeeded] = useState(isOpen);
  if (isOpen && !isNeeded) setNeeded(true);
  useEffect(() => {
    if (isOpen) return undefined;
    const timer = setTimeout(() => setNeeded(false), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, [isOpen]);
  return isNeeded && !isOpen ? <View style={styles.cover} testID={testID} /> : null;
};

const styles = StyleSheet.create({ cover: { ...StyleSheet.absoluteFill, zIndex: 1000 } });
