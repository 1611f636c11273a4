/** The hour from which each greeting is used; before the earliest it is night. */
const greetings = [
  [18, 'greeting_evening'],
  [10, 'greeting_day'],
  [5, 'greeting_morning'],
] as const;

export const getGreetingKey = (hour: number) =>
  greetings.find(([from]) => hour >= from)?.[1] ?? 'greeting_night';
