import type { ReactNode } from 'react';
import { StyleSheet, Text, TextInput, View } from 'react-native';
import { screenWidth } from '@/base/constStr';
import type { Urls } from '@/base/records';
import type { Form } from '@/kit/Form';
import { colours } from '@/ui/colours';
import { NumberStepper } from '@/ui/NumberStepper';
import { OptionText } from '@/ui/popups/MenuOption';
import { FootButton } from '@/ui/press/FootButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { BaseSelModal } from '../kit/BaseSelModal';
import type { BaseDropData, DropOption, FittingLine } from '../records';
import { other } from './fittingRules';

/** As the server sends a model. */
type FittingModel = Pick<FittingLine, 'deliveryBaseDataName' | 'unit' | 'unitPrice'>;

interface FittingFormProps {
  form: Form<FittingLine>;
  /** The base as it is now. The user can't choose one where the plan has it already. */
  base?: DropOption;
  hasPlan: boolean;
  options: BaseDropData;
  urls?: Urls;
  onLoading(loading: boolean): void;
  onAdd(): void;
}

const noModel = { deliveryBaseDataName: undefined, unit: undefined, unitPrice: undefined };

const select = {
  rightIcon: { name: 'sanjiaoxingxia' },
  ContextMenuStyle: { width: screenWidth - 20 },
  style: { justifyContent: 'space-between' },
} as const;

/** One fitting, composed of what the lists offer. */
export function FittingForm({ form, base, hasPlan, options, urls, onLoading, onAdd }: FittingFormProps) {
  const line = form.values;
  const { deliveryTypeName, deliveryBaseDataName, deliveryBaseDataNameOther } = line;
  const isOther = deliveryTypeName === other;
  // It reads as the user typed it, and is still the one in the list.
  const model =
    deliveryBaseDataName === other
      ? { deliveryBaseDataName: deliveryBaseDataNameOther || other, option: other }
      : deliveryBaseDataName;

  const chooseModel = (model: FittingModel | string) => {
    if (typeof model !== 'string') return form.set({ ...noModel, ...model });
    const typed = isOther ? deliveryBaseDataNameOther : other;
    form.set({ ...noModel, deliveryBaseDataName: other, deliveryBaseDataNameOther: typed });
  };

  const drawModel = (model: FittingModel | string, isChosen: boolean) => {
    const name = typeof model === 'string' ? model : model.deliveryBaseDataName!;
    const drawn = <OptionText text={name} isCurrent={isChosen} />;
    if (name !== other || !isOther) return drawn;
    // The menu stays open for what he types.
    return (
      <Touch onPress={() => chooseModel(other)} style={styles.other}>
        {drawn}
        {isChosen && (
          <TextInput
            {...form.text('deliveryBaseDataNameOther')}
            placeholder="输入其他型号"
            placeholderTextColor={colours.hint}
            style={styles.typed}
          />
        )}
      </Touch>
    );
  };

  return (
    <View>
      <Row title="基地">
        <BaseSelModal
          {...select}
          data={options.product_base}
          label="label"
          valueLabel="value"
          currentValue={base}
          placeholder="选择基地"
          disabled={hasPlan}
          onSelect={(proBaseObj: DropOption) =>
            proBaseObj.value !== base?.value && form.set({ ...noModel, proBaseObj })
          }
        />
      </Row>
      <Row title="客户名称">
        <BaseSelModal
          {...select}
          url={urls?.dropdownCustome}
          retDataKey={{ list: 'list' }}
          label="customerName"
          valueLabel="customerNo"
          currentValue={line.customerInfo}
          placeholder="请选择客户名称"
          onSelect={(customerInfo) => {
            const { customerName, customerNo } = customerInfo;
            form.set({ customerInfo, customerName, customerNo });
          }}
        />
      </Row>
      <Row title="配件类别">
        <BaseSelModal
          {...select}
          data={options.fitting_type}
          label="label"
          currentValue={deliveryTypeName}
          placeholder="选择类别"
          onSelect={({ label, value }: DropOption) =>
            label !== deliveryTypeName &&
            form.set({
              ...noModel,
              deliveryBaseDataNameOther: undefined,
              deliveryTypeName: label,
              deliveryTypeId: value,
            })
          }
        />
      </Row>
      <Row title="型号">
        <BaseSelModal
          {...select}
          url={urls?.dropdownModel}
          queryParams={{
            parentId: line.deliveryTypeId,
            parentName: deliveryTypeName,
            proBase: base?.value,
          }}
          defaultHeadData={[other]}
          label="deliveryBaseDataName"
          valueLabel="option"
          currentValue={model}
          placeholder="选择型号"
          disabled={!base || !deliveryTypeName}
          disablePlaceholder={base ? '请先选择配件类别' : '请先选择基地'}
          changeLoadingCallback={onLoading}
          renderItem={drawModel}
          onSelect={chooseModel}
        />
      </Row>
      <Row title="用途">
        <BaseSelModal
          {...select}
          data={options.fitting_used}
          label="label"
          currentValue={line.used}
          placeholder="选择用途"
          onSelect={({ label }: DropOption) => form.set({ used: label })}
        />
      </Row>
      <Row title="数量">
        <View style={styles.count}>
          <NumberStepper
            cishu={line.numbers ?? 0}
            minValue={1}
            changedText={(numbers) => form.set({ numbers })}
          />
          <Text style={text.value}>{line.unit}</Text>
        </View>
      </Row>
      <FootButton text="添加" onPress={onAdd} style={styles.add} />
    </View>
  );
}

const Row = ({ title, children }: { title: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Text style={styles.title}>{title}</Text>
    <View style={styles.value}>{children}</View>
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 44,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderColor: colours.rule,
  },
  title: { ...text.label, width: 5 * text.label.fontSize },
  value: { flex: 1 },
  count: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  other: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  typed: { ...text.input, flex: 1, minWidth: 0, height: 32, padding: 0 },
  add: { alignSelf: 'center', width: '100%', marginTop: 12 },
});
