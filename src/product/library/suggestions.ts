import type { Api } from '@/kit/Api';
import { tokenInQuery } from '@/kit/Api';
import type { FormQuestion } from '@/ui/form/askForm';

/** What a user suggests for the library, with the answer of the maker. */
export interface SuggestionRecord {
  id: number | string;
  content: string;
  create_time?: string;
  reply_time?: string;
  reply_content?: string;
}

/** Asks for a new suggestion, or for another text of one. */
export function suggestionForm(api: Api, suggestion?: SuggestionRecord): FormQuestion<{ content: string }> {
  const title = suggestion ? '修改' : '新增';
  return {
    title,
    start: { content: suggestion?.content ?? '' },
    of: String(suggestion?.id ?? ''),
    rows: () => [
      {
        kind: 'text',
        title: '建议内容',
        field: 'content',
        hint: '请输入优化建议...',
        multiline: true,
        required: false,
      },
    ],
    wait: '',
    send: ({ content }) =>
      api.post(
        suggestion ? 'updateSuggestion' : 'addSuggestion',
        { id: suggestion?.id, content },
        tokenInQuery,
      ),
    done: `${title}成功！`,
    failed: (reason) => `${title}失败！${reason}`,
  };
}
