import { StyleSheet, View } from 'react-native';
import { Image } from '@/platform/image';
import { CustomImage } from './FallbackImage';
import { shownPictures } from './imageCandidates';

const FORMAT = 'square-m';

type MainPictureProps = {
  /** Address template. */
  uri: string;
  lastModified?: number;
  /** The content item's uuid, for the failure report. */
  identifier?: string;
};

/** A page's large picture. Until it has loaded, the one of the pressed card stands in its place. */
export const MainPicture = ({ uri, ...props }: MainPictureProps) => {
  const known = shownPictures.get(FORMAT + uri);
  return (
    <View style={styles.fill}>
      {known ? (
        <Image
          alt=""
          accessible={false}
          // As for cards: a phone then has it in memory, and shows it at once.
          cachePolicy="memory-disk"
          source={known}
          style={[styles.fill, styles.below]}
        />
      ) : null}
      <CustomImage {...props} source={{ uri }} format={FORMAT} containerStyle={styles.fill} />
    </View>
  );
};

const styles = StyleSheet.create({
  fill: { width: '100%', height: '100%' },
  below: { position: 'absolute' },
});
