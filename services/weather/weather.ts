import { DateTime } from 'luxon';
import { afternoons, coldDays, type Condition, mildDays, NIGHT } from '../data/weather/conditions';
import { type WeatherPlace } from '../data/weather/places';

const zone = 'Europe/Berlin';

/** The weather changes every few days and moves from west to east. */
const DAYS_PER_CHANGE = 1.4;
const DEGREES_PER_DAY = 1.2;
const METRES_PER_DEGREE = 150;

/** From 1 at the warmest hour (15:00) to -1 at the coldest (3:00). */
const sun = (hour: number): number => Math.cos(((hour - 15) / 12) * Math.PI);

const startOfDay = (at: number): DateTime => DateTime.fromMillis(at, { zone }).startOf('day');

const warmth = (place: WeatherPlace, day: DateTime): number => {
  const month = afternoons[day.month - 1] ?? 0;
  const next = afternoons[day.month % 12] ?? 0;
  const share = (day.day - 1) / 31;
  const swing = 3 * Math.sin(day.ordinal / 4);
  return month + share * (next - month) + swing - place.coordinate.altitude / METRES_PER_DEGREE;
};

/** The condition in a quarter of a day. Places further east reach each condition later. */
const conditionOf = (place: WeatherPlace, day: DateTime, part = 0): Condition => {
  const list = warmth(place, day) < 4 ? coldDays : mildDays;
  const days = day.toMillis() / 86_400_000 + part / 4;
  const step = Math.floor((days - place.coordinate.longitude / DEGREES_PER_DAY) / DAYS_PER_CHANGE);
  const condition = list[((step % list.length) + list.length) % list.length];
  if (!condition) throw new Error('No weather');
  return condition;
};

/** The main condition of a day, which also decides how warm it gets. */
const mainOf = (place: WeatherPlace, day: DateTime) => {
  const main = conditionOf(place, day, 1);
  return { main, max: warmth(place, day) - main.cooler };
};

const forecastOf = (place: WeatherPlace, day: DateTime) => {
  const { main, max } = mainOf(place, day);
  const [precipitationProbability, precipitation] = main.rain;
  const status = (part: number) => ({ id: conditionOf(place, day, part).forecast });
  const night = conditionOf(place, day, 3);
  return {
    date: day.toFormat("yyyy-MM-dd'T'00:00:00"),
    status: { id: main.forecast },
    statusMorning: status(0),
    statusAfternoon: status(1),
    statusEvening: status(2),
    statusNight: { id: night.night ?? night.forecast + 100 },
    temperatureMax: Math.round(max),
    temperatureMin: Math.round(max - NIGHT),
    precipitationProbability,
    precipitation,
  };
};

/** The requested days, or today and the next three. */
export const getForecast = (place: WeatherPlace, dates: readonly string[], at: number) => {
  const today = startOfDay(at);
  const days =
    dates.length > 0
      ? dates.map((date) => DateTime.fromISO(date, { zone })).filter(({ isValid }) => isValid)
      : [0, 1, 2, 3].map((count) => today.plus({ days: count }));
  return { place, data: { forecasts: days.map((day) => forecastOf(place, day)) } };
};

export const getCurrent = (place: WeatherPlace, at: number) => {
  const time = DateTime.fromMillis(at, { zone });
  const day = time.startOf('day');
  const condition = conditionOf(place, day, Math.floor(time.hour / 6));
  const middle = mainOf(place, day).max - NIGHT / 2;
  const exact = middle + (NIGHT / 2) * sun(time.hour + time.minute / 60);
  // The day's limits are rounded to whole degrees.
  const { temperatureMin, temperatureMax } = forecastOf(place, day);
  const temperature = Math.min(temperatureMax, Math.max(temperatureMin, Math.round(exact * 2) / 2));
  return { data: { status: { id: condition.current }, temperature } };
};
