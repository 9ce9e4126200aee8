import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef, type Ref } from 'react';
import { pressBack, see, seeNot, tap } from '../../../tests/app';
import { ConfirmModal } from './ConfirmModal';
import { DialogModal } from './DialogModal';
import { LayerHost } from './LayerHost';
import { Popup } from './Popup';
import { PromptModal } from './PromptModal';
import { askUser } from './questions';
import { Toast } from '../Toast';

function mount<T>(draw: (ref: Ref<T>) => React.ReactNode) {
  const ref = createRef<T>();
  render(<LayerHost>{draw(ref)}</LayerHost>);
  return ref.current!;
}

const open = (show: () => void) => act(async () => show());
const asks = (onOk = jest.fn(), notClose = false) => ({
  content: '是否删除？',
  cancel: { text: '取消' },
  ok: { text: '确定', callback: onOk, notClose },
});

describe('DialogModal', () => {
  test('a button closes it and acts once, however quick the fingers are', async () => {
    const dialog = mount<DialogModal>((ref) => <DialogModal ref={ref} />);
    const onOk = jest.fn(() => Toast.show('删除成功'));
    await open(() => dialog.confirm(asks(onOk)));
    const button = await see('确定');
    fireEvent.click(button);
    fireEvent.click(button);
    expect(onOk).toHaveBeenCalledTimes(1);
    await seeNot('是否删除？');
    await see('删除成功');
  });

  test('a button with notClose leaves the closing to its callback', async () => {
    const dialog = mount<DialogModal>((ref) => <DialogModal ref={ref} />);
    const onOk = jest.fn();
    await open(() => dialog.confirm(asks(onOk, true)));
    await tap('确定');
    await tap('确定');
    expect(onOk).toHaveBeenCalledTimes(2);
    await open(dialog.close);
    await seeNot('是否删除？');
  });

  test.each([
    [true, 0],
    [false, 1],
  ])('isOverlayClickClose %p: after the back key %p dialogs are open', async (isOverlayClickClose, left) => {
    const dialog = mount<DialogModal>((ref) => (
      <DialogModal ref={ref} isOverlayClickClose={isOverlayClickClose} animationDuration={0} />
    ));
    await open(() => dialog.confirm(asks()));
    await see('是否删除？');
    await pressBack();
    await act(() => new Promise((done) => setTimeout(done, 50)));
    expect(screen.queryAllByText('是否删除？')).toHaveLength(left);
  });

  test('a callback may open the next question', async () => {
    const dialog = mount<DialogModal>((ref) => <DialogModal ref={ref} />);
    await open(() => dialog.confirm(asks(jest.fn(() => dialog.alert('已提交审核')))));
    await tap('确定');
    await see('已提交审核');
    await tap('确定');
    await seeNot('已提交审核');
  });
});

describe('ConfirmModal', () => {
  test('only a completed tap confirms', async () => {
    const question = mount<ConfirmModal>((ref) => <ConfirmModal ref={ref} />);
    const confirmed = jest.fn();
    await open(() => question.onShow(confirmed));
    await see('是否确定删除?');
    const button = await see('确定');
    // The finger slides off: no click follows.
    fireEvent.mouseDown(button, { buttons: 1 });
    fireEvent.mouseUp(document.body);
    await act(() => new Promise((done) => setTimeout(done, 400)));
    expect(confirmed).not.toHaveBeenCalled();
    await tap('确定');
    await seeNot('是否确定删除?');
    expect(confirmed).toHaveBeenCalledTimes(1);
  });
});

describe('a question', () => {
  const ask = async (isFirm: boolean, losesOnNo = false) => {
    render(<LayerHost>{null}</LayerHost>);
    const answered = jest.fn();
    await act(async () => void askUser({ text: '确定清除？', losesOnNo }, isFirm).answer.then(answered));
    await see('确定清除？');
    return answered;
  };
  const tapBeside = () =>
    act(async () => void fireEvent.click(screen.getByRole('dialog').querySelector('[tabindex]')!));

  test.each([
    ['the back key', true, pressBack],
    ['a tap beside it', false, tapBeside],
  ])('%s means no', async (_, isFirm, leave) => {
    const answered = await ask(isFirm);
    await leave();
    await seeNot('确定清除？');
    expect(answered.mock.calls).toEqual([[false]]);
  });

  test('whose no drops something takes neither for an answer', async () => {
    const answered = await ask(false, true);
    await pressBack();
    await tapBeside();
    await see('确定清除？');
    expect(answered).not.toHaveBeenCalled();
  });

  test('a tap beside a firm one leaves it open', async () => {
    const answered = await ask(true);
    await tapBeside();
    await tap('确定');
    expect(answered.mock.calls).toEqual([[true]]);
  });
});

test('an empty prompt has a title and a close mark', async () => {
  const prompt = mount<PromptModal>((ref) => <PromptModal ref={ref} />);
  await open(() => prompt.show({}));
  await see('提示');
  fireEvent.click(screen.getByLabelText('关闭'));
  await seeNot('提示');
});

describe('Popup', () => {
  const lines = Array.from({ length: 12 }, (_, index) => `第${index + 1}行`);

  test.each<[string, (popup: Popup) => void, string[], string[]]>([
    ['alert', (popup) => popup.alert(...lines), ['第10行', '确定'], ['第11行']],
    ['tip', (popup) => popup.tip({ content: '已保存' }), ['Tip', 'OK'], []],
    ['tip without a button', (popup) => popup.tip({ btn: { invisiable: true } }), ['Tip'], ['OK']],
    ['confirm', (popup) => popup.confirm({ content: 5 }), ['Cancel', 'OK', '5'], []],
    ['loading', (popup) => popup.loading('加载中'), ['加载中'], ['OK']],
  ])('%s', async (_, show, seen, unseen) => {
    const popup = mount<Popup>((ref) => <Popup ref={ref} />);
    await open(() => show(popup));
    for (const text of seen) await see(text);
    for (const text of unseen) expect(screen.queryByText(text)).toBeNull();
  });

  test('disableClose keeps the tip open and still calls the callback', async () => {
    const popup = mount<Popup>((ref) => <Popup ref={ref} />);
    const callback = jest.fn();
    await open(() => popup.tip({ content: '请先同意协议', btn: { disableClose: true, callback } }));
    await tap('OK');
    await tap('OK');
    expect(callback).toHaveBeenCalledTimes(2);
  });
});
