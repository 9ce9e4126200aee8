import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { Latest } from '@/base/outcome';
import { Api } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import type { Option } from '@/kit/options';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { MenuTriggerView, type MenuTriggerViewProps } from '@/ui/popups/MenuTriggerView';
import { text } from '@/ui/text';
import { workflowByHeaders } from '../fetchHttpData';

const service = new Api(workflowByHeaders);

/** Searches with every change of the text: on the workflow service, or as the caller does. */
class SearchMenu extends MenuTriggerView {
  private readonly search = new Latest();

  protected override changeFilterKey(text: string) {
    this.doSearch(text);
  }

  protected override doSearch(text: string) {
    const { searchUrl, changeFilterKey, data } = this.props;
    if (searchUrl) void this.searchService(searchUrl, text);
    else if (changeFilterKey) this.showFound(changeFilterKey(text, data ?? []) ?? []);
    else super.doSearch(text);
  }

  private async searchService(searchUrl: string, searchKey: string) {
    const reply = await this.search.run(service.get<Option[]>(searchUrl, { searchKey }));
    this.showFound(listOf(reply.ok && reply.data));
  }

  override componentWillUnmount() {
    this.search.abort();
    super.componentWillUnmount();
  }
}

export interface MenuViewProps extends Pick<
  MenuTriggerViewProps,
  'data' | 'searchUrl' | 'changeFilterKey' | 'onSelect' | 'disabled' | 'placeholder'
> {
  title?: string;
  value?: string | number | null;
  /** Where an option that is a record holds its text. */
  labelName?: string;
}

/** A box that shows the chosen option and opens the list of all. */
export function MenuView({ title = '', value, labelName = 'text', onSelect, ...menu }: MenuViewProps) {
  const { placeholder, disabled } = menu;
  return (
    <SearchMenu
      {...menu}
      label={labelName}
      currentValue={value}
      onSelect={(option) => onSelect?.(option)}
      showSearchBox
      toastText="未查询到相关信息!"
      ContextMenuStyle={styles.menu}
    >
      <View style={styles.box}>
        <Text numberOfLines={2} style={[text.value, styles.text, !value && styles.hint]}>
          {value || placeholder || `选择${title}`}
        </Text>
        {!disabled && <IconFont name="sanjiaoxingxia" size={Size(10)} color={colours.label} />}
      </View>
    </SearchMenu>
  );
}

/** Around what the user can change in a cell. */
export const editorFrame = {
  minHeight: 32,
  paddingHorizontal: 8,
  paddingVertical: 4,
  borderWidth: 1,
  borderRadius: 4,
  borderColor: '#D4DBE3',
} as const;

const styles = StyleSheet.create({
  menu: { width: '90%' },
  box: { flexDirection: 'row', alignItems: 'center', gap: 4, ...editorFrame },
  text: { flex: 1 },
  hint: { color: colours.faint },
});
