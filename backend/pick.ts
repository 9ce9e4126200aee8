/** A value for each index: after the last one the first comes again. */
export const pick = <T>(values: readonly T[], index: number) => values[index % values.length]!;
