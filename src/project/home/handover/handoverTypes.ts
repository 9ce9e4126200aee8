/** Which of its managers a project changes. */
export type HandoverType = 'isProHandover' | 'isBusinessHandover';

export const handoverTitles: Record<HandoverType, string> = {
  isProHandover: '项目经理移交',
  isBusinessHandover: '业务经理移交',
};
