import { createRef } from 'react';
import { Linking, StyleSheet, Text } from 'react-native';
import { isIOS } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import { PluginList } from '@/base/native/PluginList';
import { withQuery } from '@/base/net/address';
import { pending } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { getProjectSysToken } from '@/base/tools/tokens';
import { listOf } from '@/kit/listOf';
import { wholeNumber } from '@/kit/money';
import { ScanBar, ScanQueue, scanWords, takesLost, useCodeGuard } from '@/scan';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { DialogModal } from '@/ui/overlay/DialogModal';
import { keepsUnsent, losesGoods } from '@/ui/overlay/keepsUnsent';
import { Fields } from '@/ui/Fields';
import { NumberStepper } from '@/ui/NumberStepper';
import { MultiLineInputBox } from '@/ui/rows/MultiLineInputBox';
import { Screen } from '@/ui/screen/Screen';
import { CusDefaultTabBar } from '@/ui/tabs/CusDefaultTabBar';
import { text } from '@/ui/text';
import type { ShipNote } from '../notes/ShipNoteTab';
import { delivery } from '../delivery';
import { ArrivalBarcodeCache } from './ArrivalBarcodeCache';
import { CodeList } from './CodeList';
import { NoteCodes } from './NoteCodes';
import { acceptanceLine, isTooMany, scannedIn, type DeliveryNoteLine } from './noteLines';
import { NoteTable } from './NoteTable';

interface Note {
  list?: {
    id?: number | string;
    /** Of who sent the goods, and of who accepts them. */
    remark?: string;
    yanshou_remark?: string | null;
    type?: number | string;
    status?: number | string;
    invoice_num?: string;
  } | null;
  orders?: DeliveryNoteLine[] | null;
}

export interface InvoiceDetailsParams {
  pjId: number | string;
  pjName?: string;
  invoice: ShipNote;
  urls: Urls;
  /** The acceptance was sent. */
  callBack?(reply: unknown): void;
}

interface ArrivalState {
  /** 0 = door by door, 1 = the note as a whole. */
  checkType: 0 | 1;
  /** What was counted by hand, by the position of the line. */
  counted: Record<number, number>;
  yanshou_remark?: string;
}

/** The codes of other notes stay where the server says that this one can't be accepted. */
const closed = -3;

const words = {
  ...scanWords,
  twice: { say: '已经扫描过', show: '请勿重复扫码！' },
  tooShort: { say: '条码位数错误', show: '请输入正确长度的条码' },
  noProduct: { say: '验收失败', show: (_: string, msg: string) => msg },
  failed: { say: '查询失败', show: (_: string, msg: string) => msg },
  notStored: { say: '保存失败', show: '条码保存失败，请重新扫描' },
};

interface RemarkProps {
  text: string;
  onChange(text: string): void;
  /** Who has just written something scans the next door. */
  onCode(code: string): void;
}

const Remark = ({ text: value, onChange, onCode }: RemarkProps) => (
  <MultiLineInputBox
    title="验收备注"
    placeholder="请输入验收备注"
    value={value}
    onChangeText={onChange}
    {...useCodeGuard({ value, restore: onChange, onCode })}
    style={styles.input}
  />
);

/** The arrival of what a delivery note lists: door by door, counted by hand, or as a whole. */
export class InvoiceDetails extends Screen<InvoiceDetailsParams, ArrivalState> {
  override title = this.params.invoice.invoice_num;
  protected override backend = delivery;
  protected override backTitle = this.params.pjName;
  override state: ArrivalState = { checkType: 0, counted: {} };
  protected override asksFirmly = true;
  private readonly dialog = createRef<DialogModal>();
  private readonly codeList = createRef<CodeList>();

