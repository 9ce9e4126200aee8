import { Component, createRef } from 'react';
import { Keyboard, View } from 'react-native';
import { checkPrice } from '@/base/tools/checks';
import { listOf } from '@/kit/listOf';
import type { Form } from '@/kit/Form';
import { DatePickerModal } from '@/ui/pickers/DatePickerModal';
import { IDListRow } from '@/ui/rows/IDListRow';
import { Toast } from '@/ui/Toast';
import { isPast } from './dates';
import { MenuRow } from './MenuRow';
import {
  changePayWay,
  choices,
  paysNothing,
  type ChoiceField,
  type Choices,
  type ConfirmForm,
  type OrderContext,
} from './orderForm';
import { wantsNatureRemark, wantsUse } from './problemOf';
import type { SelOption } from './records';

interface OrderTermsProps {
  form: Form<ConfirmForm>;
  order: OrderContext;
  onChoose(choices: Choices): void;
  /** The way to pay or the tax has changed, and with it the total. */
  onTotalChange(): void;
}

const taxTypes = [
  { id: 1, name: '含税' },
  { id: 0, name: '不含税' },
];

/** The commercial terms of an order, which the staff settles. */
export class OrderTerms extends Component<OrderTermsProps> {
  private readonly datePicker = createRef<DatePickerModal>();

  private choose(field: ChoiceField, option: SelOption) {
    const { form, onChoose, onTotalChange } = this.props;
    const isOther = option.id !== form.values.pre_payment_type?.id;
    onChoose({ [field]: option });
    if (field !== 'pre_payment_type' || !isOther) return;
    form.set(changePayWay(form.values, option));
    onTotalChange();
  }

  private setPayPrice = (text: string) => {
    const { form } = this.props;
    const { pre_payment_type, pre_payment_amount } = form.values;
    if (!paysNothing(pre_payment_type)) {
      form.set({ pre_payment_amount: checkPrice(text, pre_payment_amount) });
    }
  };

  private changeShuiType = ({ id }: (typeof taxTypes)[number]) => {
    const { form, onTotalChange } = this.props;
    if (id === Number(form.values.is_tax)) return;
    form.set({ is_tax: id });
    onTotalChange();
  };

  private editDate = () => {
    Keyboard.dismiss();
    const { pay_date } = this.props.form.values;
    this.datePicker.current?.open(pay_date, this.onDateChanged, { titleIOS: '开工日期' });
  };

  private onDateChanged = (pay_date: string) => {
    if (pay_date === this.props.form.values.pay_date) return;
    if (isPast(pay_date)) return Toast.show('所选时间有误');
    this.props.form.set({ pay_date });
  };

  private renderChoice(field: ChoiceField, isMust = true) {
    const { form, order } = this.props;
    const { list, title } = choices[field];
    const options = listOf(order.info.seloption?.[list]);
    const chosen = form.values[field];
    // Some lists are only offered for some orders.
    if (!options.length && !chosen) return null;
    return (
      <MenuRow
        isMust={isMust}
        title={title}
        label={field}
        content={chosen?.[field] as string}
        menuList={options}
        onPress={(option: SelOption) => this.choose(field, option)}
      />
    );
  }

  override render() {
    const { form } = this.props;
    const { pay_date, is_tax, pre_payment_type, pre_payment_amount, order_nature_remark } = form.values;
    return (
      <>
        <View>
          {this.renderChoice('delivery_type')}
          {this.renderChoice('delivery_way')}
          <IDListRow
            title="开工日期"
            showType="onPress"
            content={pay_date}
            placeholder="请选择"
            isHasRightIcon
            onPress={this.editDate}
          />
        </View>
        <View>
          {this.renderChoice('pre_payment_type')}
          <IDListRow
            isMust={!paysNothing(pre_payment_type)}
            title="预付款金额"
            showType="input"
            content={pre_payment_amount}
            value={pre_payment_amount}
            editable={!paysNothing(pre_payment_type)}
            selectTextOnFocus
            keyboardType="numeric"
            onChangeText={this.setPayPrice}
          />
          <MenuRow
            title="是否含税"
            label="name"
            content={taxTypes.find(({ id }) => id === Number(is_tax))?.name}
            menuList={taxTypes}
            onPress={this.changeShuiType}
          />
        </View>
        <View>
          {this.renderChoice('order_catergery')}
          {this.renderChoice('business_type')}
          {this.renderChoice('order_used', wantsUse(form.values))}
          {this.renderChoice('order_nature')}
          <IDListRow
            {...form.text('order_nature_remark')}
            content={order_nature_remark}
            isMust={wantsNatureRemark(form.values)}
            title="备注说明"
            showType="input"
            placeholder="请输入备注说明"
          />
        </View>
        <DatePickerModal ref={this.datePicker} />
      </>
    );
  }
}
