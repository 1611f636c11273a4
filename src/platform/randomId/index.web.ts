/*
 * Builds a version 4 UUID by hand: 16 random bytes become 32 hex digits, which are then marked and
 * grouped with hyphens.
 */
import type { CreateRandomId } from './types';

/**
 * The groups cover all 32 digits. The thirteenth is matched but not captured, because the fixed 4
 * of the version replaces it.
 */
const VERSION_AND_VARIANT = /^(.{8})(.{4}).(.{3})(.)(.{3})(.{12})$/;

/** `crypto.randomUUID` is missing on pages without HTTPS. */
export const createRandomId: CreateRandomId = () =>
  [...crypto.getRandomValues(new Uint8Array(16))]
    .map((byte) => byte.toString(16).padStart(2, '0'))
    .join('')
    .replace(VERSION_AND_VARIANT, (_all, a, b, c, variant: string, d, e) => {
      // Keeps the digit's two lower bits and sets the upper ones to 10, so the result is 8, 9, a
      // or b. For example, f is 15: 15 & 3 is 3, and 3 | 8 is 11, so b.
      const marked = ((parseInt(variant, 16) & 3) | 8).toString(16);
      return `${a}-${b}-4${c}-${marked}${d}-${e}`;
    });
