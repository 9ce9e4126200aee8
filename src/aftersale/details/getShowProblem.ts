/** A line for each problem. */
export const getShowProblem = (problems?: string[] | null) => (problems ?? []).join('\n');
