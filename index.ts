import { registerRootComponent } from 'expo';
import { createElement } from 'react';
import { Text, View } from 'react-native';

const App = () => createElement(View, null, createElement(Text, null, 'x'));
registerRootComponent(App);
