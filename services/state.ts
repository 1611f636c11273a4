type Forget = () => void;

const holders = new Set<Forget>();

/** Modules that keep state between requests register here how to reset it. */
export const onReset = (forget: Forget): void => {
  holders.add(forget);
};

export const resetState = (): void => {
  for (const forget of holders) forget();
};
