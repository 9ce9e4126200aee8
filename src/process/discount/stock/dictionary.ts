import type { FieldHttpParams, FormItem } from '@/workflow/parts';

/** Has the list behind a field ask as the form does, where that posts what the options depend on. */
export function asksLikeForm<Item extends Partial<FormItem>>(
  item: Item | undefined,
  { method, body }: FieldHttpParams,
) {
  if (!item || method !== 'post') return item;
  const { data } = body as { data: FormItem['requestParams'] };
  return Object.assign(item, {
    showSearchBox: false,
    postContainData: true,
    requestType: method,
    requestParams: data,
  });
}
