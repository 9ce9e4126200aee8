import { createRef } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { navheight, Size } from '@/base/constStr';
import { TabsInBar } from '@/stock/parts';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { keepsUnsent } from '@/ui/overlay/keepsUnsent';
import { Touch } from '@/ui/press/Touch';
import { Screen } from '@/ui/screen/Screen';
import type { Pager } from '@/ui/tabs/tabBar';
import { TabPages } from '@/ui/tabs/TabPages';
import { text } from '@/ui/text';
import type { BacklogProduct, HandlingOtherInfo, SaleMode } from './handling';
import { HandlingScanPage } from './HandlingScanPage';
import { leaveProducts } from './leaveProducts';
import { ManualChoice } from './ManualChoice';
import { PsczManualPick } from './PsczManualPick';
import { PsczOtherInfoPanel } from './PsczOtherInfoPanel';

interface AddProductsParams {
  otherInfo: HandlingOtherInfo;
  saleModeData: SaleMode[];
  /** What was picked by hand before. */
  inputProducts: BacklogProduct[];
  reBack(kind: 'scan' | 'input', otherInfo: HandlingOtherInfo): void;
}

/** Puts the products of an application together. They lie on the phone, where the form finds them. */
export class AddProducts extends Screen<AddProductsParams, { isPanelOpen: boolean }> {
  override title = '积压处理申请';
  override state = { isPanelOpen: false };
  protected override asksFirmly = true;
  private readonly scans = createRef<HandlingScanPage>();
  private readonly choice = this.uses(new ManualChoice(this.params.inputProducts));
  private otherInfo = this.params.otherInfo;

  private finish = (kind: 'scan' | 'input') => {
    this.params.reBack(kind, this.otherInfo);
    this.back();
  };

  /** What was picked by hand and not submitted there doesn't go along with the scans. */
  private finishScans = () => {
    const finish = () => this.finish('scan');
    if (!this.isUnsent) return finish();
    keepsUnsent(this.ask, finish);
  };

  private toggle = () => {
    const isPanelOpen = !this.state.isPanelOpen;
    Keyboard.dismiss();
    if (isPanelOpen) this.scans.current?.blur();
    this.setState({ isPanelOpen }, () => !isPanelOpen && this.scans.current?.focus());
  };

  private confirm = (changed: HandlingOtherInfo) => {
    this.otherInfo = changed;
    this.toggle();
  };

  /** The arrow leaves the products where they are; only the phone's key asks whether they are still wanted. */
  private leaveByArrow = () => {
    if (!this.isUnsent) return this.back();
    keepsUnsent(this.ask, this.back);
  };

  protected override backPressed() {
    if (this.state.isPanelOpen) this.toggle();
    else if (this.isUnsent) return false;
    else void leaveProducts(this, this.back);
    return true;
  }

  protected override renderNavBar() {
    return null;
  }

  private renderBar = (pager: Pager) => {
    const { isPanelOpen } = this.state;
    return (
      <TabsInBar {...pager} tabs={isPanelOpen ? [] : pager.tabs} onLeftButtonPress={this.leaveByArrow}>
        <Touch aria-expanded={isPanelOpen} onPress={this.toggle} style={styles.title}>
          <Text style={text.title}>{this.title}</Text>
          <IconFont name={isPanelOpen ? 'paixushang' : 'paixuxia'} size={Size(12)} color={colours.label} />
        </Touch>
      </TabsInBar>
    );
  };

  protected override renderContent() {
    const { choice, finish, finishScans, otherInfo, confirm } = this;
    const { saleModeData } = this.params;
    return (
      <>
        <TabPages
          locked
          renderTabBar={this.renderBar}
          pages={[
            {
              title: '扫码',
              render: () => this.renderPart(HandlingScanPage, { finish: finishScans }, this.scans),
            },
            {
              title: '手输',
              render: () => this.renderPart(PsczManualPick, { choice, finish: () => finish('input') }),
            },
          ]}
        />
        {this.state.isPanelOpen && (
          <View style={styles.panel}>
            {this.renderPart(PsczOtherInfoPanel, { otherInfo, saleModeData, confirm })}
          </View>
        )}
      </>
    );
  }
}

const styles = StyleSheet.create({
  title: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6, height: 44 },
  panel: { position: 'absolute', top: navheight, right: 0, bottom: 0, left: 0 },
});