  protected override entry = this.loads<Note | null>(
    () =>
      pending(async () => {
        const note = await this.api.get<Note | null>('detailUrl', {
          projectid: this.params.pjId,
          invoiceNum: this.params.invoice.invoice_num,
        });
        if (note.ok) await this.codes.settle(scannedIn(listOf(note.data?.orders)));
        return note;
      }),
    { isEmpty: () => false },
  );

  private readonly codes = this.uses(
    new NoteCodes(
      {
        ...this.params.invoice,
        pjId: this.params.pjId,
        urls: this.params.urls,
        hasLine: (key) => isDataValid(key) && this.lines.some(({ gongdanh }) => String(gongdanh) === key),
      },
      new ArrivalBarcodeCache(this.params.invoice.invoice_num, takesLost(this)),
    ),
  );
  private readonly scans = this.uses(
    new ScanQueue({ look: this.codes.enter, keeps: this.codes.isHasRepeat, shortest: 18, form: /./, words }),
  );

  protected override opened() {
    void this.codes.reload();
  }

  /** With the acceptance the codes of the note go: one that is not in it would go with them. */
  private scan = (codes: string) =>
    this.isSending ? this.tell('正在提交，请稍后重新扫描') : this.scans.take(codes);

  /** As they are by now. */
  private get lines(): DeliveryNoteLine[] {
    const { counted } = this.state;
    return listOf(this.entry.data?.orders).map((line, index) => ({
      ...line,
      scan_num: wholeNumber(line.scan_num) + this.codes.countOf(line.gongdanh),
      input_num: counted[index] ?? wholeNumber(line.input_num),
    }));
  }

  /** The codes stay; what was counted and written is nowhere yet. */
  protected override get isUnsent() {
    const { counted, yanshou_remark } = this.state;
    return Object.keys(counted).length > 0 || yanshou_remark !== undefined;
  }

  protected override backPressed() {
    return this.isUnsent && keepsUnsent(this.ask, this.back, losesGoods.text);
  }

  private has(endpoint: string) {
    return isDataValid(this.params.urls[endpoint]);
  }

  private changeNumPrice = (index: number) => {
    const { num, input_num } = this.lines[index]!;
    let count = wholeNumber(input_num);
    const take = () => {
      if (count > wholeNumber(num)) return this.tell('手输数量不能超过发货数量！');
      this.setState(({ counted }) => ({ counted: { ...counted, [index]: count } }));
    };
    this.dialog.current?.confirm({
      title: '修改手输',
      contentView: (
        <NumberStepper
          width={160}
          height={40}
          cishu={count}
          minValue={0}
          changedText={(changed) => (count = changed)}
          style={styles.stepper}
        />
      ),
      cancel: { text: '取消' },
      ok: { text: '确定', style: { color: colours.red }, callback: take },
    });
  };

  private doSumbit = () => {
    const { checkType } = this.state;
    const { lines } = this;
    const open = checkType === 0 ? this.codes.list.filter(({ type }) => type === 0).length : 0;
    const { id, remark, yanshou_remark, type, status, invoice_num } = this.entry.data?.list ?? {};
    const orders = lines.map((line) => acceptanceLine(line, checkType === 1));
    return this.run({
      check: () =>
        (this.codeList.current?.isEditing && '请保存修改后再行提交！') ||
        (open > 0 && `还有${open}个条码没有查询结果，请重试或删除`) ||
        (checkType === 0 && lines.some(isTooMany) && '扫码数量超过发货数量！'),
      wait: '正在提交…',
      send: () =>
        this.codes.accept(scannedIn(orders), () =>
          this.api.post(
            'submitUrl',
            {
              data: {
                list: {
                  id,
                  remark: remark ?? '',
                  type,
                  status,
                  invoice_num,
                  yanshou_remark: this.state.yanshou_remark ?? yanshou_remark ?? '',
                },
                orders,
              },
            },
            { query: { projectid: this.params.pjId, tag: checkType } },
          ),
        ),
      done: '提交成功！',
      failed: (reason, code) => {
        if (code !== closed) return reason;
        void this.inform({ title: '温馨提示', text: reason });
        return '';
      },
      then: (reply) => {
        void this.codes.clear();
        this.params.callBack?.(reply);
        this.back();
      },
      otherwise: async (code) => {
        if (code !== closed) return;
        await this.codes.clear();
        // What arrived is what somebody else has entered.
        await this.busy.during(this.entry.retry(), '刷新中');
      },
      unanswered: () => this.busy.during(this.entry.retry(), '刷新中'),
    });
  };

