type RecordOf = Record<string, unknown>;

const isRecord = (value: unknown): value is RecordOf =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** Takes these members out of every line that a record holds. */
function linesWithout(record: RecordOf, names: string[]): RecordOf {
  const shorten = (line: unknown) =>
    isRecord(line)
      ? Object.fromEntries(Object.entries(line).filter(([name]) => !names.includes(name)))
      : line;
  return Object.fromEntries(
    Object.entries(record).map(([name, value]) => [name, Array.isArray(value) ? value.map(shorten) : value]),
  );
}

export const withoutLineIds = (record: RecordOf) => linesWithout(record, ['id']);

/** An old application as the beginning of a new one. A server that saves by id would change the old one. */
export const asNew = ({ id, contractNo, createTime, ...record }: RecordOf) =>
  linesWithout(record, ['id', 'contractNo']);
