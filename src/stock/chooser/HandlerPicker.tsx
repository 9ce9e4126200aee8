import { screenWidth } from '@/base/constStr';
import { Api } from '@/kit/Api';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { ASListRow } from '@/ui/rows/ASListRow';
import { telling } from './telling';

interface HandlerPickerProps {
  /** Of the list of names. */
  url: string;
  value: string;
  onChange(name: string): void;
  /** Stands behind the hint of the search. */
  title?: string;
}

const api = new Api();
const loadHandlers = (url: string) => telling(api.get(url), (text) => `经手人数据获取失败！${text}`);

/** Who handles a sale: a typed name, or one of the list. */
export const HandlerPicker = ({ url, value, onChange, title = '' }: HandlerPickerProps) => (
  <MenuTriggerView
    url={url}
    request={loadHandlers}
    label="NAME"
    currentValue={value}
    onSelect={({ NAME }) => onChange(NAME)}
    placeholderSearch={`输入关键字筛选${title}`}
    ContextMenuStyle={{ marginLeft: 10, width: screenWidth - 20 }}
  >
    <ASListRow
      title="经手人:"
      showType="input"
      placeholder="输入经手人"
      content={value}
      value={value}
      onChangeText={onChange}
      isHasRightIcon
    />
  </MenuTriggerView>
);
