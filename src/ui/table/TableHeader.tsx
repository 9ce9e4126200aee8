import { StyleSheet, View } from 'react-native';
import { EvenText } from '../EvenText';
import { text } from '../text';
import type { TableColumn } from './columns';
import { bordersOf, pale } from './look';
import type { ScrollTableProps } from './props';
import { Pinned } from './TableFrame';

const background = ({ headBgColor = pale }: ScrollTableProps) => headBgColor;

interface LevelProps {
  table: ScrollTableProps;
  columns: TableColumn[];
  widthOf(column: TableColumn): number;
  headlight?: boolean;
  level: number;
}

/** The captions of one level, each over its sub-columns. */
function Level({ columns, level, ...common }: LevelProps) {
  const { table, widthOf, headlight } = common;
  const border = bordersOf(table);
  const line = level === 1 ? border.header : border.subHeader;
  return (
    <View style={[styles.level, { borderTopColor: line }]}>
      {columns.map((column, index) => {
        const { headerName, field, children } = column;
        const backgroundColor = level > 1 ? undefined : (headlight && column.bgColor) || background(table);
        const borderRightColor = index === columns.length - 1 ? border.header : line;
        return (
          <View
            key={field ?? `${headerName} ${index}`}
            style={[styles.node, { width: widthOf(column), backgroundColor, borderRightColor }]}
          >
            <View
              style={[
                styles.caption,
                !children?.length && styles.lowest,
                { minHeight: table.headerHeight ?? 32 },
                table.headerViewStyle,
              ]}
            >
              <EvenText style={[styles.text, table.headTextStyle, level > 1 && table.subHeadTextStyle]}>
                {headerName}
              </EvenText>
            </View>
            {!!children?.length && <Level {...common} columns={children} level={level + 1} />}
          </View>
        );
      })}
    </View>
  );
}

interface TableHeaderProps extends Omit<LevelProps, 'columns'> {
  first: TableColumn[];
  rest: TableColumn[];
}

export function TableHeader({ first, rest, ...common }: TableHeaderProps) {
  const { table } = common;
  const { header } = bordersOf(table);
  const leading = first.length > 0 && <Level {...common} columns={first} />;
  return (
    <View
      style={[styles.header, { backgroundColor: background(table), borderColor: header }, table.headerStyle]}
    >
      {table.fixedHeader ? <Pinned>{leading}</Pinned> : leading}
      {rest.length > 0 && <Level {...common} columns={rest} />}
    </View>
  );
}

const hairline = StyleSheet.hairlineWidth;

const styles = StyleSheet.create({
  header: { flexDirection: 'row', borderLeftWidth: hairline, borderBottomWidth: hairline },
  level: { flexDirection: 'row', flexGrow: 1, borderTopWidth: hairline },
  node: { minHeight: 32, borderRightWidth: hairline },
  caption: { alignItems: 'center', justifyContent: 'center', paddingHorizontal: 2 },
  lowest: { flexGrow: 1 },
  text: { ...text.note, color: '#000', textAlign: 'center' },
});
