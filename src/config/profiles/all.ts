import { type StationKey } from '../buildConstants';
import { type EbboConfig } from '../types';
import { profile as devazevu } from './devazevu/profile';
import { profile as orbela } from './orbela/profile';
import { profile as qrx2 } from './qrx2/profile';
import { profile as qrx3 } from './qrx3/profile';
import { profile as qrx4 } from './qrx4/profile';
import { profile as qrx5 } from './qrx5/profile';
import { profile as vivanto } from './vivanto/profile';

/** For the station services and tests. The app itself contains only one station's profile. */
export const profiles: Readonly<Record<StationKey, EbboConfig>> = {
  orbela,
  vivanto,
  qrx2,
  qrx3,
  qrx4,
  qrx5,
  devazevu,
};
