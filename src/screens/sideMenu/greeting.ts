/** The hour from which each greeting is used. */
const greetings = [
  [18, 'greeting_evening'],
  [10, 'greeting_day'],
  [5, 'greeting_morning'],
  [0, 'greeting_night'],
] as const;

type GreetingKey = (typeof greetings)[number][1];

export const getGreetingKey = (hour: number): GreetingKey =>
  greetings.find(([from]) => hour >= from)?.[1] ?? 'greeting_night';
