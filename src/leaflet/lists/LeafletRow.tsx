/*
 * Draws one leaflet of a list as a card, with a tag for its state, its details and the operations
 * on offer. The names in offer.rowOperate become buttons in the row, those in offer.menuBtn go
 * into the popup that More builds, and both report through the same onOperate. RowOperateItem
 * greys its buttons out until the leaflet is approved, whereas More leaves unsuitable entries out.
 * Nothing is kept here: what is shown follows from the leaflet and the callbacks passed in.
 */
import { StyleSheet, Text, View } from 'react-native';
import { Size } from '@/base/constStr';
import { colours } from '@/ui/colours';
import { Fields, type Field } from '@/ui/Fields';
import { IconFont } from '@/ui/IconFont';
import { ListCard } from '@/ui/ListCard';
import { StateTag } from '@/ui/marks/StateTag';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { RowButton } from '@/ui/press/RowButton';
import { stateColours } from '@/ui/stateColours';
import { text } from '@/ui/text';
import { MicroLeafletCache } from '../kit/MicroLeafletCache';
import { isCode, type MicroLeafletRecord } from '../kit/records';
import { operations, type Offer, type OperationName, type RowOperation } from './pages';
import { RowOperateItem, titleOf } from './RowOperateItem';

interface LeafletRowProps {
  leaflet: MicroLeafletRecord;
  offer: Offer;
  onPress(): void;
  /**
   * Gets the name of the operation, not its definition, whether it was tapped in the row or chosen
   * in the menu.
   */
  onOperate(operation: OperationName): void;
  /** For who may audit it. */
  onCheck?(): void;
  /** For who may attach a file. */
  onAttach?(): void;
}

/** Then it has expired, or was cancelled. */
const colourOf = [stateColours.waiting, stateColours.passed, stateColours.refused];

export const LeafletRow = ({ leaflet, offer, onPress, onOperate, onCheck, onAttach }: LeafletRowProps) => {
  const { name, typeName, state, attachmentName } = leaflet;
  // Only type 2 shows the dates of the release; any other value reads as unlimited, even if dates
  // are set.
  const isBound = isCode(leaflet.releaseTimeType, 2);
  const period = MicroLeafletCache.formatDateStr(leaflet.releaseStartDate, leaflet.releaseEndDate);
  const fields: Field[] = [['发布时间', isBound ? period : '不限制']];
  // An empty name adds no line, and by the same test the attach button offers an upload instead of
  // a replacement.
  if (attachmentName) fields.push(['附件', attachmentName]);
  return (
    <ListCard
      holdsButtons
      onPress={onPress}
      mark={<StateTag text={typeName} color={colours.orange} />}
      title={name}
      titleLines={2}
      titleStyle={isCode(leaflet.readRecord, 1) && styles.read}
      aside={
        <StateTag
          outlined
          text={MicroLeafletCache.getStatusText(state)}
          color={colourOf[Number(state)] ?? colours.faint}
        />
      }
    >
      <Fields fields={fields} />
      <View style={styles.operations}>
        {offer.rowOperate.map((operation) => (
          <RowOperateItem
            key={operation}
            item={operations[operation]}
            rowData={leaflet}
            onPress={() => onOperate(operation)}
          />
        ))}
        <More leaflet={leaflet} menuBtn={offer.menuBtn} onOperate={onOperate} />
        <View style={styles.buttons}>
          {onAttach && <RowButton text={attachmentName ? '更换附件' : '上传附件'} onPress={onAttach} />}
          {onCheck && isCode(state, 0) && <RowButton filled text="审核" onPress={onCheck} />}
        </View>
      </View>
    </ListCard>
  );
};

type MoreProps = Pick<LeafletRowProps, 'leaflet' | 'onOperate'> & Pick<Offer, 'menuBtn'>;

/**
 * Turns the names into full operations, filters them for this leaflet and shows the rest behind
 * one trigger.
 */
function More({ leaflet, menuBtn, onOperate }: MoreProps) {
  // The name travels with each entry because onSelect needs it to report the choice. An operation
  // without a label stays in the menu whatever the state, unless its own hide removes it; one with
  // a label appears only at state 1.
  const entries = menuBtn
    .map((name) => ({ name, ...(operations[name] as RowOperation) }))
    // What leaves a mark waits for the approval, here as in the row.
    .filter(({ hide, label }) => !hide?.(leaflet) && (!label || isCode(leaflet.state, 1)));
  // With everything filtered out there is no trigger either, so no empty menu can open.
  if (!entries.length) return null;
  return (
    <MenuTriggerView
      data={entries}
      label="title"
      onSelect={({ name }: { name: OperationName }) => onOperate(name)}
      renderOptionRow={(operation: RowOperation) => (
        <View style={styles.more}>
          <IconFont name={operation.icon} size={Size(16)} color={colours.link} />
          <Text style={text.body}>{titleOf(operation, leaflet)}</Text>
        </View>
      )}
      minHeight={0}
      ContextMenuStyle={styles.menu}
      style={styles.more}
    >
      <IconFont name="gengduo" size={Size(16)} color={colours.blue} />
      <Text style={styles.moreText}>更多</Text>
    </MenuTriggerView>
  );
}

/**
 * The style more serves the trigger as well as each option, so a change moves both. The automatic
 * margin of buttons pushes them to the right end of their line.
 */
const styles = StyleSheet.create({
  read: { color: colours.label, fontWeight: 'normal' },
  operations: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 14 },
  buttons: { flexDirection: 'row', gap: 8, marginLeft: 'auto' },
  more: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 32 },
  moreText: { ...text.note, color: colours.blue },
  menu: { width: 130 },
});
