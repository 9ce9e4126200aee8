import { ScrollView } from 'react-native';
import type { Urls } from '@/base/records';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { ListRow } from '@/ui/rows/ListRow';
import { Screen } from '@/ui/screen/Screen';
import type { Waybill } from './WaybillRow';

interface WaybillDetails extends Waybill {
  address: string;
  driver: string;
}

export interface WaybillDetailParams {
  urls?: Urls;
  code: string;
  callback(): void;
}

/** The model of a detail screen: one thing from the server, and what the user can do with it. */
export class WaybillDetail extends Screen<WaybillDetailParams> {
  override title = '运单详情';
  private readonly waybill = this.loads<WaybillDetails>(() =>
    this.api.get('waybill', { code: this.params.code }),
  );

  private sign = () =>
    this.run({
      ask: '确定货物已全部签收？',
      wait: '签收中..',
      send: () => this.api.post('sign', { code: this.params.code }),
      done: '签收成功',
      then: () => {
        this.params.callback();
        this.back();
      },
    });

  private urge = () =>
    this.run({ send: () => this.api.post('urge', { code: this.params.code }), done: '已催单' });

  protected override renderContent() {
    return this.renderLoadable(this.waybill, ({ code, state, receiver, address, driver }) => (
      <>
        <ScrollView>
          <ListRow title="运单号" content={code} />
          <ListRow title="状态" content={state} />
          <ListRow title="收货人" content={receiver} />
          <ListRow title="地址" content={address} />
          <ListRow title="驾驶员" content={driver} showType="onPress" isHasRightIcon onPress={this.urge} />
        </ScrollView>
        {state === '运输中' && <CusBottomButton text="签收" onClick={this.sign} />}
      </>
    ));
  }
}
