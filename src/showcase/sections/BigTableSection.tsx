import { useState } from 'react';
import { View } from 'react-native';
import { navheight, screenHeight } from '@/base/constStr';
import { ScrollTable } from '@/ui/table/ScrollTable';
import { Press } from '../Example';

const header = Array.from({ length: 30 }, (_, column) => ({
  headerName: `第${column + 1}列`,
  field: `f${column}`,
}));
const data = Array.from({ length: 500 }, (_, row) =>
  Object.fromEntries(
    header.map(({ field }, column) => [field, column ? `${row + 1}-${column + 1}` : `订单${row + 1}`]),
  ),
);

export default function BigTableSection() {
  const [open, setOpen] = useState(false);
  return open ? (
    <View style={{ height: screenHeight - navheight }}>
      <ScrollTable header={header} data={data} fixedHeader={header[0]} />
    </View>
  ) : (
    <Press text="打开500行30列" onPress={() => setOpen(true)} />
  );
}
