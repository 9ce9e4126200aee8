import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';
import { tokenInQuery } from '@/kit/Api';
import { requireLogin } from '@/kit/requireLogin';
import { colours } from '@/ui/colours';
import { CusBottomButton } from '@/ui/CusBottomButton';
import { orRetry } from '@/ui/form/orRetry';
import { RowFormScreen } from '@/ui/form/RowFormScreen';
import type { Row } from '@/ui/form/rows';
import { requiredMark } from '@/ui/marks/requiredMark';
import { RowButton } from '@/ui/press/RowButton';
import { ASListRow } from '@/ui/rows/ASListRow';
import { text } from '@/ui/text';
import { ScanInputBar } from '../bluetooth/ScanInputBar';
import type { VehicleRow } from '../chooser/selectionRules';
import { VehicleSearchSelect } from '../chooser/VehicleSearchSelect';
import type { StockTypeClass, TrainPlateGroup, TrainRecord } from '../types';
import { pickCounterpart } from '../counterpart/counterpart';
import { stopped } from '../submission/submitGoods';
import { isBaseStore } from './train';
import { TrainTypeSubpage } from './TrainTypeSubpage';

export interface AddTrainsParams {
  /** The vehicle that it is about; without it the user chooses one. */
  plate_number?: string;
  /** The train to change, or the vehicle run that gets another one. */
  selectedData: TrainRecord & TrainPlateGroup;
  urls?: Urls;
  /** The kinds of business; the first one tells how goods can be delivered. */
  typeData?: StockTypeClass[];
  /** Called after it was saved. */
  callback?(): void;
}

interface BusinessType {
  operate_id: string | number;
  operate_name: string;
}

interface TrainForm extends Omit<TrainRecord, 'operate_name' | 'send_mode'> {
  plate_number: string;
  send_mode: string;
  operate_name: string;
  driver?: string;
  vehicle_model?: string;
}

const noPlan = { dept: '', dept_name: '', customer_name: '', plan_number: '' };

const startOf = ({ plate_number = '', selectedData: train }: AddTrainsParams): TrainForm => ({
  plate_number,
  send_mode: train.send_mode ?? '库房',
  operate_id: train.operate_id ?? '6',
  operate_name: train.operate_name ?? '调拨支出',
  customer_name: train.customer_name ?? '',
  train_number: train.train_number ?? '',
  dept: train.dept ?? '',
  dept_name: train.dept_name ?? '',
  delivery_mode: train.delivery_mode ?? '',
  plan_number: train.plan_number ?? '',
  urgency: train.urgency ?? '',
  delivery_type: train.delivery_type ?? '',
  delivery_detail: train.delivery_detail ?? '',
  route_plan: train.route_plan ?? '',
  group_type: train.group_type ?? '',
});

/** "配送车-6.8米厢车-王海-浙G12345" */
const vehicleText = ({ delivery_mode = '', vehicle_model, driver, plate_number }: TrainForm) =>
  delivery_mode +
  [vehicle_model, driver, plate_number]
    .filter(isDataValid)
    .map((part) => `-${part}`)
    .join('');

/** Adds a vehicle with its first train, adds a train to a vehicle, or changes a train. */
export class AddTrains extends RowFormScreen<AddTrainsParams> {
  private readonly hasVehicle = isDataValid(this.params.plate_number);
  private readonly isEdit = this.hasVehicle && isDataValid(this.params.selectedData.train_number);
  override title = this.isEdit ? '修改车次' : this.hasVehicle ? '添加车次' : '添加车辆';

  private readonly isCentral = Number(isBaseStore());
  private readonly vehicles = createRef<VehicleSearchSelect>();
  private readonly delivery = createRef<TrainTypeSubpage>();
  private readonly types = this.loads<BusinessType[] | null>(() => this.api.get('getTypeList_url'), {
    later: true,
  });
  /** What stands in the line of the plan number, and for what the plan in the form was found. */
  private typedPlan = String(this.params.selectedData.plan_number ?? '').trim();
  private foundPlan = this.typedPlan;

  form = this.rowForm<TrainForm>(startOf(this.params), (train) => [
    ...this.vehicleRows(train),
    ...this.planRows(train),
    { kind: 'show', title: '车辆信息:', text: vehicleText(train) },
    {
      kind: 'choice',
      title: '选择提货方式:',
      field: 'send_mode',
      options: ['直发', '库房'],
      chips: true,
    },
    orRetry<TrainForm>(
      this.types,
      {
        kind: 'choice',
        title: '类型:',
        field: 'operate_name',
        options: this.types.data,
        label: 'operate_name',
        keeps: 'operate_name',
        chips: true,
        missing: '请选择操作类型',
        // Whatever else the server says of it belongs to the train as well.
        follows: (_, type: BusinessType) => type,
      },
      this.loadTypes,
    ),
    { kind: 'own', render: this.renderDelivery },
  ]);

  protected override opened() {
    void this.loadTypes();
  }

  protected override get isUnsent() {
    return super.isUnsent || Boolean(this.delivery.current?.isChanged);
  }

  private loadTypes = async () => {
    await this.busy.during(this.types.reload(), '');
    const { phase, errorText } = this.types;
    if (phase === 'failed') this.tell(`查询类型信息失败！${errorText}`);
    if (phase === 'empty') this.tell('未查询到类型信息！');
  };

  private vehicleRows({ plate_number }: TrainForm): Row<TrainForm>[] {
    return [
      this.hasVehicle
        ? { kind: 'show', title: '车辆:', text: plate_number }
        : { kind: 'own', missing: !isDataValid(plate_number) && '请选择车辆', render: this.renderVehicle },
      {
        kind: 'show',
        title: '车次号:',
        text: this.params.selectedData.train_number,
        shown: isDataValid(this.params.selectedData.train_number),
      },
    ];
  }

