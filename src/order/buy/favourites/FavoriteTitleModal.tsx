import { StyleSheet, TextInput } from 'react-native';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { text } from '@/ui/text';
import type { OrderRouteTable, ProductRow } from '../../records';

interface Edited {
  id: ProductRow['id'];
  title: string;
}

interface FavoriteTitleModalProps {
  urls: OrderRouteTable;
  /** Gets the new title once it is saved. */
  callback(title: string): void;
}

/** Names a favourite anew. Opened by reference. */
export class FavoriteTitleModal extends OpenedByRef<FavoriteTitleModalProps, Edited> {
  protected override backend = 'order' as const;

  onShow = ({ id, collect_name = '' }: ProductRow) => this.open({ id, title: collect_name });

  private type = (title: string) => this.setState(({ data }) => ({ data: data && { ...data, title } }));

  private save = () =>
    void this.run(
      {
        check: ({ title }) => !title.trim() && '请输入标题',
        wait: '修改中…',
        send: ({ id, title }: Edited) => this.api.post('collect_update', { data: { id, favRemark: title } }),
        done: '修改成功',
        then: (_, { title }) => {
          this.props.callback(title);
          this.close();
        },
      },
      this.state.data!,
    );

  override render() {
    const { isVisible, data } = this.state;
    return (
      <>
        <OverlayModal visible={isVisible} style={styles.layer}>
          <DialogBox
            title="编辑标题"
            buttons={[
              { text: '取消' },
              { text: '确认', style: { color: AppColor }, notClose: true, callback: this.save },
            ]}
            onButton={this.answer}
            style={styles.box}
          >
            <TextInput
              multiline
              autoFocus
              value={data?.title}
              onChangeText={this.type}
              placeholder="请输入标题……"
              placeholderTextColor={colours.hint}
              style={styles.input}
            />
          </DialogBox>
        </OverlayModal>
        <LoadingOverlay nativemodal loading={this.busy.loadingWait} text={this.busy.loadingWaitText} />
      </>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: '80%' },
  input: {
    ...text.input,
    height: 80,
    padding: 8,
    borderWidth: 1,
    borderColor: colours.outline,
    borderRadius: 4,
    textAlignVertical: 'top',
  },
});
