import type { Loadable } from '@/kit/Content';
import type { Row } from './rows';

/** The row of a choice; where its options failed to load, one that loads them again. */
export const orRetry = <Values>(
  options: Loadable,
  row: Row<Values>,
  retry: () => unknown = () => options.reload(),
): Row<Values> =>
  options.phase === 'failed'
    ? ({ ...row, kind: 'pick', hint: '加载失败，点击重试', pick: retry } as Row<Values>)
    : row;

/** Why nothing can be chosen yet: `locked: untilLoaded(this.types)`. */
export const untilLoaded = ({ phase }: Loadable) => phase === 'loading' && '正在加载，请稍候';
