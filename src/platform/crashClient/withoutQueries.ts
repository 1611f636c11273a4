/** Addresses of requests hold the device's token, its ids and PINs: none of them is kept. */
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
