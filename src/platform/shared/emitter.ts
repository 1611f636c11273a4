export interface Subscription {
  remove(): void;
}

/** Event listeners by name. If one throws, the others are still called. */
export class Emitter<Events extends object> {
  private readonly listeners = new Map<keyof Events, Set<(event: never) => void>>();

  on<Name extends keyof Events>(name: Name, listener: (event: Events[Name]) => void): Subscription {
    // Each subscription needs its own wrapper, as the same function may be registered twice.
    const entry = (event: Events[Name]): void => listener(event);
    const set = this.listeners.get(name) ?? new Set();
    this.listeners.set(name, set);
    set.add(entry);
    return { remove: () => void set.delete(entry) };
  }

  emit<Name extends keyof Events>(name: Name, event: Events[Name]): void {
    for (const listener of [...(this.listeners.get(name) ?? [])]) {
      try {
        (listener as (event: Events[Name]) => void)(event);
      } catch (error) {
        reportLater(error);
      }
    }
  }

  count(name: keyof Events): number {
    return this.listeners.get(name)?.size ?? 0;
  }
}

/** Passes the error to the global error handler without interrupting `emit`. */
const reportLater = (error: unknown): void => {
  setTimeout(() => {
    throw error;
  }, 0);
};
