import { colours } from '@/ui/colours';
import type { ProjectReportRecord } from './filing';

const blue = '#15C6F1';
const green = '#37D88A';
const grey = '#D8D8D8';

/** Passed or not, as the service numbers it. */
export type AuditResult = '1' | '2';

interface ReportState {
  color: string;
  /** How far it has come, from 0, and whether it was stopped there. */
  step?: number;
  failed?: boolean;
  /** What its next audit is about, and what that one begins with. */
  audit?: '冲突' | '开票';
  result?: AuditResult;
}

/** By the code of the state. */
const states: Record<number, ReportState> = {
  0: { color: blue, step: 0, audit: '冲突' },
  1: { color: green, step: 1, audit: '开票', result: '1' },
  2: { color: colours.orange, step: 1, failed: true, audit: '冲突', result: '2' },
  3: { color: green },
  4: { color: grey },
  5: { color: grey, step: 2 },
  7: { color: green, step: 2, audit: '开票', result: '1' },
  8: { color: colours.orange, step: 2, failed: true, audit: '开票', result: '2' },
};

/** The service sends the code as a number or as a text. */
export const stateOf = ({ report_state_value: code }: ProjectReportRecord): ReportState =>
  states[parseInt(String(code))] ?? { color: blue };

export const auditTitle = (report: ProjectReportRecord) => `${stateOf(report).audit ?? ''}审核`;

const colourOfText: Record<string, string> = {
  待审核: blue,
  已通过: green,
  未通过: colours.orange,
  优先级失效: grey,
};

/** The colour of a state where its text alone counts. */
export const stateColour = (state = '') => colourOfText[state] ?? blue;

/** The colours of the parts of one step in the progress bar. */
export interface StepColours {
  step: string;
  text: string;
  /** The line to the next step. */
  next: string;
}

const pale = '#EFF2F6';

export function stepColours(report: ProjectReportRecord, step: number, last: number): StepColours {
  const { step: current = -1, failed } = stateOf(report);
  const isStopped = (at: number) => Boolean(failed) && at === current;
  const tone = (at: number, none: string) =>
    isStopped(at) ? colours.orange : at <= current ? colours.blue : none;
  const isThrough = current === last && !failed;
  return {
    step: tone(step, pale),
    text: tone(step, colours.faint),
    next: step < last ? tone(step + 1, pale) : isThrough ? colours.blue : pale,
  };
}
