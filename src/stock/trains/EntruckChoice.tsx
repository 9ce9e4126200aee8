import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { success } from '@/base/outcome';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { FootButton } from '@/ui/press/FootButton';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import type { HQtrunkData, StockTypeClass, TrainPlateGroup, TrainRecord } from '../types';
import { TrainChoicePanel } from './TrainChoicePanel';
import { TrainRuns } from './TrainRuns';

export interface EntruckChoiceParams {
  /** The train that is loaded or unloaded at present. */
  HQtrunkData: HQtrunkData;
  /** How many goods wait for their submission. */
  dataCount: number;
  typeData?: StockTypeClass[];
  /** Drops them, and then calls `done`. */
  clear(done?: () => void): void;
  submit(done?: () => void): void;
  /** Gets the train that takes its place. */
  callback?(train: TrainRecord): void;
}

interface ChoiceState {
  dataCount: number;
  /** The vehicle whose trains are shown, of the list as it was loaded at that turn. */
  index: number;
  turn: number;
}

/** Lets the user go on with another train, while he loads or unloads one. */
export class EntruckChoice extends TrainRuns<EntruckChoiceParams, ChoiceState> {
  override title = '选择车次';
  protected override searchBox = { placeholder: '搜索车次、计划单号' };
  protected override searchWait = '正在加载…';
  override state = { dataCount: this.params.dataCount, index: 0, turn: 0 };
  private readonly panel = createRef<TrainChoicePanel>();

  protected override get source() {
    return { url: this.params.HQtrunkData.subUrls?.get_train_url, flag: 1 as const };
  }

  private get index() {
    const { index, turn } = this.state;
    return turn === this.list.turn ? index : 0;
  }

  private showTrains = (index: number) => {
    this.setState({ index, turn: this.list.turn });
    this.panel.current?.getTrainData(index);
  };

  private choose = (train: TrainRecord) => {
    const { dataCount } = this.state;
    return this.run({
      ask: () => (dataCount ? `还有${dataCount}项商品未提交，更换后将计入所选车次，确定更换吗？` : undefined),
      reads: true,
      send: async () => success(null),
      then: () => {
        this.params.callback?.(train);
        this.back();
      },
    });
  };

  private clear = async () => {
    if (!(await this.ask('确定要清除未提交的商品吗？'))) return;
    this.params.clear(() => this.setState({ dataCount: 0 }));
  };

  /** What comes of it is shown where they were scanned. */
  private submit = () => {
    this.back();
    this.params.submit();
  };

  override renderRow = ({ plate_number, shift_schedule }: TrainPlateGroup, index: number) => {
    const isChosen = index === this.index;
    return (
      <Touch onPress={() => this.showTrains(index)} style={[styles.vehicle, isChosen && styles.chosen]}>
        <Text style={[text.value, isChosen && { color: colours.blue }]}>{plate_number}</Text>
        <Text style={text.note}>车次:{shift_schedule}</Text>
      </Touch>
    );
  };

  protected override renderList() {
    const { list } = this;
    // Without vehicles the list has the room to say why.
    if (!list.dataSize) return super.renderList();
    return (
      <View style={styles.columns}>
        <View style={styles.vehicles}>{super.renderList()}</View>
        <TrainChoicePanel
          key={list.turn}
          ref={this.panel}
          trainlist={list.rows}
          callback={(train) => void this.choose(train)}
        />
      </View>
    );
  }

  protected override renderFooter() {
    const { dataCount } = this.state;
    if (!dataCount) return null;
    return (
      <FootBar lead={<Text style={text.label}>未提交 {dataCount}</Text>}>
        <FootButton text="清除" onPress={() => void this.clear()} />
        <FootButton filled text="提交" onPress={this.submit} />
      </FootBar>
    );
  }
}

const styles = StyleSheet.create({
  columns: { ...basestyle.row, flex: 1 },
  vehicles: { width: 110 },
  vehicle: { justifyContent: 'center', minHeight: 56, paddingHorizontal: 10 },
  chosen: { backgroundColor: colours.white },
});
