import { isRecord } from '@radio/toolkit';

/** Lays the values of `upper` over those of `lower`, at every level; changes neither of them. */
export const mergeRecords = (lower: object, upper: object): object => {
  const merged: Record<string, unknown> = { ...lower };
  for (const [key, value] of Object.entries(upper) as [string, unknown][]) {
    const below = merged[key];
    if (isRecord(value) && isRecord(below)) merged[key] = mergeRecords(below, value);
    else if (value !== undefined) merged[key] = value;
  }
  return merged;
};
