import { useState } from 'react';
import type { AddressValue, FormItem } from './FormItem';
import { ListRowField } from './ListRowField';
import { isRecord } from './shownValue';

/** An address: the region, which is picked, and below it what is typed. */
export function AddressField(item: Partial<FormItem>) {
  const { title = '', content, disabled, notRequired, titleStyle, hasBottomLine, style } = item;
  const address: AddressValue | undefined = isRecord(content) ? content : undefined;
  // Until a region is picked there is no address that could hold the rest.
  const [typed, setTyped] = useState('');
  const detail = address?.detail ?? typed;
  const type = (text: string) => {
    setTyped(text);
    if (address) item.onChangeText?.({ ...address, detail: text });
  };
  const detailTitle = `${title}详情`;
  return (
    <>
      <ListRowField
        showType="onPress"
        {...item}
        placeholder={item.placeholder || `选择${title}`}
        content={[address?.province, address?.city, address?.county].join('')}
        onPress={() => item.onPress?.(detail)}
        hasBottomLine
      />
      <ListRowField
        {...{ disabled, notRequired, titleStyle, hasBottomLine, style }}
        title={detailTitle}
        showType={disabled ? 'text' : 'input'}
        content={detail}
        placeholder={disabled ? '-' : `请输入${detailTitle}`}
        maxLength={32}
        onChangeText={type}
      />
    </>
  );
}
