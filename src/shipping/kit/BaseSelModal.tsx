import { useEffect, useRef, type ReactNode } from 'react';
import { StyleSheet, Text, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import type { Values } from '@/base/net/address';
import { Api } from '@/kit/Api';
import { optionText, type Option } from '@/kit/options';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import type { GlyphName } from '@/ui/icons/glyphs';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { text } from '@/ui/text';
import { Toast } from '@/ui/Toast';
import { shipping } from '../shipping';

interface BaseSelModalProps {
  /** Where the options come from, page by page. Without it they are those of `data`. */
  url?: string;
  /** What each request adds. With `noPageParam` it is all that is sent, and may be a list. */
  queryParams?: Values | unknown[];
  requestType?: 'get' | 'post';
  /** The server sends all options at once. */
  noPageParam?: boolean;
  searchKeyName?: string;
  formatSearchKey?(text: string): unknown;
  retDataKey?: { list?: string; total?: string };
  defaultHeadData?: Option[];
  data?: Option[] | null;
  label?: string;
  /** Tells the options apart, if that is not their text. */
  valueLabel?: string;
  /** The current choice is a text, whatever tells the options apart. */
  checkSelWithLabel?: boolean;
  /** With `multiCheck` a list. */
  currentValue?: Option | Option[] | null;
  multiCheck?: boolean;
  onSelect?(option: any): void;
  /** Chooses by itself where there is no other option. */
  initFirstValue?: boolean;
  renderItem?(option: any, isSelected: boolean): ReactNode;
  /** The search looks through the loaded options. */
  localFilter?: boolean;
  disabled?: boolean;
  placeholder?: string;
  disablePlaceholder?: string;
  /** True while the options load anew for other `queryParams`. */
  changeLoadingCallback?(loading: boolean): void;
  ContextMenuStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  rightIcon?: { name: GlyphName; color?: string; style?: StyleProp<TextStyle> };
}

const api = new Api(shipping);

/** A field that shows a choice and opens a menu of options, its own or those of the order system. */
export function BaseSelModal({
  url,
  queryParams,
  requestType = 'post',
  noPageParam,
  searchKeyName = 'name',
  formatSearchKey = (text) => text,
  retDataKey,
  defaultHeadData = [],
  label,
  valueLabel,
  checkSelWithLabel,
  currentValue,
  onSelect,
  initFirstValue,
  renderItem,
  localFilter = noPageParam,
  disabled,
  placeholder = '请选择',
  disablePlaceholder = placeholder,
  changeLoadingCallback,
  textStyle,
  rightIcon,
  ...menu
}: BaseSelModalProps) {
  const list = retDataKey?.list ?? 'comboList';
  const params = JSON.stringify(queryParams) ?? '';
  const askedWith = useRef(params);
  const reload = useRef<() => void>(undefined);
  // The screen must not wait for what nobody will show.
  useEffect(() => () => reload.current?.(), []);

  const request = (address: string, { page, pageSize, searchKey }: Values) => {
    const body = noPageParam
      ? (queryParams ?? {})
      : { [searchKeyName]: formatSearchKey(String(searchKey)), pages: page, page, pageSize, ...queryParams };
    if (askedWith.current !== params) {
      changeLoadingCallback?.(true);
      reload.current = () => changeLoadingCallback?.(false);
    }
    askedWith.current = params;
    const reply =
      requestType === 'get' ? api.get<any>(address, body as Values) : api.post<any>(address, body);
    // A request that a newer one replaces never comes to this.
    void reply.then((outcome) => {
      reload.current?.();
      reload.current = undefined;
      if (!outcome.ok) return Toast.show(outcome.text);
      const options = [
        ...defaultHeadData,
        ...((Array.isArray(outcome.data) ? outcome.data : outcome.data?.[list]) ?? []),
      ];
      if (initFirstValue && page === 1 && !searchKey && options.length === 1) onSelect?.(options[0]);
    });
    return reply;
  };

  const chosen = [currentValue ?? []].flat();
  const shown = chosen.map((option) => optionText(option, { label })).join(',');
  return (
    <MenuTriggerView
      {...menu}
      url={url}
      request={request}
      requestParams={{ queryParams }}
      retDataKey={{ list, total: retDataKey?.total }}
      defaultHeadData={defaultHeadData}
      label={label}
      valueLabel={checkSelWithLabel ? undefined : valueLabel}
      currentValue={currentValue}
      onSelect={onSelect}
      renderOptionRow={renderItem && ((option, _, isCurrent) => renderItem(option, isCurrent))}
      localFilter={localFilter}
      disabled={disabled}
      closeClearFilter
      style={[styles.field, menu.style]}
    >
      <Text numberOfLines={1} style={[styles.text, !shown && styles.empty, textStyle]}>
        {shown || (disabled ? disablePlaceholder : placeholder)}
      </Text>
      {rightIcon && !disabled && <IconFont size={10} color={colours.faint} {...rightIcon} />}
    </MenuTriggerView>
  );
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 36 },
  text: { ...text.value, flexShrink: 1 },
  empty: { color: colours.hint },
});