  private doExport = async () => {
    const { pjId: projectid, urls, invoice } = this.params;
    const values = { invoiceNum: invoice.invoice_num, projectid };
    if (isIOS) {
      const text = 'IOS仅支持在线查看，不支持下载，是否查看?';
      if (!(await this.ask({ text, ok: '查看' }))) return;
      const token = await getProjectSysToken();
      return Linking.openURL(withQuery(urls.exportUrl!, { ...values, token, terminal: 'ios' }));
    }
    return this.run({
      reads: true,
      wait: '下载中',
      send: () => this.api.download('exportUrl', `${invoice.invoice_num}发货单产品明细.xls`, values),
      then: (path) => PluginList.openFile(path),
    });
  };

  protected override navBar() {
    const mayExport = this.has('exportUrl') && this.entry.phase === 'ready';
    return mayExport ? { rightButtonTitle: '导出', onRightButtonPress: this.doExport } : {};
  }

  private renderNote(isByDoor: boolean) {
    const { remark, yanshou_remark } = this.entry.data?.list ?? {};
    if (!this.lines.length) return <Text style={styles.nothing}>暂无数据</Text>;
    return (
      <>
        <NoteTable
          lines={this.lines}
          showsArrived={this.state.checkType === 0}
          onCount={this.has('submitUrl') ? this.changeNumPrice : undefined}
        />
        <Fields fields={[['发货备注', remark]]} style={styles.remark} />
        <Remark
          text={this.state.yanshou_remark ?? yanshou_remark ?? ''}
          onChange={(typed) => this.setState({ yanshou_remark: typed })}
          onCode={isByDoor ? this.scan : () => this.tell('请在扫码验收中扫码')}
        />
        {isByDoor && <Text style={styles.caption}>到货验收　已扫描 {this.codes.list.length}</Text>}
      </>
    );
  }

  protected override renderContent() {
    const { checkType } = this.state;
    const { codes } = this;
    const maySubmit = this.has('submitUrl') && this.lines.length > 0;
    const isByDoor = maySubmit && this.has('checkBarcodeUrl') && checkType === 0;
    return (
      <>
        {String(this.params.invoice.tag) === '0' && (
          <CusDefaultTabBar
            tabs={['扫码验收', '一键验收']}
            activeTab={checkType}
            goToPage={(index) => this.setState({ checkType: index as 0 | 1 })}
          />
        )}
        {isByDoor && codes.phase === 'ready' && (
          <ScanBar
            placeholder="手动输入条码/扫码"
            onEnterPress={this.scan}
            onEmptySearch={() => this.tell('请输入条码')}
          />
        )}
        {this.renderLoadable(codes, () => (
          <CodeList
            ref={this.codeList}
            codes={codes}
            scans={this.scans}
            header={this.renderNote(isByDoor)}
            showsCodes={isByDoor}
          />
        ))}
        {maySubmit && <CusBottomButton text="提交验收" onClick={this.doSumbit} />}
        <DialogModal ref={this.dialog} isOverlayClickClose={false} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  nothing: { ...text.label, padding: 24, textAlign: 'center' },
  caption: { ...text.heading, padding: 10 },
  remark: { marginTop: 10, padding: 10, backgroundColor: colours.white },
  input: { ...text.input, minHeight: 60, padding: 0, textAlignVertical: 'top' },
  stepper: { alignSelf: 'center' },
});
