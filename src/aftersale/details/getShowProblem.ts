import { listOf } from '@/kit/listOf';

/** A line for each problem. */
export const getShowProblem = (problems?: string[] | null) => listOf(problems).join('\n');
