import { emitEvent } from '@/base/events';
import { splitTime } from '@/base/tools/dateTexts';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import { vehiclesOf } from '../kit/vehicles';
import type { DropOption, FittingConfirmParams } from '../records';
import { shipping } from '../shipping';
import { tellsFully } from './tellsFully';

/** Where the fittings go, when and how. */
interface Delivery {
  linkman: string;
  telphone: string;
  province: string;
  city: string;
  county: string;
  street: string;
  orderDept: string;
  pianqu: string;
  departureDate: string;
  trunkCar?: { car?: string; carId?: number | string };
  deliveryWay: string;
  remark: string;
}

/** The last step of a plan of fittings: who receives them, and what carries them. */
export class PeijianPlanConfirm extends RowFormScreen<FittingConfirmParams> {
  override title = '确认配件发货单';
  protected override backend = shipping;

  protected override get sentFrom() {
    return 'fittings of null';
  }

  /** The freight ways. Without them no plan can be submitted. */
  protected override entry = this.loads<DropOption[] | null>(() =>
    this.api.post('getDictDrop', ['freight_way']),
  );
  /** The days on which the base loads. Where it names none, any day will do. */
  private readonly dates = this.loads<string[] | null>(() => this.api.get('getDateDrop'));

  private get start(): Delivery {
    const { customerName, telphone, province, city, county, addressDetail } =
      this.params.defaultCustomer ?? {};
    return {
      linkman: customerName ?? '',
      telphone: telphone ?? '',
      province: province ?? '',
      city: city ?? '',
      county: county ?? '',
      street: addressDetail ?? '',
      orderDept: '',
      pianqu: '',
      departureDate: '',
      deliveryWay: '',
      remark: '',
    };
  }

  protected override form = this.rowForm<Delivery>(this.start, ({ trunkCar }) => [
    { kind: 'heading', title: '收货人信息' },
    { kind: 'text', title: '收货人姓名', field: 'linkman' },
    { kind: 'text', title: '联系电话', field: 'telphone', keyboard: 'phone-pad' },
    { kind: 'region', title: '发往地', field: ['province', 'city', 'county'] },
    { kind: 'text', title: '详细地址', field: 'street', required: false },
    { kind: 'heading', title: '部门、片区' },
    {
      kind: 'choice',
      title: '订货部门',
      field: 'orderDept',
      from: { url: 'getDeptList', searchKey: 'name' },
      label: 'deptName',
      keeps: 'deptName',
    },
    { kind: 'text', title: '片区', field: 'pianqu', missing: '请选择片区' },
    { kind: 'heading', title: '装货信息' },
    this.dates.data?.length
      ? { kind: 'choice', title: '装货日期', field: 'departureDate', options: this.dates.data.map(splitTime) }
      : { kind: 'date', title: '装货日期', field: 'departureDate' },
    {
      kind: 'choice',
      title: '发货车辆',
      field: 'trunkCar',
      from: vehiclesOf('getCar'),
      label: 'car',
      filled: Boolean(trunkCar?.car),
    },
    {
      kind: 'choice',
      title: '运费方式',
      field: 'deliveryWay',
      options: this.entry.data,
      label: 'label',
      keeps: 'label',
      chips: true,
    },
    { kind: 'text', title: '备注', field: 'remark', multiline: true, required: false },
  ]);

  private doSubmit = this.sends(this.form, {
    wait: '提交中',
    send: ({ trunkCar, remark, ...delivery }) =>
      this.api.post('submitPeijian', {
        ...this.params.postData,
        ...delivery,
        trunkId: trunkCar?.carId,
        jhdRemark: remark,
      }),
    failed: tellsFully(this),
    done: '提交成功',
    then: () => {
      emitEvent('reFahuoPlanList');
      this.params.callback?.();
      this.back();
    },
  });

  protected override renderFooter() {
    return <CusBottomButton text="提交" onClick={this.doSubmit} />;
  }
}
