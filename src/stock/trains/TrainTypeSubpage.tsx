import { listOf } from '@/kit/listOf';
import { Chips } from '../chooser/Chips';
import { SelectTypeSubpage, type SubpageProps } from '../chooser/SelectTypeSubpage';
import type { TrainRecord } from '../types';

/** How the goods of a train are delivered. What can be chosen follows its vehicle. */
export class TrainTypeSubpage extends SelectTypeSubpage {
  private readonly start = this.getConfirmData();

  /** The user chose something here. The first urgency is chosen by itself. */
  get isChanged() {
    const { start, typeData } = this;
    const before: typeof start = { ...start, urgency: start.urgency || typeData.urgency?.[0] };
    return Object.entries(this.getConfirmData()).some(
      ([field, value]) => (value ?? '') !== (before[field as keyof typeof start] ?? ''),
    );
  }

  override componentDidUpdate({ selectedData: before }: SubpageProps) {
    const mode = this.props.selectedData?.delivery_mode;
    if (mode !== before?.delivery_mode) this.setDeliveryMode(mode);
  }

  setDeliveryMode(name?: string | null) {
    this.changeDeliveryMode(
      listOf(this.typeData.deliveryMethod).find(({ method_name }) => method_name === name),
    );
  }

  getConfirmData() {
    const { urgency, delivery_type, delivery_detail, route_plan = '', group_type } = this.data;
    return { urgency, delivery_type, delivery_detail, route_plan, group_type };
  }

  protected changeGroupType = (group: string) =>
    this.changeValue('group_type', group === this.data.group_type ? '' : group);

  override render() {
    const { typeData, data } = this;
    const { group_type } = data as TrainRecord;
    return (
      <>
        <Chips
          title="紧急程度"
          data={typeData.urgency}
          selectValue={data.urgency}
          onclick={(_, urgency) => this.changeValue('urgency', urgency)}
          initFirst
        />
        {typeData.deliveryMethod?.length && data.delivery_mode ? this.renderDeliverDetail() : null}
        <Chips
          title="组别"
          data={typeData.group_type}
          selectValue={group_type}
          onclick={(_, group) => this.changeGroupType(group)}
        />
      </>
    );
  }
}
