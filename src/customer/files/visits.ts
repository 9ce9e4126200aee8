import type { RelationRecord } from '../records';

const yearOf = ({ visitTime }: RelationRecord) => visitTime?.split('-')[0] ?? '';

/** The year above a timeline, and beside each visit the year that begins with it. */
export function yearsOn(visits: RelationRecord[]) {
  const years = visits.map(yearOf);
  return {
    first: years[0] ?? '',
    marks: years.map((year, index) => (index > 0 && year !== years[index - 1] ? year : '')),
  };
}

const palette = ['#2F6FD0', '#B86A00', '#1C8A5A', '#C8434A', '#6A55D8', '#00798A'];

/** A purpose has the same colour wherever it stands. The server may add others. */
export function getRelationBaseColor(purpose?: string | null) {
  const sum = [...(purpose ?? '')].reduce((codes, letter) => codes + letter.codePointAt(0)!, 0);
  return palette[sum % palette.length]!;
}
