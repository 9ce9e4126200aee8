import { RemoteMenuTrigger } from '@/ui/popups/RemoteMenuTrigger';
import { ChoiceRow } from '../FieldRow';
import type { DrawnItem } from '../FormItem';
import { optionsOf } from './optionsOf';

interface SelectFieldProps extends Partial<DrawnItem> {
  value?: string;
}

/** One option of a list, which can be searched on the server. */
export function SelectField(item: SelectFieldProps) {
  const { value, disabledFun, formData } = item;
  return (
    <RemoteMenuTrigger
      toastText="未查询到相关信息!"
      placeholderSearch="搜索关键字..."
      minHeight={300}
      closeClearFilter
      ContextMenuStyle={besideRow}
      {...item}
      style={undefined}
      showSearchBox={Boolean(item.showSearchBox ?? true)}
      data={optionsOf(item)}
      url={item.url ?? undefined}
      label={item.labelName ?? 'text'}
      currentValue={value}
      disabled={disabledFun ? disabledFun(formData) : Boolean(item.disabled)}
      onDisabledPress={() => item.disabledToast?.(formData)}
      onSelect={(option) => item.onSelect?.(option)}
    >
      <ChoiceRow item={item} chosen={value} />
    </RemoteMenuTrigger>
  );
}

/** A list as wide as the row that opens it. */
export const besideRow = { width: '90%', marginLeft: -6 } as const;
