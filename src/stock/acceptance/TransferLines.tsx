import { isDataValid } from '@/base/isDataValid';
import { tokenInQuery } from '@/kit/Api';
import { optionText } from '@/kit/options';
import { requireLogin } from '@/kit/requireLogin';
import { saleFields } from '../product/saleFields';
import type { OneKeyKind, StockTypeSelection } from '../types';
import { AcceptBar } from './AcceptBar';
import { getEditFiledData, type PendingAcceptItem } from './acceptedLine';
import { GroupBar, type GroupInfo } from './GroupBar';
import { PendingAcceptLines } from './PendingAcceptLines';
import { infoOf, oneKeyWords } from './posting';

const positionOf = ({ position_code }: GroupInfo) =>
  typeof position_code === 'object' ? position_code.value : position_code;

/** Goods that were transferred. The user picks those that he accepts, moves on or sells. */
export class TransferLines extends PendingAcceptLines<{ chosen: GroupInfo }> {
  /** What he chose for the whole group and has not sent yet. */
  override state: { chosen: GroupInfo } = { chosen: {} };

  protected override pick = this.lines.follows(this.list).toggle;
  /** Gives goods back the positions that they had before one was chosen for all. */
  private restorePositions = () => {};

  private get isFromHeadquarters() {
    return this.params.currentPage === 'zb';
  }

  protected get isCustomerFixed() {
    return false;
  }

  protected override idOf(line: PendingAcceptItem) {
    return this.isFromHeadquarters ? line.list_id : line.record_id;
  }

  /** Customer, handler and position of the group, as the server knows them. */
  protected get known(): GroupInfo {
    const { income_expend_customer, handled_by, position_code } = this.list.first ?? {};
    return {
      customer: income_expend_customer || this.head.income_expend_customer,
      handled_by,
      position_code,
    };
  }

  protected get group(): GroupInfo {
    return { ...this.known, ...this.state.chosen };
  }

  protected get handler() {
    return optionText(this.group.handled_by, { label: 'NAME' });
  }

  protected get position() {
    return positionOf(this.group);
  }

  /** What every post tells of goods for their group. */
  protected groupFields(line: PendingAcceptItem) {
    const customer = optionText(this.group.customer);
    return {
      id: this.idOf(line),
      ...(this.isFromHeadquarters ? { customer_name: customer } : { income_expend_customer: customer }),
      handled_by: this.handler,
    };
  }

  /** Where accepted goods are put. Unless the user has chosen a position for all, each line has its own. */
  protected override get chosenForAll() {
    const position_code = positionOf(this.state.chosen);
    return isDataValid(position_code) ? { position_code } : undefined;
  }

  private choose = (chosen: GroupInfo) => {
    if (chosen.position_code) {
      this.restorePositions();
      const field = saleFields.仓位[this.family];
      this.restorePositions = isDataValid(positionOf(chosen)) ? this.lines.forget(field) : () => {};
    }
    this.setState((state) => ({ chosen: { ...state.chosen, ...chosen } }));
  };

  protected getDiaoboPostDataItem(line: PendingAcceptItem): object {
    return {
      ...getEditFiledData(line),
      ...this.groupFields(line),
      quantity_split: line.quantity_split,
    };
  }

  protected getDiaoboPostData = () =>
    this.list.rows.filter(this.lines.has).map((line) => this.getDiaoboPostDataItem(this.lineOf(line)));

  protected getSaveCustomerInfoPostDataItem(line: PendingAcceptItem): object {
    const own = line[saleFields.仓位[this.family]];
    return { ...this.groupFields(line), position_code: own || this.position };
  }

  /** Everything anew from the server, also what was chosen for the group. */
  protected override _onRefresh = async () => {
    const { first } = this.list;
    await this.list.reload();
    if (this.list.first === first) return;
    this.restorePositions();
    this.endChoice();
  };

  private endChoice() {
    this.restorePositions = () => {};
    this.setState({ chosen: {} });
  }

  protected saveCustomerInfo = () =>
    this.withAll(async (lines) => {
      const isSaved = await this.doSubmit(
        this.params.subUrls?.saveCustomerUrl ?? this.list.reply?.saveCustomerUrl,
        { data: lines.map((line) => this.getSaveCustomerInfoPostDataItem(line)) },
        { word: '保存', wait: '保存中', options: tokenInQuery },
      );
      // The server has it now.
      if (isSaved) this.endChoice();
    });

  /** Posts the picked goods. Once they are taken they are gone from here, whether or not the list loads again. */
  protected submitPicked(word: string, address: string | undefined, body: object) {
    return this.doSubmit(address, body, {
      word,
      then: () => {
        const rest = this.list.rows.filter((line) => !this.lines.has(line));
        this.lines.refresh(rest, true);
        this.list.update(() => rest);
      },
    });
  }

  protected submitData = async () => {
    if (!(await requireLogin())) return;
    const data = this.getDiaoboPostData();
    if (!data.length) return this.tell('请选择要验收的条目');
    await this.submitDiaobo(data);
  };

  protected submitDiaobo(data: object[]) {
    const { submit_url, check_url } = this.list.reply ?? {};
    return this.submitPicked('验收', submit_url || check_url, { data });
  }

  protected toCheckOutSale = async (kind: OneKeyKind) => {
    if (!(await requireLogin())) return;
    const ids = this.getDiaoboPostData();
    if (!ids.length) return this.tell('请选择需要操作的数据');
    if (kind === 0) this.toOut(ids);
    else this.toSale(ids);
  };

  protected toOut(ids: object[]) {
    this.oneKey(0, ids, { incomeExpendCustomer: optionText(this.group.customer) });
  }

  protected toSale(ids: object[]) {
    const { customer } = this.group;
    this.oneKey(1, ids, {
      handled_by: this.handler,
      customer_name: optionText(customer),
      customer_id: typeof customer === 'object' ? customer.id : '',
    });
  }

  /** Posts them under a kind of business that the user chooses. */
  protected oneKey(kind: OneKeyKind, ids: object[], preset: StockTypeSelection) {
    const { one_click_delivery_url, one_click_sales_url } = this.params.subUrls ?? {};
    this.params.showType(
      kind,
      (selection) =>
        this.submitPicked(
          oneKeyWords[kind],
          kind === 0 ? one_click_delivery_url : one_click_sales_url,
          this.oneKeyBody(kind, ids, selection),
        ),
      this.lines,
      preset,
    );
  }

  protected oneKeyBody(kind: OneKeyKind, ids: object[], selection: StockTypeSelection): object {
    const { source_dept_name } = this.head;
    const invoice_number = this.head.invoice_number || (kind === 0 ? '' : undefined);
    return { data: { ids, invoice_number, source_dept_name }, info: infoOf(kind, selection) };
  }

  protected override renderGroupBar() {
    return (
      <GroupBar
        info={this.group}
        urls={this.params.searchUrls}
        isCustomerFixed={this.isCustomerFixed}
        onChange={this.choose}
        onSave={() => void this.saveCustomerInfo()}
      />
    );
  }

  protected override renderActions() {
    return (
      <AcceptBar
        choice={this.lines}
        rows={this.list.rows}
        onOneKey={this.toCheckOutSale}
        onAccept={this.submitData}
      />
    );
  }
}
