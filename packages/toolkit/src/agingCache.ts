type Entry<Value> = { value: Value; since: number; milliseconds: number };

/**
 * The time of day, because `performance.now()` stands still while many devices sleep. It may also be
 * set back; values from the future count as too old.
 */
const isFresh = ({ since, milliseconds }: Entry<unknown>): boolean => {
  const age = Date.now() - since;
  return age >= 0 && age < milliseconds;
};

/** Keeps the most recently used values, each for a limited time. */
export class AgingCache<Value> {
  private readonly entries = new Map<string, Entry<Value>>();

  constructor(
    private readonly size: number,
    private readonly milliseconds: number,
  ) {}

  get(key: string): Value | undefined {
    const entry = this.entries.get(key);
    this.entries.delete(key);
    if (!entry || !isFresh(entry)) return undefined;
    // A map keeps the order of insertion, so inserting the entry again makes it the newest.
    this.entries.set(key, entry);
    return entry.value;
  }

  set(key: string, value: Value, milliseconds = this.milliseconds): void {
    this.entries.delete(key);
    this.entries.set(key, { value, since: Date.now(), milliseconds });
    const [oldest] = this.entries.keys();
    if (this.entries.size > this.size && oldest !== undefined) this.entries.delete(oldest);
  }

  delete(key: string): void {
    this.entries.delete(key);
  }

  /** Removes expired values, which otherwise stay until they are read. */
  prune(): void {
    for (const [key, entry] of this.entries) {
      if (!isFresh(entry)) this.entries.delete(key);
    }
  }
}
