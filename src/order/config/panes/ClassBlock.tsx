import { memo } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { FileRef } from '@/base/records';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { PopupSearchBox } from '@/ui/popups/PopupSearchBox';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import {
  hasValues,
  isDate,
  isDrawing,
  isMultiple,
  isRemark,
  showsPictures,
  takesTyping,
  type ConfigClass,
} from '../ConfigClass';
import type { DoorConfig } from '../DoorConfig';
import type { AttributeValue } from '../records';
import { ClassValuesGrid } from './ClassValuesGrid';
import { DrawingBox } from './DrawingBox';
import { RemarkBox } from './RemarkBox';
import { SelectLine } from './SelectLine';
import { TypedBox } from './TypedBox';
import { padding } from './widths';

/** What opens over the panes, or beside them, to choose from. */
export interface ClassPickers {
  /** All pictures of a class. */
  goPicDetail(row: ConfigClass): void;
  /** All values of a class, searched for a text. */
  toItemMorePage(row: ConfigClass, searchText?: string): void;
  /** The shown pictures, large. */
  goGallery(row: ConfigClass, position: number, shown: AttributeValue[]): void;
  selDate(row: ConfigClass): void;
  showRemarkModal(): void;
  chooseImg(): void;
  showDrawing(file: FileRef): void;
}

interface ClassBlockProps {
  row: ConfigClass;
  config: DoorConfig;
  pickers: ClassPickers;
  /** For the class `remark`. */
  remark: string;
}

/** From so many values on a class can be filtered. */
const filterFrom = 17;

/** A class in the right pane: what it offers, and all other ways to fill it. */
export const ClassBlock = memo(({ row, config, pickers, remark }: ClassBlockProps) => {
  const isOff = row.is_required === -1;
  const pictures = showsPictures(row);
  const hasMore = hasValues(row) && (pictures || row.total > row.data.length);
  return (
    <View style={styles.block}>
      <View style={[basestyle.horizontal, styles.header]}>
        <Text style={[styles.name, isOff && styles.off]}>
          {row.class_name}
          {row.is_required === 1 && (
            <Text style={styles.hint}>（必选{hasValues(row) && pictures && '长按查看大图'}）</Text>
          )}
          {isMultiple(row) && <Text style={styles.hint}>(多选)</Text>}
        </Text>
        {hasMore && !isOff && (
          <Touch
            hitSlop={12}
            onPress={() => (pictures ? pickers.goPicDetail(row) : pickers.toItemMorePage(row))}
          >
            <Text style={styles.link}>更多》</Text>
          </Touch>
        )}
      </View>
      {isDate(row) && (
        <SelectLine
          text={row.inputValue}
          placeholder={`请选择${row.class_name}`}
          onPress={() => pickers.selDate(row)}
        />
      )}
      {isDrawing(row) && (
        <DrawingBox file={row.file} pickers={pickers} onRemove={() => config.setDrawing()} />
      )}
      {isRemark(row) && (
        <RemarkBox
          remark={remark}
          isChosen={config.remarkIsSel}
          onPress={pickers.showRemarkModal}
          onChange={config.setRemark}
        />
      )}
      {hasValues(row) && !isOff && !pictures && row.total >= filterFrom && (
        <View style={styles.filter}>
          <PopupSearchBox
            value={row.searchText}
            placeholder={`请输入${row.class_name}筛选更多`}
            onChangeText={(text) => config.filterItem(text, row)}
            onSearch={() => void config.searchFromServer(row.searchText, row)}
          />
        </View>
      )}
      {hasValues(row) && !isOff && takesTyping(row) && <TypedBox row={row} config={config} />}
      {hasValues(row) && <ClassValuesGrid row={row} config={config} pickers={pickers} />}
    </View>
  );
});

const styles = StyleSheet.create({
  block: {
    paddingHorizontal: padding,
    paddingTop: 10,
    paddingBottom: 12,
    borderBottomWidth: 6,
    borderColor: colours.rule,
  },
  header: { justifyContent: 'space-between', gap: 8, minHeight: 24, marginBottom: 6 },
  name: { ...text.heading, flex: 1 },
  off: { opacity: 0.5 },
  hint: { ...text.note, fontWeight: 'normal' },
  link: { ...text.note, color: colours.link },
  filter: { marginHorizontal: -8, marginTop: -6 },
});
