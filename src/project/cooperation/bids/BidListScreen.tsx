import { createRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { screenHeight, screenWidth } from '@/base/constStr';
import { pending } from '@/base/outcome';
import { colours } from '@/ui/colours';
import { NavBar } from '@/ui/NavBar';
import { NavBarSelBase } from '@/ui/NavBarSelBase';
import { AddressPicker } from '@/ui/pickers/AddressPicker';
import type { Region } from '@/ui/pickers/regions/regionTree';
import { Picture } from '@/ui/pictures/Picture';
import { TesmarImages } from '@/ui/pictures/TesmarImages';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import { BidListPage } from './BidListPage';

export interface BidListParams {
  role?: string;
  /** The bids that the user signed up for. */
  isMine?: boolean;
}

interface BidListState {
  tabIndex: number;
  selSheng: string;
  selShi: string;
  shareing: boolean;
}

const all = '全部';
/** The platform is not open to this user. */
const notAdmitted = -5;
const platform = '工程合作项目信息平台';

/** Projects that look for partners, open ones and those that somebody has won. */
export class BidListScreen extends Screen<BidListParams, BidListState> {
  override title = this.params.isMine ? '我的工程业务' : platform;
  override state: BidListState = { tabIndex: 0, selSheng: all, selShi: '', shareing: false };
  private readonly picker = createRef<AddressPicker>();
  private isShut = false;

  private readonly areaData = this.loads<Region[]>(
    () =>
      pending(async () => {
        const areas = await this.api.get<Region[]>('getAreaUrl');
        this.isShut = !areas.ok && areas.code === notAdmitted;
        if (this.isShut && !areas.ok) this.tell(areas.text);
        return areas;
      }),
    { later: this.params.isMine, isEmpty: () => false },
  );

  private pickArea = () => {
    const { selSheng: province, selShi: city } = this.state;
    this.picker.current?.show((selSheng, selShi) => this.setState({ selSheng, selShi }), { province, city });
  };

  private turnSharing = () => this.setState(({ shareing }) => ({ shareing: !shareing }));

  protected override renderNavBar() {
    if (this.isShut) return null;
    if (this.areaData.phase !== 'ready') return super.renderNavBar();
    const { tabIndex, selSheng, selShi, shareing } = this.state;
    return (
      <NavBarSelBase
        goback={this.leave}
        title={this.title}
        baseText={selSheng + selShi}
        placeHolder="选择地区"
        leftStyle={styles.area}
        onShow={this.pickArea}
        {...(tabIndex === 0 && {
          ...(shareing ? { rightText: '取消' } : { rightIcon: 'share' }),
          onRightPress: this.turnSharing,
        })}
      />
    );
  }

  protected override renderContent() {
    if (this.isShut) return this.renderShut();
    return this.params.isMine
      ? this.renderTabs()
      : this.renderLoadable(this.areaData, () => this.renderTabs());
  }

  private renderShut() {
    return (
      <View style={styles.shut}>
        <View style={StyleSheet.absoluteFill}>
          <Picture name={TesmarImages.ywproject_bg} width={screenWidth} height={screenHeight} />
        </View>
        <NavBar
          title={this.title}
          titleColor={colours.ink}
          backgroundColor="transparent"
          leftIconName="return"
          leftButtonTitleColor={colours.ink}
          onLeftButtonPress={this.leave}
        />
      </View>
    );
  }

  private renderTabs() {
    const { isMine = false, role } = this.params;
    const { selSheng, selShi, shareing } = this.state;
    const area = selSheng === all || isMine ? { selSheng: '', selShi: '' } : { selSheng, selShi };
    const page = (isOpen: boolean) => () =>
      this.renderPart(BidListPage, { isOpen, isMine, role, shareing, ...area });
    return (
      <>
        <TabPages
          pages={[
            { title: '招标中', render: page(true) },
            { title: '已招标', render: page(false) },
          ]}
          onChangeTab={(tabIndex) => this.setState({ tabIndex })}
        />
        <AddressPicker
          ref={this.picker}
          proData={[{ name: all }, ...(this.areaData.data ?? [])]}
          menulength={2}
          showOKbtn
          noScroll
        />
      </>
    );
  }
}

const styles = StyleSheet.create({
  // Room for a province with its city.
  area: { maxWidth: screenWidth / 2 },
  shut: { flex: 1 },
});
