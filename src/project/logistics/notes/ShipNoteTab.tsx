import { StyleSheet, Text } from 'react-native';
import type { Urls } from '@/base/records';
import { colours } from '@/ui/colours';
import type { Field } from '@/ui/Fields';
import { ListCard } from '@/ui/ListCard';
import { StateTag } from '@/ui/marks/StateTag';
import { ListScreen } from '@/ui/screen/ListScreen';
import { text } from '@/ui/text';
import type { ProjectMenuParams } from '../../kit/menu';
import { delivery } from '../delivery';

export interface ShipNote {
  id: number | string;
  /** 0 = it may be accepted as a whole. */
  tag?: number | string;
  invoice_num: string;
  status?: number | string;
  state?: string;
  /** The base that sent it. */
  base_chin?: string;
  fahuo_num?: number | string;
  load_date?: string;
  /** Who accepted it, and when. */
  yanshouer?: string;
  yanshou_date?: string;
}

interface NotePage {
  list?: ShipNote[];
  count?: number;
  /** The endpoint table of the acceptance. */
  urls?: Urls;
}

const waiting = '#FF9558';
const accepted = '1';
const statusColours: Record<string, string> = { 0: waiting, [accepted]: '#1ED185', 2: '#58A0FF' };

interface ShipNoteTabParams extends Pick<ProjectMenuParams, 'pjId' | 'pjName'> {
  /** The goods of a note were accepted. */
  onAccepted(): void;
}

export class ShipNoteTab extends ListScreen<ShipNote, ShipNoteTabParams> {
  protected override backend = delivery;
  list = this.paged<{}, NotePage>({
    size: 15,
    load: (page) => this.api.get('listUrl', { projectid: this.params.pjId, ...page }),
  });

  private accept(invoice: ShipNote) {
    const { pjId, pjName, onAccepted } = this.params;
    const urls = this.list.reply?.urls ?? {};
    const callBack = () => {
      void this.refreshData();
      onAccepted();
    };
    this.push('invoiceDetails', { pjId, pjName, invoice, urls, callBack });
  }

  override renderRow = (note: ShipNote) => {
    const status = String(note.status);
    const fields: Field[] = [
      ['发货数量', note.fahuo_num],
      ['装车日期', note.load_date],
    ];
    if (status === accepted) fields.push(['验收人员', note.yanshouer], ['验收日期', note.yanshou_date]);
    return (
      <ListCard
        onPress={() => this.accept(note)}
        mark={<StateTag text={note.state} color={statusColours[status] ?? waiting} />}
        title={note.invoice_num}
        aside={<Text style={styles.base}>{note.base_chin}</Text>}
        fields={fields}
      />
    );
  };

  protected override listLook = () => ({ style: styles.list });
}

const styles = StyleSheet.create({
  list: { marginTop: 10 },
  base: { ...text.value, color: colours.link },
});
