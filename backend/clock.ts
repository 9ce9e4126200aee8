/** Days and times as the services write them, by the clock of whoever looks at the demo. */

export const timeText = (moment: Date) => moment.toLocaleString('sv-SE');

/** The time some minutes ago: "2027-01-31 09:20:00". */
export const timeBefore = (minutes = 0) => timeText(new Date(Date.now() - minutes * 60_000));

/** The day some days ago: "2027-01-31". */
export const dayBefore = (days = 0) => timeBefore(days * 24 * 60).slice(0, 10);

/** A time of a day, or now where that is still to come. */
export function timeOn(date: string, time: string) {
  const now = timeBefore();
  return `${date} ${time}` < now ? `${date} ${time}` : now;
}
