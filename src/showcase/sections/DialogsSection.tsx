/*
 * Opens each kind of dialog from a press. The dialogs are mounted once below the examples and
 * reached through module-level refs; title, text, buttons and callbacks travel with the call, so
 * one mounted dialog can serve several presses. A separate DialogModal is mounted only where a
 * prop differs. Button callbacks do no more than show a toast.
 */
import { createRef } from 'react';
import { Text } from 'react-native';
import { colours } from '@/ui/colours';
import { ConfirmModal } from '@/ui/overlay/ConfirmModal';
import { DialogModal } from '@/ui/overlay/DialogModal';
import { Popup } from '@/ui/overlay/Popup';
import { PromptModal } from '@/ui/overlay/PromptModal';
import { Toast } from '@/ui/Toast';
import { Example, Press } from '../Example';
import { FormQuestions } from './FormQuestions';

/**
 * Created outside the component because createRef makes a new object at each call, and a function
 * component runs again at each redraw. Being shared by the module, these refs fit one mounted
 * section at a time. This one serves the confirm, tip and alert presses.
 */
const dialog = createRef<DialogModal>();
/**
 * Mounted with isOverlayClickClose off. Its ok button carries notClose, and its callback asks for
 * a date by toast, the case of a form that is not ready to be submitted.
 */
const strict = createRef<DialogModal>();
/**
 * Mounted with coverScreen off, a prop of the component and not of the call, hence a modal of its
 * own.
 */
const inPage = createRef<DialogModal>();
/**
 * Opened in two ways: with title, text and two styled buttons, and with an empty object, which
 * shows what is left when every setting is absent.
 */
const prompt = createRef<PromptModal>();
/**
 * onShow takes just the function to run on consent; unlike the other dialogs it gets no texts from
 * here.
 */
const question = createRef<ConfirmModal>();
/**
 * Serves three calls: confirm with the long text, pop with three buttons and no title, and loading
 * with a plain string.
 */
const popup = createRef<Popup>();
/**
 * Returns a handler instead of showing the toast at once, so told('删除成功') can be passed as a
 * callback while the dialog is being set up.
 */
const told = (text: string) => () => Toast.show(text);

/**
 * One sentence repeated 12 times, long enough to try how tip and Popup cope with text that may not
 * fit the screen.
 */
const longText = '本次发货计划包含多个基地的产品，提交后将无法修改，请仔细核对客户、地址与数量。'.repeat(12);

export default function DialogsSection() {
  return (
    <>
      <Example title="DialogModal">
        <Press
          text="confirm"
          onPress={() =>
            dialog.current?.confirm({
              title: '温馨提示',
              content: '是否确定删除此条内容？',
              cancel: { text: '取消' },
              ok: { text: '确定', style: { color: colours.link }, callback: told('删除成功') },
            })
          }
        />
        <Press
          text="notClose"
          onPress={() =>
            strict.current?.confirm({
              title: '选择日期',
              contentView: <Text>未选择日期</Text>,
              cancel: { text: '关闭' },
              ok: { text: '导出', notClose: true, callback: () => Toast.show('请选择日期', 'bottom') },
            })
          }
        />
        <Press
          text="tip, long"
          onPress={() =>
            dialog.current?.tip({
              title: '永康基地与重庆基地的产品不能放在同一个发货计划里',
              content: longText,
              btn: { text: '我知道了' },
            })
          }
        />
        <Press text="alert" onPress={() => dialog.current?.alert('文件已保存到 /柘岭掌册/ 文件夹')} />
        <Press text="coverScreen false" onPress={() => inPage.current?.alert('只盖住这一块')} />
      </Example>
      <Example title="PromptModal">
        <Press
          text="show"
          onPress={() =>
            prompt.current?.show({
              title: '温馨提示',
              content: '是否注销账号？\n此操作将删除用户相关数据\n请谨慎使用!',
              btns: [
                { text: '否', bgstyle: { backgroundColor: colours.tint } },
                {
                  text: '是',
                  bgstyle: { backgroundColor: '#FCAB52' },
                  style: { color: colours.white },
                  callback: told('已注销'),
                },
              ],
            })
          }
        />
        <Press text="show {}" onPress={() => prompt.current?.show({})} />
      </Example>
      <Example title="ConfirmModal">
        <Press text="onShow" onPress={() => question.current?.onShow(told('已删除'))} />
      </Example>
      <FormQuestions />
      <Example title="Popup">
        <Press
          text="confirm, long"
          onPress={() =>
            popup.current?.confirm({
              title: '用户协议和隐私政策',
              content: longText,
              cancel: { text: '不同意' },
              ok: { text: '同意' },
            })
          }
        />
        <Press
          text="pop"
          onPress={() =>
            popup.current?.pop({
              content: '发现新版本',
              btns: [{ text: '立即更新' }, { text: '稍后提醒' }, { text: '不再提示' }],
            })
          }
        />
        <Press text="loading" onPress={() => popup.current?.loading('加载中')} />
      </Example>
      <DialogModal ref={dialog} showCloseIcon />
      <DialogModal ref={strict} isOverlayClickClose={false} />
      <DialogModal ref={inPage} coverScreen={false} />
      <PromptModal ref={prompt} />
      <ConfirmModal ref={question} />
      <Popup ref={popup} />
    </>
  );
}
