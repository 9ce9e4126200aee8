import { isDataValid } from '@/base/isDataValid';
import { optionText, type Option } from '@/kit/options';
import type { FieldValues } from '../records';

/** Neither a list nor a plain value. */
export const isRecord = (value: unknown): value is FieldValues =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/** The text of a chosen option; undefined where none is. */
export const chosenText = (chosen: unknown, label = 'text') =>
  optionText(chosen as Option, { label }) || undefined;

/** A value of any kind as a line of a form shows it; empty when there is none. */
export function shownValue(content: unknown, label = 'text'): string {
  const linesOf = (options: Option[]) => options.map((option) => optionText(option, { label })).join('\n');
  if (Array.isArray(content)) return linesOf(content);
  if (!isRecord(content)) return String(content ?? '');

  const { children, extra, header, data, startDate, endDate } = content;
  if (isRecord(children)) return pathOf(content).join('-');
  if (isRecord(extra)) return [optionText(content, { label }), extra.value].filter(isDataValid).join('\n');
  if (header && Array.isArray(data)) return linesOf(data);
  if (startDate || endDate) return `${startDate || '-'} ~ ${endDate || '-'}`;
  return optionText(content, { label });
}

/** The texts from the top of a tree down to what was chosen in it. */
const pathOf = (node: unknown): string[] =>
  isRecord(node) ? [String(node.text ?? ''), ...pathOf(node.children)] : [];
