import { isDataValid } from '@/base/isDataValid';
import { Fields, type Field } from '@/ui/Fields';
import { MessageDialog } from '@/ui/overlay/MessageDialog';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import type { Quantity } from './chart';

/** A kind of door, and how many of it are installed. */
export interface ProductProgressRow {
  productXh?: string;
  /** In the contract. */
  contactNum?: Quantity;
  finishNum?: Quantity;
  yzorderid?: string | number;
  productNum?: string;
  productName?: string;
  doorTypeId?: string;
  fangdao_level?: string;
  fanghuo_level?: string;
  /** Where it is used. */
  sybw?: string;
  ggxh_kuang?: string | number;
  ggxh_gao?: string | number;
  menshanlb?: string;
  kqfs?: string;
}

const fieldsOf = (row: ProductProgressRow): Field[] => [
  ['产品序号', row.productXh],
  ['门产品编号', row.productNum],
  ['门产品名称', row.productName],
  ['门产品类别', row.doorTypeId],
  ['防盗等级', row.fangdao_level],
  ['防火等级', row.fanghuo_level],
  ['使用部位', row.sybw],
  ['洞口尺寸', [row.ggxh_kuang, row.ggxh_gao].filter(isDataValid).join('*')],
  ['门扇类别', row.menshanlb],
  ['开启方式', row.kqfs],
];

/** What a door in the chart is like. */
export class DoorProductDetailModal extends OpenedByRef<{}, ProductProgressRow> {
  showModal = (row: ProductProgressRow) => this.open(row);

  override render() {
    const { isVisible, data = {} } = this.state;
    const contentView = <Fields labelWidth={90} fields={fieldsOf(data)} />;
    return (
      <MessageDialog
        visible={isVisible}
        message={{ title: '详情', contentView, buttons: [] }}
        onButton={this.answer}
        onClose={this.leave}
        closesBeside
        showCloseIcon
        maxHeight="80%"
      />
    );
  }
}
