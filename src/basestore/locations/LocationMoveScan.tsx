/*
 * Scans goods for a new storage location, on a single locked tab. The chosen position lives in the
 * state and goes down to the input part as its selection; a new choice comes back through
 * `change`, which also writes it to the stored job. On opening, the position of that job is taken
 * up again.
 */
import { StyleSheet, Text } from 'react-native';
import type { Urls } from '@/base/records';
import { beginJob, changeJob, TabsInBar, type StockTypeSelection } from '@/stock/parts';
import { Screen } from '@/ui/screen/Screen';
import { TabPages } from '@/ui/tabs/TabPages';
import { text } from '@/ui/text';
import { LocationMoveInput } from './LocationMoveInput';

export interface LocationMoveScanParams {
  searchUrls?: Urls;
}

/** Moves goods from one storage location to another. */
export class LocationMoveScan extends Screen<LocationMoveScanParams, StockTypeSelection> {
  override title = '仓位移库';
  override state: StockTypeSelection = { classType: '盘点', typeName: '库存盘点', position_code: '' };

  protected override entry = this.loads(() => beginJob(this, 'stock', this.title, this.back));

  protected override opened() {
    // What was scanned before lies there already, as far as the user is concerned.
    this.setState({ position_code: this.entry.data?.position_code ?? '' });
  }

  /**
   * Only the position is taken over, so `classType` and `typeName` keep their first values. The
   * state does not wait for the job to be written.
   */
  private change = (selection: StockTypeSelection) => {
    const { position_code } = selection;
    void changeJob('stock', { position_code });
    this.setState({ position_code });
  };

  protected override get endpoints() {
    return this.params.searchUrls;
  }

  private renderInput = () =>
    this.renderPart(LocationMoveInput, { typedata: this.state, changeSelection: this.change });

  /**
   * When the entry is ready, `TabsInBar` shows the title and the way back, and a second bar would
   * repeat them.
   */
  protected override renderNavBar() {
    // Once there is something to show, the bar has the tabs, too.
    return this.entry.phase === 'ready' ? null : super.renderNavBar();
  }

  protected override renderContent() {
    return (
      <TabPages
        locked
        pages={[{ title: '扫码', render: this.renderInput }]}
        renderTabBar={(pager) => (
          <TabsInBar {...pager} onLeftButtonPress={this.leave}>
            <Text style={styles.title}>{this.title}</Text>
          </TabsInBar>
        )}
      />
    );
  }
}

const styles = StyleSheet.create({ title: { ...text.title, flex: 1, textAlign: 'center' } });
