// A minimal app for comparison: only Expo, React and one line of text.
import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Text } from 'react-native';

registerRootComponent(() => createElement(Text, { role: 'heading' }, 'Bare'));
