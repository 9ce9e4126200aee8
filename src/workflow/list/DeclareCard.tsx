import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { Touch } from '@/ui/press/Touch';
import type { InstanceForm } from '../records';
import { card } from './card';
import { CardField } from './CardField';
import { getVlaue } from './getVlaue';
import { StatusBadge } from './StatusBadge';

const statusColors: Record<string, string | undefined> = { 2: '#FF8A58', 3: '#08CFD1' };

interface DeclareCardProps {
  form: InstanceForm;
  onPress(): void;
  /** Stand below the card's own lines. */
  children?: ReactNode;
}

/** A customs declaration in its list. */
export function DeclareCard({ form, onPress, children }: DeclareCardProps) {
  const color = statusColors[String(form.status)] ?? '#829ABB';
  return (
    <View style={card.frame}>
      <Touch onPress={onPress} style={card.body}>
        <View style={card.header}>
          <StatusBadge text={form.stateName || '未知状态'} colors={[color, color]} />
          <Text numberOfLines={1} style={card.title}>
            {getVlaue(form.applyUser)}
          </Text>
          <Text style={styles.number}>{form.billNo || '-'}</Text>
        </View>
        <View style={card.fields}>
          <CardField label="申请部门" value={getVlaue(form.applyDept)} />
          <CardField label="发货地" value={getVlaue(form.wfPlaceOfShipment)} />
          <CardField label="货物" value={`${form.lbGoodsList?.data?.length || '-'}项`} />
        </View>
      </Touch>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ number: { color: '#94A3B5', fontSize: Size(12) } });
