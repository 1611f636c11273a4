/** @jest-environment node */
import { places } from '../data/weather/places';
import { getCurrent, getForecast } from './weather';

test('it is never warmer or colder than the forecast says for today', () => {
  const start = Date.parse('2026-12-26T00:10:00+01:00');
  // Because 7 and 24 share no factor, the samples reach every hour of the day within a week.
  for (let hours = 0; hours < 60 * 24; hours += 7) {
    for (const place of places) {
      const now = start + hours * 3_600_000;
      const { temperature } = getCurrent(place, now).data;
      const [today] = getForecast(place, [], now).data.forecasts;
      // Without a forecast the limit is NaN, and no comparison with NaN holds, so the test fails
      // instead of passing unnoticed.
      expect(temperature).toBeLessThanOrEqual(today?.temperatureMax ?? NaN);
      expect(temperature).toBeGreaterThanOrEqual(today?.temperatureMin ?? NaN);
    }
  }
});
