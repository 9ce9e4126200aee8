import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { AppColor } from '@/base/theme';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';
import { drawLoadable } from '@/ui/drawLoadable';
import { LoadingViews } from '@/ui/LoadingViews';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { Touch } from '@/ui/press/Touch';
import { text } from '@/ui/text';
import { Toast } from '@/ui/Toast';
import type { OrderRouteTable } from '../records';
import type { NextUserOption } from './records';
import { specialStart } from './specialStart';

interface NextUserModalProps {
  title: string;
  subtitle: string;
  urls: OrderRouteTable;
  /** For which step somebody is wanted. */
  params: { process?: number | string; applyAddProcess?: 'yes' };
}

interface Question {
  current?: NextUserOption;
  callback(option: NextUserOption): void;
}

/** People of one name differ by their number. */
const isSame = (one: NextUserOption, other?: NextUserOption) =>
  one.label === other?.label && (!other.value || one.value === other.value);

/** Lets the user choose who approves next. The list is there before the dialog opens. */
export class NextUserModal extends OpenedByRef<NextUserModalProps, Question> {
  protected override backend = specialStart;
  private readonly options = this.loads<{ list?: NextUserOption[] | null } | null>(
    () => this.api.get('queryUserListUrl', this.props.params),
    { isEmpty: (reply) => !reply?.list?.length },
  );

  override open(question: Question) {
    super.open(question);
  }

  private confirm = () => {
    const { current, callback } = this.state.data!;
    if (!current?.label) return Toast.show(this.props.subtitle);
    this.answer({ callback: () => callback(current) });
  };

  private renderOption = (option: NextUserOption) => {
    const isChosen = isSame(option, this.state.data?.current);
    return (
      <Touch
        key={`${option.label} ${option.value}`}
        style={styles.option}
        aria-selected={isChosen}
        onPress={() => this.open({ ...this.state.data!, current: option })}
      >
        <View style={[styles.ring, isChosen && styles.chosenRing]} />
        <Text style={[styles.name, isChosen && styles.chosenName]}>{option.label}</Text>
      </Touch>
    );
  };

  override render() {
    const { title, subtitle } = this.props;
    return (
      <OverlayModal visible={this.state.isVisible} onClose={this.close} style={styles.layer}>
        <View style={styles.box}>
          <Text style={styles.title}>{title}</Text>
          <Text style={styles.subtitle}>{subtitle}</Text>
          <View style={styles.list}>
            {drawLoadable(
              this.options,
              (options) => (
                <ScrollView>{listOf(options.list).map(this.renderOption)}</ScrollView>
              ),
              LoadingViews.noDataContent,
            )}
          </View>
          {this.options.phase === 'ready' && (
            <View style={styles.buttons}>
              <Touch style={styles.button} onPress={this.close}>
                <Text style={styles.cancel}>取消</Text>
              </Touch>
              <Touch style={[styles.button, { backgroundColor: AppColor }]} onPress={this.confirm}>
                <Text style={styles.ok}>确定</Text>
              </Touch>
            </View>
          )}
        </View>
      </OverlayModal>
    );
  }
}

const grey = '#9AABBB';

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  box: { width: '90%', height: '70%', borderRadius: 12, overflow: 'hidden', backgroundColor: colours.white },
  title: { ...text.title, marginTop: 16, textAlign: 'center' },
  subtitle: { ...text.label, marginVertical: 4, textAlign: 'center' },
  list: { flex: 1 },
  option: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 46, paddingHorizontal: 20 },
  ring: { width: 16, height: 16, borderWidth: 1, borderRadius: 8, borderColor: grey },
  chosenRing: { borderWidth: 5, borderColor: colours.blue },
  name: { ...text.body, flex: 1, color: grey },
  chosenName: { color: colours.blue },
  buttons: { flexDirection: 'row', gap: 12, padding: 12 },
  button: {
    flex: 1,
    height: 42,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 5,
    backgroundColor: colours.tint,
  },
  cancel: { ...text.body, color: grey },
  ok: { ...text.body, color: colours.white },
});
