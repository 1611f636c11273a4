/** The filter value that keeps all entries. */
export const ALL_MESSAGES = 'allMessages';

type Holder = { messages?: readonly object[] };

/**
 * Keeps an entry unchanged if it passes the test itself. Other entries keep only the messages that
 * pass, and are removed if there are none.
 */
export const filterData = <List extends readonly object[] | undefined>(
  list: List,
  test: (entry: object) => boolean,
  filterValue: string,
): List => {
  if (filterValue === ALL_MESSAGES) return list;
  return list?.flatMap((entry) => {
    if (test(entry)) return [{ ...entry }];
    const messages = filterData((entry as Holder).messages, test, filterValue) ?? [];
    return messages.length > 0 ? [{ ...entry, messages }] : [];
  }) as List;
};
