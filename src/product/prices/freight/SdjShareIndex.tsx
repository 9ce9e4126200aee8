import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { PluginList } from '@/base/native/PluginList';
import type { Urls } from '@/base/records';
import { getOwn, setOwn } from '@/base/storage/store';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { NavBar } from '@/ui/NavBar';
import { BarButton } from '@/ui/NavBarButton';
import { AddressPicker } from '@/ui/pickers/AddressPicker';
import { Touch } from '@/ui/press/Touch';
import { TableScreen } from '@/ui/screen/TableScreen';
import { text } from '@/ui/text';
import { SortMarks } from '../SortMarks';
import type { Base, FreightPriceRow } from './freight';
import { PostionModal } from './PostionModal';
import { barHeight, TruckPanel } from './TruckPanel';

/** By what a truck is chosen. */
type Measure = 'length' | 'height';

interface FreightQuery {
  /** 1: the dearest first. */
  order: 1 | 2;
  /** The chosen measures, separated by commas. */
  length: string;
  height: string;
  from?: Base;
  province: string;
  city: string;
  area: string;
}

interface TruckOptions {
  length?: { requre_trunk_length: string }[];
  height?: { type_name: string }[];
}

interface State {
  /** The panel that is open. */
  panel?: Measure;
  ticked: Record<Measure, string[]>;
}

const measures: Record<Measure, string> = { length: '车长', height: '车高' };
const withoutBlanks = (name: string) => name.replace(/\s/g, '');

/** What a truck costs from one of the maker's bases to a destination. */
export class SdjShareIndex extends TableScreen<FreightPriceRow, { urls: Urls }, State> {
  override state: State = { ticked: { length: [], height: [] } };
  protected override searchWait = '正在获取…';

  private readonly options = this.loads<TruckOptions>(() => this.api.get('optionurl'));
  private readonly baseMenu = createRef<PostionModal>();
  private readonly addressMenu = createRef<AddressPicker>();

  list = this.paged<FreightQuery>({
    later: true,
    size: 20,
    query: { order: 1, length: '', height: '', province: '', city: '', area: '' },
    onFirstFailure: 'keep',
    load: ({ from, province, city, area, ...page }) =>
      this.api.get('queryurl', { ...page, frompos: from?.id, destpos: province + city + area }),
  });

  protected override opened() {
    PluginList.eventCountWithAttributes('price_transport', { ui: '运费指导价' });
    this.list.subscribe(this.remember);
    void this.start();
  }

  private async start() {
    const last = await getOwn('zdj_carriage');
    const { endSheng = '', endShi = '', endXian = '', startPos } = last ?? {};
    await this.list.search({ from: startPos || undefined, province: endSheng, city: endShi, area: endXian });
  }

  private remember = () => {
    if (!this.list.isNew) return;
    const { from = '', province, city, area } = this.list.query;
    void setOwn('zdj_carriage', { endSheng: province, endShi: city, endXian: area, startPos: from });
  };

  private closePanel = () => this.setState({ panel: undefined });

  private chooseBase = () => {
    this.closePanel();
    this.baseMenu.current?.show(this.list.query.from, (from) => void this.list.filter({ from }));
  };

  private chooseDestination = () => {
    this.closePanel();
    this.addressMenu.current?.show((...names) => {
      const [province = '', city = '', area = ''] = names.map(withoutBlanks);
      void this.list.filter({ province, city, area });
    }, this.list.query);
  };

  private turnOrder = () => {
    this.closePanel();
    void this.list.filter({ order: this.list.query.order === 1 ? 2 : 1 });
  };

  private optionsOf(measure: Measure) {
    const { length, height } = this.options.data ?? {};
    return measure === 'length'
      ? listOf(length).map((option) => option.requre_trunk_length)
      : listOf(height).map((option) => option.type_name);
  }

  protected override columns() {
    return [
      { headerName: '起止地', field: 'from_pos' },
      { headerName: '车长', field: 'trunklength' },
      { headerName: '车高', field: 'trunkheight' },
      { headerName: '吨位', field: 'goodsweight' },
      { headerName: '公里数', field: 'kilometre' },
      { headerName: '执行价', field: 'forceprice' },
    ];
  }

