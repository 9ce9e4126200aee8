/*
 * Takes one user through the face check and reports to the asker with 0 or 1. `show` asks the
 * service first: without a need it answers at once, otherwise it opens a question whose buttons
 * lead to registering or comparing. Both go through `takePhoto`, which wants the agreement, the
 * permissions and a photo before it hands over. What the popup says at the moment, errors and
 * waiting included, is kept in the opened data and changed by `update`. Registering alone never
 * answers 0; a comparison has to follow.
 */
import { createRef } from 'react';
import { StyleSheet, Text } from 'react-native';
import { getfileManagerUrl, postImage, type UploadedFile } from '@/base/files/fileService';
import { nav } from '@/base/nav/nav';
import { clearuserInfo } from '@/base/net/session';
import { failure, Latest, pending } from '@/base/outcome';
import { settings } from '@/base/settings';
import { checkAndroidRequestPermissions } from '@/base/tools/permissions';
import { readMainToken } from '@/base/tools/tokens';
import { colours } from '@/ui/colours';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { openCamera } from '@/ui/media/ImagePicker';
import type { DialogButton } from '@/ui/overlay/DialogBox';
import { OpenedByRef } from '@/ui/overlay/OpenedByRef';
import { OverlayModal } from '@/ui/overlay/OverlayModal';
import { PromptBox } from '@/ui/overlay/PromptBox';
import { PressLock } from '@/ui/press/PressLock';
import { text } from '@/ui/text';
import { Toast } from '@/ui/Toast';
import { AgreeLine, AgreeLink } from '../login/AgreeLine';
import { AuthorizationModal } from './AuthorizationModal';
import { keepPass } from './facePass';
import { faceService, type FaceService } from './faceService';

interface FacadePopupProps {
  /** Who will not show his face goes back to the tabs. */
  declineToTabs?: boolean;
}

interface ShowOptions {
  /** Stays for later openings. */
  title?: string;
  /** Of a login that is not stored yet. */
  token?: string;
  /**
   * Takes away the close button and the way back, except while a check runs: then going back still
   * ends the waiting.
   */
  hiddenClose?: boolean;
}

/** 0 = the user may go on. A 1 may still be followed by a 0: the popup stays open for another try. */
type Callback = (result: 0 | 1) => void;

interface Question {
  content: string;
  btns: DialogButton[];
  /** Somebody of the maker's own company. */
  inner: boolean;
  hiddenClose?: boolean;
  /** What went wrong, or well. */
  errString?: string;
  /** What the user waits for. */
  loadingWaitText?: string;
}

/** Asks the platform whether it wants to see the user's face, and if so compares it with the registered one. */
export class FacadePopup extends OpenedByRef<FacadePopupProps, Question> {
  /** Who is asked, where he is logged in already. */
  private storedUser?: string;
  private title = '温馨提示';
  /**
   * A plain field outside the state, so `toggle` has to force the rendering. `show` does not reset
   * it: who has agreed once need not do so again while this component lives.
   */
  private checked = false;
  /**
   * Set by `show` before it opens a question, so the buttons can count on it. It belongs to the
   * user of the latest `show`.
   */
  private service!: FaceService;
  private callback: Callback = () => {};
  private readonly authorization = createRef<AuthorizationModal>();
  private readonly camera = new PressLock(1000);
  /**
   * Comparing and registering share it, so one `abort` ends whichever is running, and a reply that
   * comes later changes nothing.
   */
  private readonly checks = new Latest();

  protected override opened() {
    this.listen('refreshHomeLogin', this.follow);
  }

  /** With the login ends what was asked of its user. */
  private isOver = async () => Boolean(this.storedUser) && this.storedUser !== (await readMainToken());

  /**
   * The event also comes when the user is still the same; then the popup stays as it is.
   */
  private follow = async () => {
    if (!(await this.isOver())) return;
    this.closeModal();
    this.callback(1);
  };

  override componentWillUnmount() {
    super.componentWillUnmount();
    // Replies may still arrive after unmounting. They then meet an empty function and not the
    // asker.
    this.callback = () => {};
  }

