import { StyleSheet, Text } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { AppColor } from '@/base/theme';
import { Choice } from '@/kit/Choice';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { isMultiple } from '../../config/ConfigClass';
import type { AttributeClass, AttributeValue } from '../../config/records';
import { AttributeValueList, type ValueListParams } from './AttributeValueList';

export interface MorePropertyParams extends ValueListParams {
  /** The attribute with what is picked in it. */
  data: AttributeClass & { selData?: Partial<AttributeValue> | AttributeValue[] };
  /** Where the values are, in an address that ends in its query. */
  url: string;
  /** Gets the value, or the whole new pick where the attribute takes several. */
  callback(choice: AttributeValue | AttributeValue[]): void;
}

/** The values of an attribute that is chosen by its texts. */
export class MoreProperty extends AttributeValueList<MorePropertyParams> {
  override title = this.params.data.class_name;
  protected override searchBox = { placeholder: `请输入${this.title}名称` };
  protected override address = this.params.url;
  private readonly takesSeveral = isMultiple(this.params.data);
  private readonly choice = this.uses(new Choice<AttributeValue>(({ attri_name }) => attri_name));

  constructor(props: MoreProperty['props']) {
    super(props);
    for (const value of [this.params.data.selData ?? []].flat() as AttributeValue[]) {
      if (value.attri_name) this.choice.set(value, true);
    }
  }

  private finish(choice: AttributeValue | AttributeValue[]) {
    this.params.callback(choice);
    this.back();
  }

  private choose = (value: AttributeValue) =>
    this.takesSeveral ? this.choice.toggle(value) : this.finish(value);

  override renderRow = (value: AttributeValue) => {
    const isChosen = this.choice.has(value);
    return (
      <Touch
        onPress={() => this.choose(value)}
        aria-selected={isChosen}
        hitSlop={4}
        style={[styles.cell, isChosen && { borderColor: AppColor }]}
      >
        <Text numberOfLines={2} style={[styles.text, isChosen && { color: AppColor }]}>
          {value.attri_name}
        </Text>
      </Touch>
    );
  };

  protected override listLook() {
    return { numColumns: 3, contentContainerStyle: styles.grid };
  }

  protected override renderFooter() {
    return this.takesSeveral && <CusBottomButton onClick={() => this.finish(this.choice.rows)} />;
  }
}

const styles = StyleSheet.create({
  grid: { paddingHorizontal: 5 },
  cell: {
    width: (screenWidth - 40) / 3,
    height: 35,
    alignItems: 'center',
    justifyContent: 'center',
    marginHorizontal: 5,
    marginVertical: 4,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderColor: colours.outline,
    borderRadius: 4,
    backgroundColor: colours.white,
  },
  text: { ...text.value, textAlign: 'center' },
});
