import type { AddressValue, FormItem } from './FormItem';
import { ListRowField } from './ListRowField';
import { isRecord } from './shownValue';

/** An address: the region, which is picked, and below it what is typed. */
export function AddressField(item: Partial<FormItem>) {
  const { title = '', content, disabled, notRequired, titleStyle, hasBottomLine, style } = item;
  const address: AddressValue = isRecord(content) ? content : {};
  const { province, city, county, detail = '' } = address;
  const type = (text: string) =>
    item.onChangeText?.(text || province ? { ...address, detail: text } : undefined);
  const detailTitle = `${title}详情`;
  return (
    <>
      <ListRowField
        showType="onPress"
        {...item}
        placeholder={item.placeholder || `选择${title}`}
        content={[province, city, county].join('')}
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
