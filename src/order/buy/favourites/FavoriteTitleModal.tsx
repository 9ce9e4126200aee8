import { StyleSheet, TextInput } from 'react-native';
import { Size } from '@/base/constStr';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { DialogBox } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { Toast } from '@/ui/Toast';
import type { OrderRouteTable, ProductRow } from '../../records';

interface Edited {
  id: ProductRow['id'];
  title: string;
  isSaving?: boolean;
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

  private change = (changes: Partial<Edited>) =>
    this.setState(({ data }) => ({ data: data && { ...data, ...changes } }));

  private save = async () => {
    const { id, title, isSaving } = this.state.data!;
    if (isSaving) return;
    this.change({ isSaving: true });
    const outcome = await this.api.post('collect_update', { data: { id, favRemark: title } });
    this.change({ isSaving: false });
    Toast.show(outcome.ok ? '修改成功' : outcome.text);
    if (!outcome.ok) return;
    this.props.callback(title);
    this.close();
  };

  override render() {
    const { isVisible, data } = this.state;
    return (
      <>
        <OverlayModal visible={isVisible} style={styles.layer}>
          <DialogBox
            title="编辑标题"
            buttons={[{ text: '取消' }, { text: '确认', notClose: true, callback: this.save }]}
            onButton={this.answer}
            style={styles.box}
          >
            <TextInput
              multiline
              autoFocus
              value={data?.title}
              onChangeText={(title) => this.change({ title })}
              placeholder="请输入标题……"
              placeholderTextColor="#CACACA"
              style={styles.input}
            />
          </DialogBox>
        </OverlayModal>
        <LoadingOverlay nativemodal loading={data?.isSaving} text="修改中…" />
      </>
    );
  }
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: '80%' },
  input: {
    height: 80,
    padding: 8,
    borderWidth: 1,
    borderColor: '#D6DFEA',
    borderRadius: 4,
    color: '#333',
    fontSize: Size(14),
    lineHeight: Size(20),
    textAlignVertical: 'top',
  },
});
