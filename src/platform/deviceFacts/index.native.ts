/*
 * Collects facts about the phone and the app. Most are read once when the module loads, and
 * missing texts become empty; the functions ask when they are called.
 */
import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';
import type { DeviceFacts } from './types';

const appName = Application.applicationName ?? '';
const appVersion = Application.nativeApplicationVersion ?? '';
/**
 * Every system other than iOS counts as Android.
 */
const os = Platform.OS === 'ios' ? 'ios' : 'android';
const systemVersion = Device.osVersion ?? '';
const model = Device.modelName ?? '';

/**
 * An object of numbers, joined below: 0, 70 and 2 become "0.70.2". A prerelease label is left out.
 */
const framework = Platform.constants.reactNativeVersion;

export const deviceFacts: DeviceFacts = {
  os,
  isBrowser: false,
  appVersion,
  buildNumber: Application.nativeBuildVersion ?? '',
  bundleId: Application.applicationId ?? '',
  appName,
  systemName: Device.osName ?? '',
  systemVersion,
  frameworkVersion: [framework.major, framework.minor, framework.patch].join('.'),
  manufacturer: Device.manufacturer ?? '',
  model,
  isTablet: () => Device.deviceType === Device.DeviceType.TABLET,
  // Android refuses requests whose headers contain more than ASCII, and a model's name may.
  getUserAgent: async () =>
    `${appName}/${appVersion} (${model}; ${os} ${systemVersion})`.replace(/[^ -~]/g, ''),
  getTotalMemory: async () => Device.totalMemory,
  // Null means that the value isn't known here.
  getUsedMemory: async () => null,
  isEmulator: () => !Device.isDevice,
};
