export type { AnimatedStyle, SharedValue } from 'react-native-reanimated';
