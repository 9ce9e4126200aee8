import { createRef } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { failure, success, type Outcome } from '@/base/outcome';
import { spendTap } from '@/base/taps';
import { listOf } from '@/kit/listOf';
import { leadingNumber } from '@/kit/money';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { isSuchNumber } from '@/ui/form/numbers';
import { IconFont } from '@/ui/IconFont';
import type { MediaItem } from '@/ui/media/mediaItem';
import { Touch } from '@/ui/press/Touch';
import { ASListRow } from '@/ui/rows/ASListRow';
import { FormScreen } from '@/ui/screen/FormScreen';
import { text } from '@/ui/text';
import type { OrderRouteTable } from '../records';
import { givenFields, orderFields, quantityFields } from './fields';
import { NextUserModal } from './NextUserModal';
import { store } from './reasonFiles';
import { ReasonFilesPicker } from './ReasonFilesPicker';
import type {
  NextUserOption,
  SpecialStartApplication,
  SpecialStartOrderLine,
  StartableOrder,
} from './records';
import { plainLine } from './plainLine';
import { refused, specialStart } from './specialStart';

export interface SpecialApplyAddParams {
  urls: OrderRouteTable;
  /** Both are given when an application is changed. */
  batchNumber?: string;
  rowData?: SpecialStartApplication;
  /** Called once it is saved. */
  callback(): void;
}

/** A line while it is filled in: its files may still lie on the phone. */
type FormLine = Omit<SpecialStartOrderLine, 'fileList'> & { fileList: MediaItem[] };

interface Application {
  orderInfo: FormLine[];
  approver: NextUserOption;
}

const emptyLine: FormLine = { orderNumber: '', fileList: [] };

const missing = {
  applyNumber: '请输入申请开工数量',
  nowProductNumber: '请输入在产订单量',
  balanceNumber: '请输入结存数量',
};

function problemOfLine(line: FormLine) {
  if (!line.orderNumber) return '请选择订单';
  for (const { title, name, least } of quantityFields) {
    const quantity = line[name];
    if (!isDataValid(quantity)) return missing[name];
    if (!isSuchNumber(String(quantity), {})) return `输入的${title}不符合规范！`;
    if (Number(quantity) < least) return `${title}不能小于${least}`;
  }
  const tooMany = Number(line.applyNumber) > (leadingNumber(line.orderDoorNumber) ?? Infinity);
  return tooMany ? '申请开工数量不能大于订单数量' : '';
}

const problemOf = ({ orderInfo, approver }: Application) =>
  orderInfo.map(problemOfLine).find(Boolean) || (!approver.label && '请选择销售主管审核人员');

/** Applies to start orders early, or changes such an application. */
export class SpecialApplyAdd extends FormScreen<SpecialApplyAddParams> {
  private readonly isChange = Boolean(this.params.batchNumber);
  override title = this.isChange ? '修改' : '新建';
  protected override backend = specialStart;
  private readonly nextUser = createRef<NextUserModal>();

  form = this.fields<Application>({
    orderInfo: this.params.rowData?.orderInfo
      ? listOf(this.params.rowData.orderInfo).map((line) => ({ ...line, fileList: listOf(line.fileList) }))
      : [emptyLine],
    approver: {
      label: this.params.rowData?.nowCheckMan ?? '',
      value: this.params.rowData?.nowCheckNumber ?? '',
    },
  });

  private changeLine(position: number, changes: Partial<FormLine>) {
    const { orderInfo } = this.form.values;
    this.form.set({
      orderInfo: orderInfo.map((line, index) => (index === position ? { ...line, ...changes } : line)),
    });
  }

  private removeLine(position: number) {
    // The next one moves under the finger.
    spendTap();
    this.form.set({ orderInfo: this.form.values.orderInfo.filter((_, index) => index !== position) });
  }

  private selectOrders({ orderNumber, customer = '' }: FormLine, inputLabel: 'orderNumber' | 'customer') {
    this.push('specialApplySelectOrder', {
      orderNumber,
      customer,
      inputLabel,
      selectOrderList: this.form.values.orderInfo,
      callback: this.takeOrders,
    });
  }

  /** An order that stays keeps what was filled in for it. */
  private takeOrders = (chosen: StartableOrder[]) => {
    const { orderInfo } = this.form.values;
    // What was filled in before there was an order is for the first.
    const { orderNumber: _, ...begun } = orderInfo.find((line) => !line.orderNumber) ?? emptyLine;
    const lines = chosen.map(
      (order, index): FormLine =>
        orderInfo.find(({ orderNumber }) => orderNumber === order.orderNumber) ?? {
          ...(index === 0 ? begun : emptyLine),
          ...order,
          applyNumber: String(order.orderDoorNumber ?? ''),
        },
    );
    this.form.set({ orderInfo: lines.length ? lines : [emptyLine] });
  };

  private chooseApprover = () =>
    this.nextUser.current?.open({
      current: this.form.values.approver,
      callback: (approver) => this.form.set({ approver }),
    });

