import { StyleSheet, Text } from 'react-native';
import { convertToBigNumber } from '@/base/tools/chineseNumbers';
import { leadingNumber, money, sum } from '@/kit/money';
import { colours } from '@/ui/colours';
import { text } from '@/ui/text';
import { WorkflowApplyForm, type BoxRow, type FieldKey, type FormItem } from '@/workflow/parts';
import { exitNote, type ExitNote, type PaymentMethod } from './exitNote';

export class ExiteNoteAdd extends WorkflowApplyForm<ExitNote> {
  protected override process = exitNote;

  protected override buildEvent(item: FormItem<ExitNote>, form: ExitNote, inListBox = false) {
    super.buildEvent(item, form, inListBox);
    const { wfBase, wfReceivingDept, wfReceiveWay } = form;
    const way = wfReceiveWay?.text;
    switch (item.postLabel) {
      case 'wfOpeningBank':
        item.notRequired = way !== '银行卡';
        break;
      case 'wfReceiveImages':
        item.notRequired = way !== '微信' && way !== '支付宝';
        break;
      case 'wfLpLoadingType':
        item.notRequired = false;
        item.checkIsHidden = () => wfBase?.text !== '澜坪' || wfReceivingDept !== '物流管理部';
        break;
      case 'wfAccountNumber':
      case 'lbAccountNumber':
        item.isBankAccount = true;
        break;
      case 'lbPaymentMethod':
        item.renderOptionRow = renderPayTypeOptionRow;
        break;
      case 'lbAmount':
        item.onBoxChange = (_, __, rows) => this.calcExpenseTotalMoney(rows);
        break;
      case 'wfExpenseTotalMoney':
      case 'wfExpenseTotalMoneyCn':
        item.valueStyle = styles.total;
    }
    // Rows come and go.
    if (item.listFiled?.some(({ postLabel }) => postLabel === 'lbAmount')) {
      item.eventBlur = (_, __, rows) => this.calcExpenseTotalMoney(rows);
    }
  }

  protected calcExpenseTotalMoney(rows: BoxRow<ExitNote>[]) {
    const total = money(sum(rows.map(({ lbAmount }) => leadingNumber(lbAmount))));
    this.form.wfExpenseTotalMoney = total;
    this.form.wfExpenseTotalMoneyCn = convertToBigNumber(Number(total));
    this.redraw();
  }

  protected override selectSingle(value: unknown, key: FieldKey<ExitNote>, item?: FormItem) {
    if (key === 'wfGoodsCategory') {
      this.form.wfReceivingDept = (value as ExitNote['wfGoodsCategory'])?.wfReceivingDept;
    }
    super.selectSingle(value, key, item);
  }
}

const renderPayTypeOptionRow = ({ text: name, remark }: PaymentMethod, _index: number, selected: boolean) => (
  <>
    <Text style={[text.body, selected && styles.selected]}>{name}</Text>
    <Text style={text.note}>{remark}</Text>
  </>
);

const styles = StyleSheet.create({
  total: { color: colours.red },
  selected: { color: colours.blue },
});
