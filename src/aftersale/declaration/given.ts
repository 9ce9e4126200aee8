import { isDataValid } from '@/base/isDataValid';

/** "无" is no answer where one is asked for. */
export const isGiven = (value?: string) => isDataValid(value?.trim()) && value?.trim() !== '无';

/** What a case keeps as a number, as a form holds it. */
export const textOf = (value?: string | number | null) => (isDataValid(value) ? String(value) : '');
