/*
 * Lists facts about the hardware, the screen and the network, followed by the permissions. Three
 * hooks each turn one source into pairs of label and value, which `FactList` draws. They are
 * called right inside the JSX, which works only because nothing around them is conditional: React
 * needs the same hooks in the same order on each render.
 */
import { useState } from 'react';
import { useDimensions } from '@/components/layout/layout';
import { useNetInfoEffect } from '@/signals/deviceEvents';
import { DeveloperPage } from './DeveloperPage';
import { type Fact, FactList, Headline } from './FactList';
import { PermissionList } from './PermissionList';
import { useDebugDeviceInfo } from './useDebugDeviceInfo';

const useDeviceFacts = (): Fact[] => {
  const info = useDebugDeviceInfo();
  return [
    ['Manufacturer:', info.manufacturer],
    ['Model:', info.deviceModel],
    ['OS:', info.systemName],
    ['OS Version:', info.systemVersion],
    ['Used memory:', info.usedMemory],
    ['Total memory:', info.totalMemory],
  ];
};

const useDimensionFacts = (): Fact[] => {
  const { screen, isTablet, isLandscape } = useDimensions();
  // React draws nothing for a bare boolean, so the flags have to become text to be visible.
  return [
    ['Width:', String(screen.width)],
    ['Height:', String(screen.height)],
    ['isTablet:', String(isTablet)],
    ['isLandscape:', String(isLandscape)],
  ];
};

const useNetworkFacts = (): Fact[] => {
  // Stays empty until the effect below reports a first state.
  const [type, setType] = useState('');
  useNetInfoEffect((state) => setType(state.type));
  return [['Type:', type]];
};

/** Details about the device. */
export const MyDeviceScreen = () => (
  <DeveloperPage>
    <FactList facts={useDeviceFacts()} />
    <Headline>Dimensions</Headline>
    <FactList facts={useDimensionFacts()} />
    <Headline>Network</Headline>
    <FactList facts={useNetworkFacts()} />
    <Headline>Permissions</Headline>
    <PermissionList />
  </DeveloperPage>
);