  protected override tableLook() {
    const unit = 40;
    const labelWidth = {
      from_pos: 2 * unit,
      trunklength: unit,
      trunkheight: unit,
      goodsweight: unit,
      kilometre: 1.5 * unit,
      forceprice: 1.5 * unit,
    };
    return { labelWidth, autoWidth: true, hideOrientation: true };
  }

  /** What all rows share steps back behind what tells them apart. */
  protected override cells = {
    from_pos: ({ from_pos, dest_pos }: FreightPriceRow) => (
      <View style={styles.way}>
        <Text style={this.list.query.from ? styles.shared : styles.place}>{from_pos}</Text>
        <Text style={this.list.query.province ? styles.shared : styles.place}>{dest_pos}</Text>
      </View>
    ),
  };

  protected override renderNavBar() {
    const { from, province, city, area } = this.list.query;
    return (
      <NavBar>
        <View style={styles.bar}>
          <BarButton iconName="return" buttonTitleColor={colours.white} onButtonPress={this.leave} />
          {this.renderEnd('起始基地', from?.text || '全部', this.chooseBase)}
          <View style={styles.line} />
          <Text style={styles.endText}>&gt;</Text>
          {this.renderEnd('目的地', city ? city + area : province || '全部', this.chooseDestination)}
        </View>
      </NavBar>
    );
  }

  private renderEnd = (label: string, name: string, onPress: () => void) => (
    <Touch onPress={onPress} style={styles.end} aria-label={`${label} ${name}`}>
      <Text numberOfLines={1} style={styles.endText}>
        {name}
      </Text>
    </Touch>
  );

  private renderMeasure = (measure: Measure) => {
    const isOpen = this.state.panel === measure;
    const isNarrowed = Boolean(this.list.query[measure]);
    const color = isOpen ? colours.white : isNarrowed ? colours.link : colours.ink;
    return (
      <Touch
        key={measure}
        onPress={() => this.setState({ panel: isOpen ? undefined : measure })}
        style={[styles.option, isOpen && styles.open]}
      >
        <Text style={[text.body, { color }]}>{measures[measure]}</Text>
        <IconFont name={isOpen ? 'up' : 'down1'} size={12} color={color} />
      </Touch>
    );
  };

  protected override renderHeader() {
    return (
      <View style={styles.options}>
        {this.renderMeasure('length')}
        {this.renderMeasure('height')}
        <Touch onPress={this.turnOrder} style={styles.option}>
          <Text style={text.body}>执行价</Text>
          <SortMarks direction={this.list.query.order === 1 ? 'desc' : 'asc'} />
        </Touch>
      </View>
    );
  }

  private renderPanel = (measure: Measure) => {
    const { panel, ticked } = this.state;
    const options = this.optionsOf(measure);
    const isLoaded = ['ready', 'empty'].includes(this.options.phase);
    return (
      <TruckPanel
        key={measure}
        visible={panel === measure && (options.length > 0 || !isLoaded)}
        source={this.options}
        options={options}
        ticked={ticked[measure]}
        onTick={(chosen) => this.setState({ ticked: { ...ticked, [measure]: chosen } })}
        onClose={this.closePanel}
        onConfirm={(chosen) => {
          this.closePanel();
          void this.list.filter({ [measure]: chosen.join(',') });
        }}
      />
    );
  };

  protected override renderFooter() {
    return (
      <>
        {this.renderPanel('length')}
        {this.renderPanel('height')}
        {this.list.phase !== 'loading' && (
          <PostionModal ref={this.baseMenu} url={this.params.urls.getcompanyurl ?? ''} />
        )}
        <AddressPicker ref={this.addressMenu} showReset showOKbtn />
      </>
    );
  }
}

const styles = StyleSheet.create({
  bar: { ...basestyle.horizontal, flex: 1, gap: 4, paddingRight: 10 },
  end: { flex: 1, alignItems: 'center', justifyContent: 'center', height: 40 },
  endText: { ...text.heading, color: colours.white },
  line: { width: 16, height: 1, backgroundColor: colours.white },
  options: { ...basestyle.row, height: barHeight, backgroundColor: colours.white },
  option: { ...basestyle.horizontal, flex: 1, gap: 6, justifyContent: 'center' },
  open: { backgroundColor: colours.blue },
  way: { gap: 2, paddingVertical: 4 },
  place: { ...text.value, textAlign: 'center' },
  shared: { ...text.note, textAlign: 'center' },
});
