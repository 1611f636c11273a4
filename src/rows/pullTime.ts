/** If the spinner disappeared at once, the listener couldn't tell that the list was refreshed. */
export const SHORTEST_MS = 700;
