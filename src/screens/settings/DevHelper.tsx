/*
 * Lists the keys of the stored entries and offers a button that deletes the storage. The keys are
 * read once, after the component has mounted, and kept in state; until they arrive, only the
 * heading and the button are shown.
 */
import { useEffect, useState } from 'react';
import { voidify, voidPromise } from '@radio/toolkit';
import { View } from 'react-native';
import { setNotAccessible } from '@/components/a11y/utils';
import { Button } from '@/components/controls/Button';
import { CustomText } from '@/components/text/CustomText';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { deleteStorage, getAllKeys } from './storedEntries';

/** Tools for developers; not part of a release. */
export const DevHelper = () => {
  const [keys, setKeys] = useState<string[]>([]);
  // React expects an effect to return nothing or a function that cleans up, so the promise itself
  // must not be returned.
  useEffect(() => voidPromise(getAllKeys().then(setKeys)), []);
  const styles = useThemedStyles(createStyles);
  return (
    <View style={styles.box}>
      <CustomText.Bold style={styles.text}>Dev Helper</CustomText.Bold>
      <View {...setNotAccessible()}>
        <Button active onPress={voidify(deleteStorage)}>
          Delete storage
        </Button>
      </View>
      {keys.map((key) => (
        <CustomText.Plain key={key} style={styles.text}>{`• ${key}`}</CustomText.Plain>
      ))}
    </View>
  );
};

const createStyles = createStationStyle(({ theme: { colors, fonts, padding }, calcFS }) => ({
  default: {
    box: { gap: padding.small, padding: padding.medium },
    text: { color: colors.text, fontSize: calcFS(fonts.sizes.base) },
  },
}));
