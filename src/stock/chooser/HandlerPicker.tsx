import { screenWidth } from '@/base/constStr';
import { Api } from '@/kit/Api';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { telling } from './telling';
import { TypedRow } from './TypedRow';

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
    <TypedRow title="经手人:" placeholder="输入经手人" value={value} onChangeText={onChange} isHasRightIcon />
  </MenuTriggerView>
);
