import { DetailItemView, type FormItem } from '@/workflow/parts';
import { ScrapApproval } from '../ScrapApproval';
import { storedColumns } from './goodsColumns';
import { GoodsTable } from './GoodsTable';
import { opinions, shippingScrap, type ShippingScrap } from './shippingScrap';

export class FahuoDiscountedScrapApprvol extends ScrapApproval<ShippingScrap> {
  protected override process = shippingScrap;

  protected override buildEvent(item: FormItem<ShippingScrap>, form: ShippingScrap) {
    super.buildEvent(item, form);
    if (item.title === '会签意见') item.notRequired = true;
  }

  protected override renderGoods(form: ShippingScrap) {
    const { lbScrapDetail: goods } = form;
    return (
      <>
        <GoodsTable header={storedColumns(goods)} data={goods?.data} />
        <DetailItemView title="备注" value={form.wfRemark} />
        <DetailItemView title="报废原因" value={form.wfScrapReason} />
        <DetailItemView title="处理方式" value={form.wfProcessingMethod} />
        <DetailItemView title="折价报废原因" value={form.wfReasonSelect} />
        <DetailItemView title="损失承担部门" value={form.wfLossBearingDept} />
        {opinions.map(
          ({ title, step }) =>
            form[`nfCheckRemark${step}`] && (
              <DetailItemView
                key={step}
                title={title}
                value={form[`nfCheckRemark${step}`]}
                labelWidth={110}
              />
            ),
        )}
      </>
    );
  }
}
