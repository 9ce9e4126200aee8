import { Keyboard, StyleSheet, View } from 'react-native';
import { filterOptions, optionText } from '@/kit/options';
import { MyFlatList } from '@/ui/MyFlatList';
import { PopupSearchBox } from '@/ui/popups/PopupSearchBox';
import { PersonRow } from '@/ui/rows/PersonRow';
import { Screen } from '@/ui/screen/Screen';
import type { FieldValues } from '../records';

export interface SelApproverParams {
  /** The people to choose from, as records of the opener's own form. */
  approvers?: FieldValues[] | null;
  /** Where the records hold the name. */
  label?: string;
  title?: string;
  /** Gets the chosen record. */
  reBack(approver: any): void;
}

/** Lets the user choose one person from a list that the opener holds. */
export class SelApprover extends Screen<SelApproverParams, { searchKey: string }> {
  override title = this.params.title || '请选择';
  override state = { searchKey: '' };
  private readonly label = this.params.label || 'approver_name';

  private get showApprovers() {
    return filterOptions(this.params.approvers ?? [], this.state.searchKey, { label: this.label });
  }

  searKeyChange = (searchKey: string) => this.setState({ searchKey });

  selApprover(approver: FieldValues) {
    // A second tap comes while the screen is on its way out.
    if (!this.link.isFocused()) return;
    this.params.reBack(approver);
    // The opener may have put another screen on top by now.
    this.link.close();
  }

  protected renderSearchBox() {
    return (
      <View style={styles.search}>
        <PopupSearchBox
          value={this.state.searchKey}
          placeholder="搜索关键字"
          onChangeText={this.searKeyChange}
          onSearch={Keyboard.dismiss}
        />
      </View>
    );
  }

  protected override renderContent() {
    return (
      <>
        {this.renderSearchBox()}
        <MyFlatList
          data={this.showApprovers}
          renderRow={(approver) => (
            <PersonRow
              name={optionText(approver, { label: this.label })}
              onPress={() => this.selApprover(approver)}
            />
          )}
        />
      </>
    );
  }
}

const styles = StyleSheet.create({ search: { backgroundColor: '#fff' } });
