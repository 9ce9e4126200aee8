import { useState } from 'react';
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native';
import { screenHeight, screenWidth } from '@/base/constStr';
import type { Values } from '@/base/net/address';
import type { Pending } from '@/base/outcome';
import { tokenInQuery } from '@/kit/Api';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { BelowBar } from '@/ui/pickers/BelowBar';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { FootButton } from '@/ui/press/FootButton';
import { text } from '@/ui/text';

const attributes = {
  doorframe: '门框',
  colors: '花色',
  surfacemode: '表面方式',
  surfacecode: '表面代码',
};

type Attribute = keyof typeof attributes;

/** What the doors of the library are narrowed to. */
export type ProductFilter = Partial<Record<Attribute, string>>;

export const hasFilter = (filter: ProductFilter) =>
  Object.keys(attributes).some((name) => filter[name as Attribute]);

interface Opening {
  filter: ProductFilter;
  apply(filter: ProductFilter): void;
}

interface ProductFilterModalProps {
  /** The address of the options. */
  url: string;
}

/** Narrows the library by attributes of the doors. Nothing counts before it is applied. */
export class ProductFilterModal extends OpenedByRef<ProductFilterModalProps, Opening> {
  /** The button in the bar closes it as well. */
  show = (filter: ProductFilter, apply: Opening['apply']) =>
    this.state.isVisible ? this.close() : this.open({ filter, apply });

  private change = (filter: ProductFilter) =>
    this.setState(({ data }) => ({ data: data && { ...data, filter: { ...data.filter, ...filter } } }));

  private loadOptions = (url: string, fields: Values) => this.api.get(url, fields, tokenInQuery);

  private reset = () =>
    this.change({ doorframe: undefined, colors: undefined, surfacemode: undefined, surfacecode: undefined });

  override render() {
    const { isVisible, data } = this.state;
    return (
      <BelowBar visible={isVisible} onClose={this.close} onTapBeside={this.close} dim={0.4}>
        {data && (
          <View style={styles.panel}>
            {Object.entries(attributes).map(([name, title]) => (
              <FilterAttrDropDown
                key={name}
                name={name}
                title={title}
                url={this.props.url}
                value={data.filter[name as Attribute]}
                load={this.loadOptions}
                onSelect={(value) => this.change({ [name]: value })}
              />
            ))}
            <View style={styles.buttons}>
              <FootButton text="重置" onPress={this.reset} />
              <FootButton
                filled
                text="筛选"
                onPress={() => this.answer({ callback: () => data.apply(data.filter) })}
              />
            </View>
          </View>
        )}
      </BelowBar>
    );
  }
}

interface FilterAttrDropDownProps {
  name: string;
  title: string;
  url: string;
  value?: string;
  load(url: string, fields: Values): Pending<unknown>;
  onSelect(value: string): void;
}

const FilterAttrDropDown = ({ name, title, url, value, load, onSelect }: FilterAttrDropDownProps) => {
  const [isOpen, setIsOpen] = useState(false);
  const { width } = useWindowDimensions();
  return (
    <View style={styles.row}>
      <Text style={text.body}>{title}:</Text>
      <MenuTriggerView
        url={url}
        request={load}
        requestParams={{ attrtype: name, appver: 'v2' }}
        searchKeyName="searchkey"
        localFilter={false}
        placeholder="搜索关键字"
        currentValue={value}
        onSelect={onSelect}
        onOpen={() => setIsOpen(true)}
        onClose={() => setIsOpen(false)}
        maxHeight={0.3 * screenHeight}
        ContextMenuStyle={{ width: width - 20 }}
        style={styles.trigger}
      >
        <View style={styles.value}>
          <Text numberOfLines={1} style={[text.body, !value && styles.missing]}>
            {value || `请选择${title}`}
          </Text>
          <IconFont
            name={isOpen ? 'shang' : 'down'}
            size={14}
            color={isOpen ? colours.blue : colours.faint}
          />
        </View>
      </MenuTriggerView>
    </View>
  );
};

const styles = StyleSheet.create({
  panel: { width: screenWidth, minHeight: 0.3 * screenHeight, backgroundColor: colours.white },
  row: {
    ...basestyle.item_space_between_row,
    minHeight: 48,
    paddingLeft: 16,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  trigger: { flex: 1 },
  value: {
    ...basestyle.horizontal,
    gap: 6,
    justifyContent: 'flex-end',
    minHeight: 48,
    paddingHorizontal: 16,
  },
  missing: { color: colours.label },
  buttons: { ...basestyle.row, gap: 12, padding: 12 },
});