  show = async ({ title, token, hiddenClose }: ShowOptions, callback: Callback = () => {}) => {
    const user = token ?? (await readMainToken());
    // Each way to a 0 passes here, so the pass is kept for exactly the user this `show` was about,
    // whoever is logged in later.
    this.callback = (result) => {
      if (result === 0) void keepPass(user);
      callback(result);
    };
    // With a given token there is no stored login to compare with. `isOver` is then false, and
    // storing the new login does not close the popup.
    this.storedUser = token ? undefined : user;
    this.title = title ?? this.title;
    this.service = await faceService(token);
    const need = await this.service.need();
    // The login may have changed while the platform was asked; its answer would then be about
    // somebody else.
    if (await this.isOver()) return this.callback(1);
    if (!need.ok) {
      this.tell(`获取人脸比对信息失败：${need.text}`);
      return this.callback(1);
    }
    const { needCompareFace, isInnerUser, isHasImage } = need.data ?? {};
    // `Number` makes the text "1" count like the number. With anything but 1 the popup does not
    // open at all.
    if (Number(needCompareFace) !== 1) return this.callback(0);

    const inner = Number(isInnerUser) === 1;
    // Only a clear 0 leads to registering. A missing `isHasImage` becomes NaN, which is not 0, so
    // that user is asked to compare. Inner users are never offered registration here.
    if (!inner && Number(isHasImage) === 0) {
      this.open({
        inner,
        hiddenClose,
        content:
          '需要“人脸比对”验证后才能继续，您还没有注册人脸，请先拍照注册人脸信息\n是否立即拍照注册人脸？',
        btns: [this.decline, photoButton('注册人脸', '#F1AB52', () => this.register('注册'))],
      });
    } else {
      const update = photoButton('更新人脸', '#F1AB52', () => this.register('更新'));
      this.open({
        inner,
        hiddenClose,
        content: '需要“人脸比对”验证后才能继续\n是否拍照进行人脸比对？',
        btns: [this.decline, this.compare, ...(inner ? [] : [update])],
      });
    }
  };

  /**
   * The running check is ended first, so that its reply cannot report into a closed popup.
   */
  closeModal = () => {
    this.checks.abort();
    this.update({ loadingWaitText: undefined });
    this.close();
  };

  /**
   * Merges into the newest data, so quick changes one after the other do not undo each other.
   * Before the first opening there is no data, and nothing happens.
   */
  private update(change: Partial<Question>) {
    this.setState(({ data }) => ({ data: data && { ...data, ...change } }));
  }

  private fail(errString: string) {
    this.update({ errString, loadingWaitText: undefined });
    this.callback(1);
  }

  /**
   * Going back has two stages. While "核验中..." is shown, the first time only ends the check and
   * gives no answer; the second time closes the popup and answers 1.
   */
  protected override leave = () => {
    // He stays for another try.
    if (this.state.data?.loadingWaitText) {
      this.checks.abort();
      return this.update({ loadingWaitText: undefined });
    }
    this.closeModal();
    this.callback(1);
  };

  private readonly decline: DialogButton = {
    text: '否',
    bgstyle: { backgroundColor: colours.tint },
    callback: async () => {
      // Awaited before `leave`, so the login is cleared by the time the asker gets his 1.
      await clearuserInfo();
      if (this.props.declineToTabs) nav.backToTabs();
      this.leave();
    },
  };

  private readonly compare = photoButton('立即拍照', '#FCAB52', () =>
    this.takePhoto('人脸比对失败', async (photo) => {
      this.update({ loadingWaitText: '核验中...' });
      // The answer to `isInnerUser`, kept in the data since the opening, chooses which of the two
      // comparisons is called.
      const reply = await this.checks.run(this.service.compare(this.state.data!.inner, photo));
      if (!reply.ok) return this.fail(`人脸比对失败: ${reply.text}`);
      if (!reply.data) return this.fail('人脸比对失败');
      const { result, message } = reply.data;
      // A reply that arrived is not yet a match. A `result` of 0 with the message "x" shows
      // "人脸比对失败: x", answers 1 and leaves the buttons for another photo.
      if (Number(result) !== 1) return this.fail(`人脸比对失败: ${message ?? ''}`);
      this.closeModal();
      Toast.show(message || '人脸比对成功');
      this.callback(0);
    }),
  );

