export type { ImageContentFit } from 'expo-image';
