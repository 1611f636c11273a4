/** Keeps the line's height when it is empty; a browser would drop an ordinary space. */
const EMPTY_LINE = '\u00A0';

/** "4:59"; rounded to whole seconds first, so that a minute never has 60 of them. */
export const formatTimeLeft = (milliseconds: number): string => {
  if (milliseconds <= 0) return EMPTY_LINE;
  const seconds = Math.round(milliseconds / 1000);
  return `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
};

/** In the listener's own time zone: abroad, the station's time would be that of another night. */
const toLocalClock = (time: number): string =>
  new Date(time).toLocaleTimeString('de', { hour: '2-digit', minute: '2-digit' });

/** Screen readers get the end time, because a countdown would be outdated when it is read. */
export const describeTimer = (name: string, end: number | undefined): string =>
  end ? `${name} bis ${toLocalClock(end)} Uhr` : name;
