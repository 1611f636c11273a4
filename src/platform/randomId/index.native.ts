/*
 * Takes each id from Expo's own generator of version 4 UUIDs.
 */
import { uuid } from 'expo-modules-core';
import type { CreateRandomId } from './types';

export const createRandomId: CreateRandomId = () => uuid.v4();