  private planRows({ plan_number, dept_name }: TrainForm): Row<TrainForm>[] {
    const isFound = isDataValid(plan_number) && this.typedPlan === this.foundPlan;
    return [
      {
        kind: 'own',
        missing: !isFound && '计划单号为空或计划单号无效！',
        render: this.renderPlanNumber,
      },
      {
        kind: 'pick',
        title: '选择部门',
        field: 'dept',
        text: dept_name,
        hint: '请选择部门',
        pick: this.pickDepartment,
      },
      {
        kind: 'text',
        title: '用户姓名:',
        field: 'customer_name',
        hint: '输入部门/用户的备注姓名',
        required: false,
      },
    ];
  }

  private takeVehicle = ({ vehicleInformation = '', vehicleType, vehicleDriver, vehicleModel }: VehicleRow) =>
    this.form.set({
      plate_number: vehicleInformation,
      delivery_mode: vehicleType,
      driver: vehicleDriver,
      vehicle_model: vehicleModel,
    });

  private addVehicle = () => {
    const { getvehicledropdown = '', saveVehicleArchive } = this.endpoints ?? {};
    this.visit('CenterStorageCarRegistAdd', {
      pageLabel: 'carInfo',
      navTitle: '新增车辆信息',
      urls: { getvehicledropdown },
      pageUrls: { saveUrl: saveVehicleArchive },
      refreshCallback: (vehicle) => {
        this.takeVehicle(vehicle);
        this.vehicles.current?._onRefresh();
      },
    });
  };

  /** The plan tells whom the goods are for. */
  private findPlan = () => {
    const typed = this.typedPlan;
    return this.run({
      check: () => !isDataValid(typed) && '请扫描或输入计划单编号',
      reads: true,
      wait: '',
      send: () => this.api.get<TrainRecord | null>('getUserInfo_url', { plan_number: typed }),
      done: (plan) => (isDataValid(plan?.dept_name) ? undefined : '未查询到计划单信息！'),
      failed: (reason) => `查询部门信息失败！${reason}`,
      then: (plan) => {
        this.foundPlan = typed;
        if (!isDataValid(plan?.dept_name)) return this.form.set(noPlan);
        const { dept, dept_name, plan_number, customer_name = '' } = plan!;
        this.form.set({ dept, dept_name, plan_number, customer_name });
      },
      otherwise: () => this.form.set(noPlan),
    });
  };

  private pickDepartment = () =>
    pickCounterpart({
      isSaleModes: false,
      HQdeptUrl: this.endpoints?.get_load_dept_url,
      // A free text is no department.
      selectCallback: ({ customerName, customerId = '' }) =>
        this.form.set({ dept_name: customerName, dept: customerId }),
    });

  private trainOf(form: TrainForm) {
    return {
      ...form,
      ...this.delivery.current?.getConfirmData(),
      plate_number: form.plate_number.toUpperCase(),
      shift_schedule: this.params.selectedData.shift_schedule ?? '',
    };
  }

  private submit = this.sends(this.form, {
    wait: '提交中',
    send: async (form) => {
      if (!(await requireLogin())) return stopped;
      const train = this.trainOf(form);
      return this.api.post(
        'set_train_url',
        this.isEdit ? { opertype: 'update', data: [train] } : { opertype: 'add', data: train },
        { ...tokenInQuery, query: { isCentral: this.isCentral } },
      );
    },
    done: `${this.isEdit ? '修改' : '新增'}成功`,
    then: () => {
      this.params.callback?.();
      this.back();
    },
  });

  private renderVehicle = () => {
    const { plate_number } = this.form.values;
    return (
      <View style={styles.vehicle}>
        <VehicleSearchSelect
          ref={this.vehicles}
          type={1}
          urls={this.endpoints}
          currentValue={plate_number}
          onSelect={this.takeVehicle}
          style={styles.plate}
        >
          <ASListRow
            title="车辆:"
            subTitle={requiredMark}
            content={plate_number}
            placeholder="请选择车辆"
            isHasRightIcon
          />
        </VehicleSearchSelect>
        <RowButton text="新增车辆" onPress={this.addVehicle} />
      </View>
    );
  };

  private renderPlanNumber = () => (
    <View style={styles.plan}>
      <Text style={styles.title}>计划单编号{requiredMark()}</Text>
      <ScanInputBar
        defaultValue={this.foundPlan}
        placeholder="搜索计划单编号..."
        onChangeText={(typed) => (this.typedPlan = typed.trim())}
        onSubmit={this.findPlan}
        onEmptySearch={this.findPlan}
      />
    </View>
  );

  private renderDelivery = () => {
    const [typeData] = this.params.typeData ?? [];
    if (!typeData) return null;
    return (
      <TrainTypeSubpage
        ref={this.delivery}
        classId={0}
        // A new train begins with the first route.
        selectedData={{ ...this.form.values, classId: 0, ...(!this.isEdit && { route_plan: undefined }) }}
        typeData={typeData}
        searchUrls={this.endpoints}
      />
    );
  };

  protected override renderFooter() {
    return <CusBottomButton text="确定" delayPressOut={500} onPressOut={() => void this.submit()} />;
  }
}

const styles = StyleSheet.create({
  vehicle: {
    flexDirection: 'row',
    alignItems: 'center',
    marginBottom: 1,
    paddingRight: 10,
    backgroundColor: colours.white,
  },
  plate: { flex: 1, minWidth: 0 },
  plan: { marginBottom: 1, backgroundColor: colours.white },
  title: { ...text.body, paddingTop: 10, paddingHorizontal: 10, color: colours.label },
});
