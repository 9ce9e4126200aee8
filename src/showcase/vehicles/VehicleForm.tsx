import { getfileManagerUrl } from '@/base/files/fileService';
import { checkCarFormat } from '@/base/tools/checks';
import { checkPhone } from '@/base/tools/phones';
import { storeFile } from '@/base/tools/uploads';
import { Draft } from '@/kit/Draft';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Vehicle } from './vehicle';

declare module '@/base/storage/keys' {
  interface StorageRecords {
    vehicleDraft: Vehicle;
  }
}

const models = ['厢式货车', '平板车'];
const towns = ['永康市', '武义县', '义乌市', '金华市'];
const cities = [
  {
    name: '浙江',
    children: [{ name: '金华', children: [{ name: '永康' }, { name: '武义' }] }, { name: '杭州' }],
  },
  { name: '上海' },
];
const people = ['周敏', '陈国强'].map((approver_name) => ({ approver_name }));

export interface VehicleFormParams {
  /** To change it, or only to look at it. */
  vehicle?: Vehicle;
  isDetail?: boolean;
  /** What is left half-filled comes back. */
  keepsDraft?: boolean;
}

/** The model of a described form: a row of every kind. */
export class VehicleForm extends RowFormScreen<VehicleFormParams> {
  override title = this.params.vehicle ? '车辆信息' : '新增车辆';
  protected override readOnly = Boolean(this.params.isDetail);

  form = this.rowForm<Vehicle>(
    { plate: '', own: true, towns: [], photos: [], trips: [{ from: '', doors: '' }] },
    ({ plate, own, owner, driver, phones }) => [
      { kind: 'text', title: '车牌号', field: 'plate', wrong: !checkCarFormat(plate) && '车牌号格式不正确' },
      { kind: 'choice', title: '车型', field: 'model', options: models, chips: true, first: true },
      { kind: 'number', title: '载重', field: 'load', decimals: 1, max: 40, unit: '吨' },
      { kind: 'choice', title: '车厢', field: 'size', options: ['4.2米', '6.8米'], free: true },
      { kind: 'switch', title: '自有车辆', field: 'own' },
      { kind: 'date', title: '购买日期', field: 'bought', latest: new Date(), shown: own },
      { kind: 'period', title: '租用期限', field: ['hiredFrom', 'hiredUntil'], shown: !own },
      { kind: 'heading', title: '人员' },
      { kind: 'pick', title: '负责人', field: 'owner', text: owner?.approver_name, pick: this.pickOwner },
      {
        kind: 'choice',
        title: '驾驶员',
        field: 'driver',
        from: { url: 'drivers', params: { owner: owner?.approver_name } },
        label: 'name',
        locked: !owner && '请先选择负责人',
      },
      { kind: 'show', title: '驾驶员电话', text: driver?.phone },
      {
        kind: 'texts',
        title: '联系电话',
        field: 'phones',
        required: false,
        keyboard: 'phone-pad',
        maxLength: 18,
        notYet: !phones?.at(-1) && '请先输入联系电话',
        left: this.checkLeft,
      },
      { kind: 'tree', title: '所属部门', field: 'dept', from: { url: 'depts', post: true }, required: false },
      { kind: 'heading', title: '配送' },
      {
        kind: 'region',
        title: '停放地区',
        field: ['province', 'city', 'county'],
        separator: '-',
        required: false,
        // The street lies in it.
        follows: () => ({ address: undefined }),
      },
      { kind: 'text', title: '详细地址', field: 'address', required: false },
      { kind: 'choices', title: '配送区域', field: 'towns', options: towns },
      {
        kind: 'tree',
        title: '通行城市',
        field: 'areas',
        nodes: cities,
        several: true,
        columns: true,
        required: false,
      },
      {
        kind: 'lines',
        title: '班次',
        field: 'trips',
        line: { from: '', doors: '' },
        rows: (_, index) => [
          { kind: 'date', title: '发车时间', field: 'from', time: true },
          { kind: 'number', title: '门数', field: 'doors', min: 1, missing: `请输入班次${index + 1}的门数` },
        ],
      },
      {
        kind: 'files',
        title: '照片',
        note: '（最多3张）',
        field: 'photos',
        max: 3,
        store: (photo) => storeFile(getfileManagerUrl().upload, photo),
      },
      { kind: 'text', title: '备注', field: 'remark', multiline: true, required: false },
    ],
  );

  private readonly draft = this.uses(new Draft(this.form, 'vehicleDraft'));

  protected override opened() {
    const { vehicle, keepsDraft } = this.params;
    if (vehicle) this.form.restore(vehicle);
    else if (keepsDraft) void this.draft.restore();
  }

  private checkLeft = (phone: string) => {
    const problem = phone && checkPhone(phone);
    if (problem) this.tell(problem);
  };

  private pickOwner = () =>
    this.visit('selApprover', {
      approvers: people,
      reBack: (owner) => this.form.set({ owner }, { driver: undefined }),
    });

  private submit = this.sends(this.form, {
    wait: '提交中',
    send: (vehicle) => this.api.post('saveVehicle', { data: vehicle }),
    done: '提交成功',
    // New ones follow one another.
    then: () => (this.params.vehicle ? this.back() : this.form.reset()),
  });

  protected override navBar() {
    return this.readOnly ? { rightButtonTitle: '修改', onRightButtonPress: this.edit } : {};
  }

  private edit = () => {
    this.readOnly = false;
    this.redraw();
  };

  protected override renderFooter() {
    return !this.readOnly && <CusBottomButton text="提交" onClick={this.submit} />;
  }
}
