export { Circle, ClipPath, Defs, G, Path, Svg } from 'react-native-svg';
