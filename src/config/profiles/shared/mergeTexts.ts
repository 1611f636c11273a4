import { type ScreenConfiguration } from '@/config/types';

type Some<Value> = Value extends readonly unknown[]
  ? Value
  : Value extends object
    ? { [Key in keyof Value]?: Some<Value[Key]> }
    : Value;

/** Part of the texts of all screens. */
export type SomeTexts = Some<ScreenConfiguration>;

type Branch = { [key: string]: unknown };

const isBranch = (value: unknown): value is Branch =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

const lay = (upper: Branch, lower: Branch): Branch => {
  const result = { ...lower };
  for (const [key, value] of Object.entries(upper)) {
    const below = lower[key];
    result[key] = isBranch(value) && isBranch(below) ? lay(value, below) : value;
  }
  return result;
};

/**
 * Merges the common texts, those of a form of address and the station's own; later ones win.
 * The type of the result makes a missing text a compile error.
 */
export const mergeTexts = <Common extends object, Address extends object, Own extends object>(
  common: Common,
  address: Address,
  own: Own,
): Common & Address & Own =>
  lay(own as Branch, lay(address as Branch, common as Branch)) as Common & Address & Own;
