import { StyleSheet, Text } from 'react-native';
import { colours } from '@/ui/colours';
import { IconFont } from '@/ui/IconFont';
import { MessageDialog } from '@/ui/overlay/MessageDialog';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';

/** Which of its managers a project changes. */
export type HandoverType = 'isProHandover' | 'isBusinessHandover';

export const handoverTitles: Record<HandoverType, string> = {
  isProHandover: '项目经理移交',
  isBusinessHandover: '业务经理移交',
};

/** Asks for the type, beginning with the last answer. */
export class HandoverTypeModal extends OpenedByRef<{}, (type: HandoverType) => void> {
  private choice: HandoverType = 'isProHandover';

  onShow = (callback: (type: HandoverType) => void) => this.open(callback);

  private renderOption = (type: HandoverType) => {
    const isChosen = type === this.choice;
    const color = isChosen ? colours.blue : colours.ink;
    const choose = () => {
      this.choice = type;
      this.redraw();
    };
    return (
      <Touch key={type} role="radio" aria-checked={isChosen} onPress={choose} style={styles.option}>
        <IconFont name={isChosen ? 'choosed' : 'choose'} size={18} color={color} />
        <Text style={[text.body, { color }]}>{handoverTitles[type]}</Text>
      </Touch>
    );
  };

  override render() {
    const { isVisible, data } = this.state;
    const message = {
      title: '选择移交类型',
      contentView: (Object.keys(handoverTitles) as HandoverType[]).map(this.renderOption),
      buttons: [{ text: '关闭' }, { text: '确认', callback: () => data?.(this.choice) }],
    };
    return <MessageDialog visible={isVisible} message={message} onButton={this.answer} />;
  }
}

const styles = StyleSheet.create({
  option: { flexDirection: 'row', alignItems: 'center', alignSelf: 'center', gap: 8, height: 44 },
});
