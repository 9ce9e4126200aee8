import { asWritten, getStrTime, type DateText } from './dateTexts';
import { dayNumber } from './days';
import { parseDate } from './parseDate';

const hourNumber = (date: Date) => dayNumber(date) * 24 + date.getHours();

function dayText(text: DateText) {
  const date = parseDate(text);
  const written = /^\d{4}-(\d{1,2}-\d{1,2})/.exec(text ?? '');
  if (!date || !written) return asWritten(text);
  const daysAgo = dayNumber(new Date()) - dayNumber(date);
  return ['今天', '昨天'][daysAgo] ?? written[1]!;
}

/** "今天", "昨天" or the month and day, on request with the time beside it. */
export function getDateData(text: DateText): string;
export function getDateData(text: DateText, withTime: true): { date: string; time: string };
export function getDateData(text: DateText, withTime?: true) {
  return withTime ? { date: dayText(text), time: getStrTime(text) } : dayText(text);
}

/** Each unit of an age: its number in the calendar, and how far a date has come inside it. */
const units: [name: string, number: (date: Date) => number, inside: (date: Date) => number][] = [
  ['年前', (date) => date.getFullYear(), (date) => date.getMonth()],
  ['个月前', (date) => date.getFullYear() * 12 + date.getMonth(), (date) => date.getDate()],
  ['天前', dayNumber, (date) => date.getHours()],
  ['小时前', hourNumber, (date) => date.getMinutes()],
  ['分钟前', (date) => hourNumber(date) * 60 + date.getMinutes(), () => 0],
];

/** The age of a comment in the largest unit that has passed since; one turn of the calendar alone is no year yet. */
export function getNewsCommentTime(text: DateText) {
  const date = parseDate(text);
  if (!date) return asWritten(text);
  const now = new Date();
  for (const [name, number, inside] of units) {
    const passed = number(now) - number(date);
    if (passed > 1 || (passed === 1 && inside(now) >= inside(date))) return passed + name;
  }
  return '刚刚';
}
