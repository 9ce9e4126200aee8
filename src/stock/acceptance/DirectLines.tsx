import { isDataValid } from '@/base/isDataValid';
import { FootBar } from '@/ui/FootBar';
import { FootButton } from '@/ui/press/FootButton';
import type { PendingAcceptGroup } from '../types';
import { pickCounterpart } from '../counterpart/counterpart';
import { getEditFiledData, type PendingAcceptItem } from './acceptedLine';
import { PendingAcceptLines } from './PendingAcceptLines';

/** Goods that came straight from the factory. They are accepted together. */
export class DirectLines extends PendingAcceptLines<
  Pick<PendingAcceptGroup, 'customer_id' | 'customer_name'>
> {
  /** Whom the goods of the group are for, where they have no customer of their own. */
  override state = {
    customer_id: this.params.itemData.customer_id,
    customer_name: this.params.itemData.customer_name,
  };

  protected override get head() {
    return { ...super.head, ...this.state };
  }

  protected override get chosenForAll() {
    const { customer_id, customer_name } = this.state;
    return isDataValid(customer_id) && isDataValid(customer_name) ? this.state : undefined;
  }

  protected override toChangeCustomer = () =>
    pickCounterpart({
      isSaleModes: true,
      searchUrls: this.params.searchUrls,
      selectCallback: ({ customerId: customer_id, customerName: customer_name }) => {
        const customer = { customer_id, customer_name };
        this.lines.forget(...Object.keys(this.named(customer)));
        this.setState(customer);
      },
    });

  /** They are sent together. Should one of them lack something, the user finds it by its place among all. */
  protected override async withAll(act: (lines: PendingAcceptItem[]) => unknown) {
    if (this.list.query.searchKey) {
      await this.list.search({ searchKey: '' });
      this.params.endSearch();
    }
    await super.withAll(act);
  }

  protected saveDirectSalePrice = () =>
    this.withAll((lines) => {
      const data = lines
        .filter(({ sale_price }) => isDataValid(sale_price))
        .map((line) => ({
          record_id: line.record_id,
          ...getEditFiledData(line),
          quantity_split: line.quantity_split,
        }));
      return this.run({
        check: () => (!lines.length && '暂无可提交的数据') || (!data.length && '请输入要维护的销售单价！'),
        wait: '提交中',
        send: () => this.api.post(this.params.searchUrls?.post_sales_price_url ?? '', { data }),
        done: '保存成功',
        failed: (text) => `保存失败！${text}`,
      });
    });

  /** What keeps the goods from being accepted. */
  protected problemOf(lines: PendingAcceptItem[]): string | false {
    const unsold = lines.findIndex(({ is_invoice }) => !isDataValid(is_invoice));
    return unsold >= 0 && `请选择第${unsold + 1}项的销售方式！`;
  }

  protected directBody(data: PendingAcceptItem[]): object {
    return { data };
  }

  /** Accepts everything, at the usual address or another one. */
  protected submitDirect = (word: string, address?: string, text = '确认是否验收?') =>
    this.withAll((data) => {
      const { submit_url, check_url } = this.list.reply ?? {};
      return this.doSubmit(address || submit_url || check_url, this.directBody(data), {
        word,
        check: () => (data.length ? this.problemOf(data) : '暂无可提交的数据'),
        ask: { title: '提示', text },
        then: () => {
          this.lines.clear();
          this.list.update(() => []);
        },
      });
    });

  protected submitDirectData = () => this.submitDirect('一键销售', undefined, '确认是否销售?');
  protected directAccept = () => this.submitDirect('验收', this.list.reply?.oneClickAcceptanceUrl);

  protected override renderActions() {
    return (
      <FootBar>
        <FootButton
          text="保存销售单价"
          delayPressOut={1000}
          onPressOut={() => void this.saveDirectSalePrice()}
        />
        <FootButton text="一键销售" delayPressOut={1000} onPressOut={() => void this.submitDirectData()} />
        <FootButton text="验收入库" filled delayPressOut={500} onPressOut={() => void this.directAccept()} />
      </FootBar>
    );
  }
}