  private register = (kind: '注册' | '更新') =>
    this.takePhoto(`人脸${kind}失败`, async (photo) => {
      this.update({ loadingWaitText: `${kind}中...` });
      // Upload and registration make one outcome, so a single `abort` covers both, and a failed
      // upload ends it before `register` is called.
      const registered = pending<unknown>(async () => {
        const file: UploadedFile = { downloadUrl: photo };
        // The local path and the error are taken out; only what remains of the upload's record
        // goes to the face service.
        const { downloadUrl: _, err, ...image } = await postImage(getfileManagerUrl().upload, file);
        return err ? failure(err) : this.service.register(image);
      });
      const reply = await this.checks.run(registered);
      if (!reply.ok) return this.fail(`人脸${kind}失败：${reply.text}`);
      // No answer is given yet. The register button is gone, and the new photo is compared with
      // the face just registered.
      this.update({
        content: `下一步验证${kind}的人脸信息，\n是否立即拍照验证？`,
        btns: [this.decline, this.compare],
        errString: `人脸${kind}成功`,
        loadingWaitText: undefined,
      });
    });

  /** Lets the user take a photo once he has agreed. Whatever is in the way of that stands in the popup. */
  private async takePhoto(failure: string, taken: (photo: string) => void) {
    // Unlike `fail`, it gives the asker no answer: the user can remove these obstacles himself and
    // press again.
    const say = (errString: string) => this.update({ errString });
    if (!this.checked) return say('请仔细阅读并同意《人脸识别服务授权书》');
    if (!this.camera.take()) return;
    say('');
    // A rejection is turned into a value, so that one variable holds either an error or the
    // answer. 1 and 0 stop here with different advice; any other answer goes on to the camera.
    const answer = await checkAndroidRequestPermissions([
      'android.permission.CAMERA',
      'android.permission.WRITE_EXTERNAL_STORAGE',
    ]).catch((error: Error) => error);
    if (answer instanceof Error) return this.fail(`${failure}1: ${answer.message}`);
    if (answer === 1) return say('请在系统“设置”中开启摄像头和存储权限');
    if (answer === 0) return say('需要您开启摄像头和存储权限');
    // The popup may have closed while the camera was open, so a photo counts only if it is still
    // visible. A message containing "取消" is passed over, as the user ended it himself; others are
    // shown.
    openCamera(
      {},
      ([photo]) => photo && this.state.isVisible && taken(photo.uri),
      (text) => text.includes('取消') || say(text),
    );
  }

  private toggle = () => {
    this.checked = !this.checked;
    this.forceUpdate();
  };

  override render() {
    const { isVisible, data } = this.state;
    const mayClose = data && !data.hiddenClose;
    return (
      <OverlayModal
        visible={isVisible}
        onRequestClose={mayClose || data?.loadingWaitText ? this.leave : undefined}
        style={styles.layer}
      >
        <PromptBox
          title={this.title}
          content={data?.content}
          btns={data?.btns}
          onButton={({ callback }) => callback?.()}
          onClose={mayClose ? this.leave : undefined}
        >
          {data?.errString ? <Text style={styles.message}>{data.errString}</Text> : null}
          <AgreeLine checked={this.checked} onToggle={this.toggle} text="勾选即同意">
            <AgreeLink
              text="《人脸识别服务授权书》"
              onPress={() =>
                this.authorization.current?.show({
                  title: '人脸识别服务授权书',
                  url: settings.faceAgreementUrl,
                })
              }
            />
          </AgreeLine>
        </PromptBox>
        <LoadingOverlay loading={Boolean(data?.loadingWaitText)} text={data?.loadingWaitText} />
        <AuthorizationModal ref={this.authorization} />
      </OverlayModal>
    );
  }
}

/**
 * The dialog gets no promise back, so failures have to be shown by `press` itself. As a function
 * declaration it is available to the class fields above.
 */
function photoButton(text: string, backgroundColor: string, press: () => Promise<void>): DialogButton {
  return {
    text,
    style: { color: colours.white },
    bgstyle: { backgroundColor },
    callback: () => void press(),
  };
}

const styles = StyleSheet.create({
  layer: { alignItems: 'center', justifyContent: 'center' },
  message: { ...text.note, marginTop: 8, color: colours.red, textAlign: 'center' },
});
