import { createRef } from 'react';
import { Keyboard, StyleSheet, Text, View } from 'react-native';
import { emitEvent } from '@/base/events';
import { AppColor } from '@/base/theme';
import { colours } from '@/ui/colours';
import { FootBar } from '@/ui/FootBar';
import { Touch } from '@/ui/press/Touch';
import { MultiLineInputBox } from '@/ui/rows/MultiLineInputBox';
import { FormScreen } from '@/ui/screen/FormScreen';
import { SubmitButton } from '@/ui/SubmitButton';
import { text } from '@/ui/text';
import { NextUserModal } from './NextUserModal';
import type { ApplicationParams, NextUserOption } from './records';
import { SpecialApplyDetailView } from './SpecialApplyDetailView';
import { refused, specialStart } from './specialStart';

interface Audit {
  result?: '同意' | '不同意';
  remark?: string;
  /** Who was chosen to go on. */
  nextUser?: NextUserOption;
}

/** The step at which agreeing ends the process. */
const lastStep = 3;

const endings = {
  结束: { question: '即将结束流程，是否确定？', color: '#FF7575', tint: '#FFECEC' },
  退回: { question: '即将退给上一步，是否确定？', color: '#FF9C33', tint: '#FDF2E5' },
};

/** Decides on an application at its current step. */
export class SpecialApplyApproval extends FormScreen<ApplicationParams> {
  override title = `${(this.params.rowData.processName ?? '').replace(/审核$/, '')}审核`;
  protected override backend = specialStart;
  private readonly nextUser = createRef<NextUserModal>();
  form = this.fields<Audit>({});

  protected override opened() {
    // Each of its buttons sends it in another way.
    this.form.isToBeSent = true;
  }

  /** Whether the user may go on to an action. */
  private isComplete() {
    Keyboard.dismiss();
    const { result, remark } = this.form.values;
    if (result === '同意' || remark) return true;
    this.tell('请输入审核意见！');
    return false;
  }

  private async end(resultStep: keyof typeof endings) {
    if (!this.isComplete()) return;
    const { question, color } = endings[resultStep];
    const agreed = await this.ask({
      title: resultStep,
      text: question,
      cancel: { text: '取消', color: '#949FB3' },
      ok: { text: resultStep, color: colours.white, backgroundColor: color },
    });
    if (agreed) void this.post(resultStep);
  }

  private goOn = () => {
    if (!this.isComplete()) return;
    this.nextUser.current?.open({
      current: this.form.values.nextUser,
      callback: (nextUser) => {
        this.form.set({ nextUser });
        void this.post('转下一步', nextUser);
      },
    });
  };

  private post(resultStep: string, nextUser?: NextUserOption) {
    const { batchNumber, process, processName } = this.params.rowData;
    return this.run(
      {
        wait: '',
        send: ({ result, remark }: Audit) =>
          this.api.post('checkApplyUrl', {
            batchNumber,
            checkProcessName: processName,
            checkProcess: process,
            checkResultInfo: result,
            checkRemark: remark,
            resultStep,
            ...(nextUser && { nextCheckUser: nextUser.label, nextCheckUserNumber: nextUser.value ?? '' }),
          }),
        then: () => {
          emitEvent('refreshSpecialListData');
          this.back();
        },
        otherwise: refused,
      },
      this.form.values,
    );
  }

  private renderResult = (result: Audit['result']) => {
    const isChosen = result === this.form.values.result;
    return (
      <Touch
        key={result}
        aria-selected={isChosen}
        style={[styles.result, isChosen && { backgroundColor: AppColor }]}
        onPress={() => this.form.set({ result })}
      >
        <Text style={[styles.resultText, isChosen && styles.chosenText]}>{result}</Text>
      </Touch>
    );
  };

  protected override renderFields() {
    const { urls, rowData } = this.params;
    return (
      <>
        <View style={styles.results}>
          <Text style={styles.title}>审核结果</Text>
          {(['同意', '不同意'] as const).map(this.renderResult)}
        </View>
        <MultiLineInputBox title="审核意见" placeholder="请输入审核意见..." {...this.form.text('remark')} />
        <Text style={styles.caption}>详情</Text>
        <SpecialApplyDetailView {...{ urls, rowData }} indexTextStyle={styles.index} />
        <NextUserModal
          ref={this.nextUser}
          title="转到下一步"
          subtitle="请选择下一步审核的人员"
          urls={urls}
          params={{ process: rowData.process }}
        />
      </>
    );
  }

  private renderEnding(resultStep: keyof typeof endings, text: string = resultStep) {
    const { color, tint } = endings[resultStep];
    return (
      <SubmitButton
        text={text}
        titleColor={color}
        onClick={() => this.end(resultStep)}
        style={[styles.button, { backgroundColor: tint }]}
      />
    );
  }

  private renderButtons() {
    if (this.form.values.result === '不同意') {
      return (
        <>
          {this.renderEnding('结束')}
          {this.renderEnding('退回')}
        </>
      );
    }
    if (Number(this.params.rowData.process) === lastStep) return this.renderEnding('结束', '结束完成');
    return <SubmitButton text="转到下一步" onClick={this.goOn} style={styles.button} />;
  }

  protected override renderFooter() {
    if (!this.form.values.result) return null;
    return <FootBar>{this.renderButtons()}</FootBar>;
  }
}

const styles = StyleSheet.create({
  results: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 10,
    backgroundColor: colours.white,
  },
  title: { ...text.body, flex: 1, color: colours.label },
  result: {
    minWidth: 80,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 4,
    backgroundColor: colours.tint,
  },
  resultText: { ...text.body, color: '#9AABBB' },
  chosenText: { color: colours.white },
  caption: { ...text.heading, padding: 10 },
  index: { color: colours.blue },
  button: { flex: 1, height: 44 },
});
