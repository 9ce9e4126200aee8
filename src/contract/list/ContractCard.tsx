import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { Fields } from '@/ui/Fields';
import { FoldCard } from '@/ui/FoldCard';
import { StateTag } from '@/ui/marks/StateTag';
import { RowButton } from '@/ui/press/RowButton';
import { text } from '@/ui/text';
import { isIn, mayChange, mayLookAt, mayRepeat, tagOf, type ContractApplicationRow } from './contractRow';

interface ContractCardProps {
  row: ContractApplicationRow;
  onOpen(code: 'edit' | 'see' | 'quote'): void;
  onDelete(): void;
  onDownload(): void;
  /** What else belongs to the application. */
  children?: ReactNode;
}

export function ContractCard({ row, onOpen, onDelete, onDownload, children }: ContractCardProps) {
  const { contractTypeName, checkUser, contractNo, partyB, otherParty } = row;
  const isPassed = isIn(row, 'approved');
  const hasFile = Boolean(row.frDownloadUrl || row.replaceDownloadUrlObj);
  return (
    <FoldCard
      startsOpen
      more="展开"
      buttons={
        <View style={styles.buttons}>
          {mayRepeat(row) && <RowButton text="再次编辑提交" onPress={() => onOpen('quote')} />}
          {mayChange(row) && <RowButton text="修改" onPress={() => onOpen('edit')} />}
          {mayChange(row) && <RowButton text="删除" onPress={onDelete} />}
          {mayLookAt(row) && <RowButton text="查看" onPress={() => onOpen('see')} />}
          {hasFile && <RowButton text="下载" onPress={onDownload} />}
        </View>
      }
    >
      {(isOpen) => (
        <View style={styles.content}>
          <View style={styles.head}>
            <StateTag {...tagOf(row.status)} />
            <Text numberOfLines={1} style={styles.number}>
              {row.serialNumber}
            </Text>
          </View>
          {isOpen && (
            <>
              <Fields
                selectable
                fields={[
                  ['资料类型', contractTypeName],
                  ['合约审核人', checkUser],
                  ['合同编号', contractNo],
                  partyB && ['对方', otherParty],
                ]}
              />
              {children}
              <Opinion title="部门主管审核意见" isGood={Number(row.managerCheckStatus) === 1}>
                {row.managerCheckRemark}
              </Opinion>
              <Opinion title="合同审核人意见" isGood={isPassed}>
                {row.checkRemark}
              </Opinion>
              <Opinion title="结束原因" isGood={isPassed}>
                {row.endRemark}
              </Opinion>
            </>
          )}
        </View>
      )}
    </FoldCard>
  );
}

interface OpinionProps {
  title: string;
  isGood: boolean;
  children?: string | null;
}

const Opinion = ({ title, isGood, children }: OpinionProps) =>
  children ? (
    <Text style={[styles.opinion, isGood ? styles.good : styles.bad]}>
      {title}：{children}
    </Text>
  ) : null;

const styles = StyleSheet.create({
  content: { gap: 8 },
  head: { ...basestyle.horizontal, gap: 8 },
  number: { ...text.heading, flex: 1 },
  buttons: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', gap: 6, paddingVertical: 8 },
  opinion: { ...text.value, padding: 8, borderRadius: 4 },
  good: { color: '#4A5F80', backgroundColor: '#EEF3FA' },
  bad: { color: '#80604A', backgroundColor: '#FAF3EE' },
});
