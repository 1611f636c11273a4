import { View } from 'react-native';
import { createStationStyle, useThemedStyles } from '@/theme/theme';
import { createHeaderButtonStyle } from './headerButtonStyle';

/** Stands for a button whose code is still loading, so that the buttons beside it don't move. */
export const HeaderButtonToCome = () => <View style={useThemedStyles(createStyles).button} />;

const createStyles = createStationStyle(createHeaderButtonStyle);
