type Forget = () => void;

const holders = new Set<Forget>();

/** Whoever keeps something between requests names the way to forget it, for a fresh start. */
export const onReset = (forget: Forget): void => {
  holders.add(forget);
};

export const resetState = (): void => {
  for (const forget of holders) forget();
};
