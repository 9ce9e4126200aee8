import { useMemo, useRef, useState } from 'react';
import { FlatList, Pressable, StyleSheet, Text, TextInput, View } from 'react-native';
import { Size } from '@/base/constStr';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { heightOf, heights, indexRows, offsetOf, piecesOf, searchEntries, type Entry } from './letterIndex';
import { LetterStrip } from './LetterStrip';

type Row = Record<string, any>;

interface PinyinIndexListProps {
  data: Row[];
  /** Where a row has its name. */
  label: string;
  /** Where it has a second text, such as a phone number. Such rows are people. */
  subLabel?: string;
  onPress(row: any): void;
}

/** Named rows by the letters of their names, with a search that looks through all of them while the user types. */
export default function PinyinIndexList({ data, label, subLabel, onPress }: PinyinIndexListProps) {
  const entries = useMemo(() => indexRows(data, label, subLabel), [data, label, subLabel]);
  const [search, setSearch] = useState('');
  const [isSearching, setSearching] = useState(false);
  const list = useRef<FlatList<Entry<Row>>>(null);
  const input = useRef<TextInput>(null);
  const found = useMemo(() => (search ? searchEntries(entries, search) : []), [entries, search]);

  const cancelSearch = () => {
    input.current?.blur();
    setSearch('');
  };
  const common = {
    keyboardShouldPersistTaps: 'handled',
    initialNumToRender: 20,
    keyExtractor: (_: unknown, index: number) => String(index),
  } as const;

  return (
    <>
      <View style={styles.bar}>
        <View style={[basestyle.searchView, styles.box]}>
          <IconFont name="sousuo1" size={Size(16)} color={colours.faint} />
          <TextInput
            ref={input}
            value={search}
            onChangeText={setSearch}
            onFocus={() => setSearching(true)}
            onBlur={() => setSearching(false)}
            placeholder={`在${data.length}条数据中搜索`}
            placeholderTextColor={colours.faint}
            style={[basestyle.searchInput, styles.input]}
          />
        </View>
        {(isSearching || search !== '') && (
          <Touch onPress={cancelSearch} style={basestyle.searchBtn}>
            <Text style={[text.body, { color: colours.link }]}>取消</Text>
          </Touch>
        )}
      </View>
      <View style={styles.list}>
        {search === '' ? (
          <>
            <FlatList
              {...common}
              ref={list}
              data={entries}
              getItemLayout={(_, index) => {
                const { offset, ...entry } = entries[index]!;
                return { index, offset, length: heightOf(entry) };
              }}
              renderItem={({ item }) => (
                <>
                  {item.isFirst && <Text style={styles.letter}>{item.letter}</Text>}
                  <EntryRow entry={item} hasRule={!item.isFirst} onPress={onPress} />
                </>
              )}
            />
            {isSearching && <Pressable aria-label="取消搜索" onPress={cancelSearch} style={styles.dimmed} />}
            <LetterStrip
              onLetter={(letter) =>
                list.current?.scrollToOffset({ offset: offsetOf(entries, letter), animated: false })
              }
            />
          </>
        ) : (
          <FlatList
            {...common}
            key="found"
            data={found}
            getItemLayout={(_, index) => ({ index, offset: heights.row * index, length: heights.row })}
            renderItem={({ item, index }) => (
              <EntryRow entry={item} search={search} hasRule={index > 0} onPress={onPress} />
            )}
            ListEmptyComponent={<Text style={styles.nothing}>无搜索结果</Text>}
          />
        )}
      </View>
    </>
  );
}

interface EntryRowProps {
  entry: Entry<Row>;
  search?: string;
  hasRule: boolean;
  onPress(row: Row): void;
}

const EntryRow = ({ entry, search = '', hasRule, onPress }: EntryRowProps) => {
  const draw = (whole: string, initials?: string) =>
    piecesOf(whole, search, initials).map((piece, index) => (
      <Text key={index} style={piece.isHint && styles.hint}>
        {piece.text}
      </Text>
    ));
  return (
    <Touch onPress={() => onPress(entry.row)} style={[styles.row, hasRule && styles.rule]}>
      <Text numberOfLines={1} style={[text.body, styles.name]}>
        {draw(entry.name, entry.initials)}
      </Text>
      {entry.note !== '' && (
        <Text numberOfLines={1} style={text.label}>
          {draw(entry.note)}
        </Text>
      )}
    </Touch>
  );
};

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', padding: 8, backgroundColor: colours.tint },
  box: { gap: 8 },
  input: { color: colours.ink },
  list: { flex: 1, backgroundColor: colours.white },
  dimmed: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0,0,0,0.2)' },
  letter: {
    ...text.label,
    height: heights.header,
    lineHeight: heights.header,
    paddingHorizontal: 14,
    backgroundColor: colours.tint,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    height: heights.row,
    paddingLeft: 14,
    // The letters stand there.
    paddingRight: 34,
  },
  rule: { borderTopWidth: StyleSheet.hairlineWidth, borderColor: colours.rule },
  name: { flexShrink: 1 },
  hint: { color: colours.blue },
  nothing: { ...text.title, marginTop: 120, color: colours.faint, textAlign: 'center' },
});