  /** One file after the other. Each that arrived is kept as such, so that another try sends only the rest. */
  private async uploadFiles(): Promise<Outcome<Application>> {
    for (const [position, { fileList }] of this.form.values.orderInfo.entries()) {
      const files = [...fileList];
      for (const [index, file] of fileList.entries()) {
        const stored = await store(this.params.urls.uploadFileUrl ?? '', file);
        if (!stored.ok) return failure(`图片上传失败!${stored.text}`);
        files[index] = stored.data;
        this.changeLine(position, { fileList: [...files] });
      }
    }
    return success(this.form.values);
  }

  private submit = this.sends(this.form, {
    wait: '文件上传中',
    upload: () => this.uploadFiles(),
    send: ({ orderInfo, approver }) => {
      this.busy.show('提交中');
      return this.api.post('applyUpdateUrl', {
        batchNumber: this.params.batchNumber ?? '',
        orderInfo,
        nowCheckMan: approver.label,
        nowCheckNumber: approver.value,
      });
    },
    done: this.isChange ? '修改成功' : '添加成功',
    otherwise: refused,
    then: () => {
      this.params.callback();
      this.back();
    },
  });

  private save = async () => {
    Keyboard.dismiss();
    const { orderInfo } = this.form.values;
    const problem = problemOf(this.form.values);
    if (problem) {
      this.tell(problem);
      return false;
    }
    const answer = await this.askForm({
      title: '申请开工原因',
      start: { reason: orderInfo[0]?.applyReason ?? '' },
      rows: ({ reason }) => [
        {
          kind: 'text',
          field: 'reason',
          multiline: true,
          hint: '请输入申请开工原因…',
          missing: '请输入申请开工原因',
          filled: Boolean(plainLine(reason)),
        },
      ],
      of: orderInfo.map(({ orderNumber }) => orderNumber).join(),
    });
    if (!answer) return false;
    const applyReason = plainLine(answer.reason);
    this.form.set({ orderInfo: orderInfo.map((line) => ({ ...line, applyReason })) });
    return this.submit();
  };

  private renderLine = (line: FormLine, index: number, { length }: FormLine[]) => (
    <View key={line.orderNumber || index} style={styles.line}>
      {length > 1 && (
        <View style={[basestyle.item_space_between_row, styles.heading]}>
          <Text style={styles.headingText}>{`订单${index + 1}`}</Text>
          <Touch style={styles.remove} onPress={() => this.removeLine(index)}>
            <IconFont name="minus-circle" size={Size(14)} color={colours.warning} />
            <Text style={styles.removeText}>移除</Text>
          </Touch>
        </View>
      )}
      {orderFields.map(({ title, name }) => (
        <ASListRow
          key={name}
          title={`${title}:`}
          content={line[name]}
          placeholder="选择订单"
          showType="onPress"
          isHasRightIcon
          onPress={() => this.selectOrders(line, name)}
        />
      ))}
      {givenFields.map(({ title, name }) => (
        <ASListRow key={name} title={`${title}:`} content={line[name]} placeholder={title} />
      ))}
      <ReasonFilesPicker
        fileType="all"
        maxLength={10}
        imageArray={line.fileList}
        callback={(fileList) => this.changeLine(index, { fileList })}
      />
      {quantityFields.map(({ title, name }) => (
        <ASListRow
          key={name}
          title={`${title}:`}
          placeholder={title}
          showType="input"
          keyboardType="numeric"
          content={line[name]}
          value={line[name] ?? ''}
          onChangeText={(text) => this.changeLine(index, { [name]: text })}
        />
      ))}
    </View>
  );

  protected override renderFields() {
    const { urls, batchNumber } = this.params;
    const { orderInfo, approver } = this.form.values;
    return (
      <>
        {this.isChange && <ASListRow title="流水号:" content={batchNumber} />}
        {orderInfo.map(this.renderLine)}
        <ASListRow
          title="销售主管审核:"
          content={approver.label}
          placeholder="选择销售主管审核人员"
          showType="onPress"
          isHasRightIcon
          onPress={this.chooseApprover}
        />
        <NextUserModal
          ref={this.nextUser}
          title="销售主管审核"
          subtitle="请选择销售主管审核人员"
          urls={urls}
          params={{ applyAddProcess: 'yes' }}
        />
      </>
    );
  }

  protected override renderFooter() {
    return <CusBottomButton text="保存" onClick={this.save} />;
  }
}

const styles = StyleSheet.create({
  line: { marginBottom: 8 },
  heading: {
    paddingLeft: 10,
    borderBottomWidth: 1,
    borderColor: colours.rule,
    backgroundColor: colours.white,
  },
  headingText: { ...text.heading, color: colours.link },
  remove: { flexDirection: 'row', alignItems: 'center', gap: 4, height: 44, paddingHorizontal: 14 },
  removeText: { ...text.value, color: colours.warning },
});
