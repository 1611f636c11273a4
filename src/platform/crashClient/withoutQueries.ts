/** Removes the queries of addresses, because they can contain the device's token, ids and PINs. */
export const withoutQueries = <Data extends Record<string, unknown>>(data: Data): Data =>
  Object.fromEntries(
    Object.entries(data)
      .filter(([name]) => name !== 'http.query')
      .map(([name, value]) => [
        name,
        typeof value === 'string' && /^https?:/i.test(value)
          ? value.replace(/[?#].*$/s, '')
          : value,
      ]),
  ) as Data;
