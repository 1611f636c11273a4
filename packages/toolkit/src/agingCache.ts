/** Keeps the most recently used values, each for a limited time. */
export class AgingCache<Value> {
  private readonly entries = new Map<string, { value: Value; until: number }>();

  constructor(
    private readonly size: number,
    private readonly milliseconds: number,
  ) {}

  get(key: string): Value | undefined {
    const entry = this.entries.get(key);
    this.entries.delete(key);
    if (!entry || entry.until <= performance.now()) return undefined;
    // A map keeps the order of insertion, so inserting the entry again makes it the newest.
    this.entries.set(key, entry);
    return entry.value;
  }

  set(key: string, value: Value, milliseconds = this.milliseconds): void {
    this.entries.delete(key);
    this.entries.set(key, { value, until: performance.now() + milliseconds });
    const [oldest] = this.entries.keys();
    if (this.entries.size > this.size && oldest !== undefined) this.entries.delete(oldest);
  }

  delete(key: string): void {
    this.entries.delete(key);
  }

  /** Removes expired values, which otherwise stay until they are read. */
  prune(): void {
    for (const [key, { until }] of this.entries) {
      if (until <= performance.now()) this.entries.delete(key);
    }
  }
}
