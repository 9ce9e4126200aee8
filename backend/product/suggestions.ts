/*
 * Lets each user list, add and reword his own suggestions. All three go through one record store
 * kept per user. Adding stamps the time, while updating changes only the content.
 */
import { dayBefore, timeBefore } from '../clock.ts';
import { records } from '../records.ts';
import { on, service } from '../service.ts';
import { inQuery } from '../terms.ts';

/** What users suggest for the library, and what the maker answers. */
export const suggestions = service('/platform/products', { token: inQuery }, (world) => {
  // Reply fields are present only on an answered row, here the second.
  const mine = records(
    world,
    'suggestions',
    () => [
      { id: 1, content: '希望能按锁体筛选产品', create_time: `${dayBefore(1)} 10:20:00` },
      {
        id: 2,
        content: '云境系列缺少门套的图片',
        create_time: `${dayBefore(12)} 15:08:00`,
        reply_time: `${dayBefore(10)} 09:00:00`,
        reply_content: '已补充，感谢您的建议。',
      },
    ],
    { reply: ['list', 'count'], perUser: true },
  );
  // Shared by adding and updating, so both read content from the body. The const keeps 'body' a
  // literal type instead of a plain string.
  const whole = { token: inQuery, values: ['body' as const] };
  return {
    getSuggestionList: mine.list,
    addSuggestion: on(whole, (call) => {
      mine.add(call, { content: call.value('content'), create_time: timeBefore() });
      return null;
    }),
    updateSuggestion: on(
      whole,
      mine.change(({ value }) => ({ content: value('content') })),
    ),
  };
});
