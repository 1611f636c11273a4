import { type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { type CDSDocument } from '@/api/model';

type TeaserDotMenuProps = {
  item: CDSDocument;
  style?: StyleProp<ViewStyle>;
  styleIcon?: StyleProp<TextStyle>;
};

/** Everything that can be done with a document. */
export const TeaserDotMenuNG = (_props: TeaserDotMenuProps) => null;
