import { Component, createRef, type ReactNode } from 'react';
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { screenWidth } from '@/base/constStr';
import { isDataValid } from '@/base/isDataValid';
import type { Values } from '@/base/net/address';
import type { Urls } from '@/base/records';
import { Api, tokenInQuery } from '@/kit/Api';
import { colours } from '@/ui/colours';
import { Tick } from '@/ui/marks/Tick';
import { MenuTriggerView } from '@/ui/popups/MenuTriggerView';
import { text } from '@/ui/text';
import { telling } from './telling';

type Row = Record<string, any>;

interface ListKind {
  /** Where the endpoint table has the list. */
  endpoint?: string;
  /** The field that is chosen. */
  value: string;
  /** The captions of its columns with their fields. */
  columns?: Record<string, string>;
}

const kinds: Record<string, ListKind> = {
  1: {
    endpoint: 'getVehicleArchive',
    value: 'vehicleInformation',
    columns: {
      车辆类型: 'vehicleType',
      车辆来源: 'vehicleSource',
      驾驶员: 'vehicleDriver',
      车牌信息: 'vehicleInformation',
      车型: 'vehicleModel',
    },
  },
  2: {
    endpoint: 'getVehicleHistory',
    value: 'vehicle',
    columns: { 日期: 'vehicleDate', 驾驶员: 'driver', 车牌信息: 'vehicle', 车次: 'carNumber' },
  },
  routePlan: { value: 'planRoute' },
};

interface VehicleSearchSelectProps {
  /** 1 the archive of the vehicles, 2 their trips, "routePlan" the planned routes. */
  type?: 1 | 2 | '1' | '2' | 'routePlan' | '';
  /** Of the list, if not where the endpoint table has it. */
  url?: string;
  urls?: Urls;
  /** The whole list, in place of the server's. */
  data?: Row[];
  /** A plate, a route or a row. */
  currentValue?: string | Row | null;
  onSelect?(row: any, value: string): void;
  /** Chooses the first row by itself where nothing is chosen. */
  initFirst?: boolean;
  disabled?: boolean;
  onPress?(): void;
  onClose?(): void;
  placeholder?: string;
  minHeight?: number;
  maxHeight?: number;
  ContextMenuStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
  listContainStyle?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const api = new Api();

/** The archive is the only list that wants its search in a body. */
const search = (url: string, { page, pageSize, keyword }: Values) => {
  const wanted = { page, pageSize, keyword };
  const reply = url.includes('getVehicleArchive')
    ? api.post(url, wanted, { token: { query: 'token', body: 'token' } })
    : api.get(url, wanted, tokenInQuery);
  return page === 1 ? telling(reply) : reply;
};

/** Makes a row open a list of vehicles, of trips or of planned routes below it. */
export class VehicleSearchSelect extends Component<VehicleSearchSelectProps, { turn: number }> {
  override state = { turn: 0 };
  private readonly menu = createRef<MenuTriggerView>();

  openMenu = () => this.menu.current?.openMenu();
  close = () => this.menu.current?.close();

  /** Begins the list anew, as after a vehicle was registered. */
  _onRefresh = () => this.setState(({ turn }) => ({ turn: turn + 1 }));

  private get kind(): ListKind {
    return kinds[this.props.type ?? ''] ?? { value: '' };
  }

  private isChosen = (row: Row) => {
    const { currentValue } = this.props;
    const { value, columns } = this.kind;
    if (!isDataValid(currentValue)) return false;
    if (typeof currentValue !== 'object') return row[value] === currentValue;
    // A vehicle is known by its plate, a trip only by everything that is known of it.
    const fields = columns?.车型 ? [value] : Object.keys(currentValue!);
    return fields.every((field) => String(row[field]) === String(currentValue![field]));
  };

  private renderHeader() {
    const { columns } = this.kind;
    return (
      columns && (
        <View style={[styles.row, styles.header]}>
          {['选择', ...Object.keys(columns)].map((title, index) => (
            <Text key={title} style={[text.note, index ? styles.cell : styles.tick]}>
              {title}
            </Text>
          ))}
        </View>
      )
    );
  }

  private renderOption = (row: Row) => {
    const { value, columns = { 路线: value } } = this.kind;
    const isChosen = this.isChosen(row);
    return (
      <View style={styles.row}>
        <View style={styles.tick}>
          <Tick isOn={isChosen} size={16} />
        </View>
        {Object.values(columns).map((field) => (
          <Text key={field} style={[text.value, styles.cell, isChosen && styles.chosen]}>
            {row[field]}
          </Text>
        ))}
      </View>
    );
  };

  override render() {
    const { type, urls, data, currentValue, onSelect, placeholder, children, ...menu } = this.props;
    const { endpoint = '', value } = this.kind;
    const isGiven = Boolean(data?.length);
    const url = isGiven ? undefined : this.props.url || urls?.[endpoint];
    return (
      <MenuTriggerView
        minHeight={200}
        ContextMenuStyle={{ marginLeft: 0, width: screenWidth }}
        {...menu}
        // The rows of one list have no place under the columns of another.
        key={`${type} ${this.state.turn}`}
        ref={this.menu}
        data={data}
        url={url}
        request={search}
        searchKeyName="keyword"
        showSearchBox={isGiven || Boolean(url)}
        placeholderSearch={placeholder}
        toastText={url ? undefined : '暂无数据请求源'}
        label={value}
        currentValue={currentValue}
        onSelect={(row: Row) => onSelect?.(row, row[value])}
        listHeader={this.renderHeader()}
        renderOptionRow={this.renderOption}
      >
        {children}
      </MenuTriggerView>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  header: { paddingHorizontal: 14, paddingVertical: 6, backgroundColor: colours.tint },
  tick: { width: 30 },
  cell: { flex: 1 },
  chosen: { color: colours.blue },
});
