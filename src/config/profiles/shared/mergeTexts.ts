import { mergeRecords } from '@/config/mergeRecords';
import { type ScreenConfiguration } from '@/config/types';

type Some<Value> = Value extends readonly unknown[]
  ? Value
  : Value extends object
    ? { [Key in keyof Value]?: Some<Value[Key]> }
    : Value;

/** Part of the texts of all screens. */
export type SomeTexts = Some<ScreenConfiguration>;

/**
 * Merges the common texts, those of a form of address and the station's own; later ones win.
 * The type of the result makes a missing text a compile error.
 */
export const mergeTexts = <Common extends object, Address extends object, Own extends object>(
  common: Common,
  address: Address,
  own: Own,
): Common & Address & Own =>
  mergeRecords(mergeRecords(common, address), own) as Common & Address & Own;
