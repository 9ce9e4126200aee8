import { memo } from 'react';
import { View } from 'react-native';
import { colours } from '@/ui/colours';
import { looksSame } from '@/ui/looksSame';
import type { TableColumn } from '@/ui/table/columns';
import { ScrollTable } from '@/ui/table/ScrollTable';
import { isComplete, type DeliveryNoteLine } from './noteLines';

const sent: TableColumn[] = [
  { headerName: '产品序号', field: 'productxh' },
  { headerName: '产品属性', field: 'product' },
  { headerName: '单位', field: 'unit' },
  { headerName: '数量', field: 'num' },
];
const arrived: TableColumn[] = [
  { headerName: '扫码', field: 'scan_num' },
  { headerName: '手输', field: 'input_num' },
];

interface NoteTableProps {
  lines: DeliveryNoteLine[];
  /** How many of each have arrived. */
  showsArrived: boolean;
  /** Lets the user count a line by hand. */
  onCount?(index: number): void;
}

/** What a delivery note says was sent, beside what has arrived. */
const Table = ({ lines, showsArrived, onCount }: NoteTableProps) => (
  <View>
    <ScrollTable
      autoWidth
      hideOrientation
      scrollEnabled={false}
      header={[
        { headerName: '发货清单', children: [...sent] },
        ...(showsArrived ? [{ headerName: '到货验收', children: [...arrived] }] : []),
      ]}
      data={lines}
      labelWidth={{ productxh: 70, product: 120, unit: 40, num: 45, scan_num: 45, input_num: 50 }}
      hightLabel={['num', 'input_num']}
      getHightLabelStyle={({ field }, line) => {
        if (field === 'num') return isComplete(line as DeliveryNoteLine) && { color: '#1ED185' };
        return onCount && { color: colours.blue, textDecorationLine: 'underline' };
      }}
      pressFiled={onCount && ['input_num']}
      hightPress={(_, __, index) => onCount?.(index)}
    />
  </View>
);

/** Its page redraws several times with every scanned door, and the table changes with one of them at most. */
export const NoteTable = memo(Table, looksSame);
