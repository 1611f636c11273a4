/*
 * Gathers facts about the device as text. Maker, model and system are read directly on each
 * render, while the memory sizes arrive later and are empty strings until then. The total is asked
 * for once on mounting, the used memory again every four seconds until the component unmounts.
 */
import { voidPromise } from '@radio/toolkit';
import { useEffect, useState } from 'react';
import { deviceFacts } from '@/platform/deviceFacts';
import { formatBytes } from './formatBytes';

const POLL_MS = 4000;

/** Some devices don't report their memory. */
const toText = (bytes: number | null): string => (bytes === null ? '' : formatBytes(bytes));

export const useDebugDeviceInfo = () => {
  const [usedMemory, setUsedMemory] = useState('');
  const [totalMemory, setTotalMemory] = useState('');

  useEffect(() => {
    const fetchUsed = (): void =>
      voidPromise(deviceFacts.getUsedMemory().then((bytes) => setUsedMemory(toText(bytes))));
    voidPromise(deviceFacts.getTotalMemory().then((bytes) => setTotalMemory(toText(bytes))));
    // The interval first fires after 4000 ms, so the first value needs a call of its own.
    fetchUsed();
    const timer = setInterval(fetchUsed, POLL_MS);
    return () => clearInterval(timer);
  }, []);

  const { manufacturer, model: deviceModel, systemName, systemVersion } = deviceFacts;
  return {
    manufacturer,
    deviceModel,
    systemName,
    systemVersion,
    isTablet: deviceFacts.isTablet(),
    usedMemory,
    totalMemory,
  };
};
