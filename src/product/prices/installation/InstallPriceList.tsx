import { createRef } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import type { Place } from '@/base/native/bridge';
import { PluginList } from '@/base/native/PluginList';
import { pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { tokenInQuery } from '@/kit/Api';
import { listOf } from '@/kit/listOf';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { MyFlatList } from '@/ui/MyFlatList';
import { FloorMenuPicker } from '@/ui/pickers/FloorMenuPicker';
import { Screen } from '@/ui/screen/Screen';
import { text } from '@/ui/text';
import { areaAt, type Area, type Province } from './areas';

interface WorkSteps {
  gongxu1: string;
  subitem?: { gongxu2: string; unit: string; price: string | number }[];
}

interface Start {
  provinces: Province[];
  area?: Area;
}

const findPlace = () => new Promise<Place>(PluginList.getLocation);

/** What the steps of an installation cost in one area, at first in that where the phone is. */
export class InstallPriceList extends Screen<{ urls: Urls }> {
  override title = this.params.pageTitle || '安装挂牌价';
  private readonly areaMenu = createRef<FloorMenuPicker>();
  private area?: Area;

  protected override entry = this.loads<Start>(() =>
    pending(async () => {
      const place = await findPlace();
      const reply = await this.api.get<Province[] | null>('getnewarea', {}, { token: 'none' });
      if (!reply.ok) return reply;
      const provinces = reply.data ?? [];
      return success({ provinces, area: areaAt(provinces, place) });
    }),
  );

  /** Prices of another area would mislead. */
  private readonly prices = this.loads<WorkSteps[]>(
    () => this.api.get('getdata', { areacol: this.area?.columnname ?? '' }, tokenInQuery),
    { later: true, forgets: true },
  );

  protected override opened() {
    this.area = this.entry.data?.area;
    void this.prices.reload();
  }

  private chooseArea = () => {
    const { province, city } = this.area!;
    this.areaMenu.current?.toogle(
      ({ selData, selObj }) => {
        this.area = {
          province: selData.cityname,
          city: selData.subitem?.cityname ?? '',
          columnname: selObj.columnname,
        };
        void this.busy.during(this.prices.reload(), '加载中');
      },
      this.entry.data?.provinces,
      { cityname: province, subitem: { cityname: city } },
    );
  };

  protected override navBar() {
    if (!this.area) return {};
    const { province, city } = this.area;
    return {
      rightBtns: [
        {
          buttonTitle: [province, city].join(''),
          iconName: 'sanjiaoxingxia' as const,
          iconSize: 10,
          style: styles.area,
          onButtonPress: this.chooseArea,
        },
      ],
    };
  }

  private renderSteps = ({ gongxu1, subitem }: WorkSteps) => (
    <View style={styles.group}>
      <Text style={styles.groupName}>{gongxu1}</Text>
      <View style={styles.steps}>
        {listOf(subitem).map(({ gongxu2, unit, price }) => (
          <View key={gongxu2} style={styles.step}>
            <Text style={styles.name}>{gongxu2}</Text>
            <Text style={styles.unit}>{unit}</Text>
            <Text style={styles.price}>{price}</Text>
          </View>
        ))}
      </View>
    </View>
  );

  protected override renderContent() {
    return (
      <>
        {this.renderLoadable(
          this.prices,
          (prices) => (
            <>
              <View style={styles.head}>
                <Text style={[styles.caption, styles.wide]}>安装工序</Text>
                <Text style={styles.caption}>计价单位</Text>
                <Text style={styles.caption}>区域单价</Text>
              </View>
              <MyFlatList data={prices} renderRow={this.renderSteps} />
            </>
          ),
          '暂无数据',
        )}
        <FloorMenuPicker ref={this.areaMenu} label="cityname" childLabel="subitem" backclose />
      </>
    );
  }
}

const styles = StyleSheet.create({
  // The triangle stands behind the name.
  area: { flexDirection: 'row-reverse' },
  head: { ...basestyle.horizontal, height: 40, backgroundColor: colours.lightBlue },
  caption: { ...text.label, flex: 1, textAlign: 'center' },
  wide: { flex: 3 },
  group: {
    flexDirection: 'row',
    borderBottomWidth: 1,
    borderColor: colours.rule,
    backgroundColor: colours.white,
  },
  groupName: { ...text.body, flex: 1, alignSelf: 'center', textAlign: 'center' },
  steps: { flex: 4 },
  step: { ...basestyle.horizontal, minHeight: 48 },
  name: { ...text.value, flex: 2 },
  unit: { ...text.label, flex: 1, textAlign: 'center' },
  price: { ...text.body, flex: 1, color: '#FF6868', textAlign: 'center' },
});
