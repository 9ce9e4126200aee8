import { StyleSheet } from 'react-native';
import { colours } from '@/ui/colours';
import type { DropOption } from '../records';
import { BaseSelModal } from './BaseSelModal';

interface RemarkSelectProps {
  teshuyqData?: DropOption[];
  remark?: string | null;
  onSelect(remark: string): void;
  disabled?: boolean;
}

/** The special requirement of a line. */
export const RemarkSelect = ({ teshuyqData, remark, onSelect, disabled }: RemarkSelectProps) => (
  <BaseSelModal
    data={teshuyqData}
    label="label"
    currentValue={remark}
    placeholder="选择特殊要求"
    onSelect={({ label }: DropOption) => onSelect(label)}
    disabled={disabled}
    rightIcon={{ name: 'sanjiaoxingxia' }}
    ContextMenuStyle={styles.menu}
    style={styles.field}
  />
);

const styles = StyleSheet.create({
  menu: { width: '50%' },
  field: {
    flexShrink: 1,
    minHeight: 30,
    paddingHorizontal: 8,
    borderRadius: 4,
    backgroundColor: colours.tint,
  },
});
