import { ScrollView } from 'react-native';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { ListRow } from '@/ui/rows/ListRow';
import { Screen } from '@/ui/screen/Screen';
import type { Waybill } from './WaybillRow';

interface WaybillDetails extends Waybill {
  address: string;
  driver: string;
}

interface DetailParams {
  code: string;
  callback(): void;
}

/** The model of a detail screen: one thing from the server, and what the user can do with it. */
export default class WaybillDetail extends Screen<DetailParams> {
  override title = '运单详情';
  private readonly waybill = this.loads<WaybillDetails>(() =>
    this.api.get('waybill', { code: this.params.code }),
  );

  protected override opened() {
    void this.waybill.reload();
  }

  private sign = () =>
    this.run(
      {
        ask: '确定货物已全部签收？',
        wait: '签收中..',
        send: (code: string) => this.api.post('sign', { code }),
        done: '签收成功',
        then: () => {
          this.params.callback();
          this.back();
        },
      },
      this.params.code,
    );

  private urge = () =>
    this.run({ send: (code: string) => this.api.post('urge', { code }), done: '已催单' }, this.params.code);

  protected override renderContent() {
    return this.renderLoadable(this.waybill, () => {
      const { code, state, receiver, address, driver } = this.waybill.data!;
      return (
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
      );
    });
  }
}
