import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { PluginList } from '@/base/native/PluginList';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { chipStyles } from '@/ui/pickers/Chip';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { attributes, isOffered, type Combination, type EncyclopediaConditions } from './conditions';
import { encyclopedia, type Kind } from './encyclopedia';

interface ProductFilterParams {
  url: string;
  /** The address of the products. */
  searchUrl: string;
  typeArr: Kind[];
}

const count = (values: object) => PluginList.eventCountWithAttributes('vkq_products', { ...values });

/** Narrows the doors of the catalogue by three attributes, with the values that still lead to a door. */
export class ProductFilter extends Screen<ProductFilterParams, Partial<Combination>> {
  override title = '筛选';
  override state: Partial<Combination> = {};
  protected override backend = encyclopedia;
  private readonly conditions = this.loads<EncyclopediaConditions>(() => this.api.get(this.params.url));

  protected override opened() {
    count({ type: '图片详情' });
  }

  private choose = (attribute: keyof Combination, value: string) =>
    this.setState({ [attribute]: this.state[attribute] === value ? '' : value });

  private confirm = () => {
    const { menleixh = '', menkanghd: menkuanghd = '', biaomianfs = '' } = this.state;
    if (!menleixh && !menkuanghd && !biaomianfs) return this.tell('请选择筛选条件');
    count({ sel_menleixh: menleixh });
    count({ sel_menkuanghd: menkuanghd });
    count({ sel_biaomianfs: biaomianfs });
    count({ sel_all: `${menleixh}:${menkuanghd}:${biaomianfs}` });
    const { searchUrl: url, typeArr } = this.params;
    this.push('productsList', {
      url,
      title: '筛选',
      searchData: { menleixh, menkuanghd, biaomianfs },
      typeArr,
    });
  };

  private renderValue = (attribute: keyof Combination, value: string) => {
    const isChosen = this.state[attribute] === value;
    const isOpen = isChosen || isOffered(listOf(this.conditions.data?.list), this.state, attribute, value);
    const color = isChosen ? '#ff5400' : isOpen ? '#888888' : '#cdcdcd';
    return (
      <Touch
        key={value}
        role="radio"
        aria-checked={isChosen}
        disabled={!isOpen}
        onPress={() => this.choose(attribute, value)}
        style={[styles.value, { borderColor: color }]}
      >
        <Text style={[text.body, { color }]}>{value}</Text>
      </Touch>
    );
  };

  private renderAttribute = (attribute: keyof Combination, index: number) => {
    const { name, option } = this.conditions.data?.attr?.[index] ?? {};
    return (
      name && (
        <View key={attribute} style={styles.group}>
          <Text style={text.label}>{name}：</Text>
          <View style={chipStyles.chips}>
            {listOf(option).map(({ option_value }) => this.renderValue(attribute, option_value))}
          </View>
        </View>
      )
    );
  };

  protected override renderContent() {
    return this.renderLoadable(this.conditions, () => (
      <>
        <ScrollView style={basestyle.scrollview}>{attributes.map(this.renderAttribute)}</ScrollView>
        <CusBottomButton text="确认" onClick={this.confirm} />
      </>
    ));
  }
}

const styles = StyleSheet.create({
  group: { gap: 10, marginBottom: 10, padding: 12, backgroundColor: colours.white },
  value: {
    minWidth: 75,
    minHeight: 32,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 8,
    borderWidth: 1,
    borderRadius: 3,
  },
});
