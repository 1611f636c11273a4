// What Expo, React and one line of text cost by themselves.
import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Text } from 'react-native';

registerRootComponent(() => createElement(Text, { role: 'heading' }, 'Bare'));
