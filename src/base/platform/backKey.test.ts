import { act } from 'react';
import { pressBack, see, seeNot, startApp, tap } from '../../../tests/app';
import { showAlert } from './alert';
import { onBackKey } from './backKey';

const rootsOwn = '再按一次退出应用';

test('the back key asks the last handler first and the root after all others', async () => {
  await startApp();
  const asked: string[] = [];
  const add = (name: string, consumes = false) =>
    onBackKey(() => {
      asked.push(name);
      return consumes;
    });
  const removeFirst = add('first', true);
  const removeSecond = add('second');
  await pressBack();
  expect(asked.splice(0)).toEqual(['second', 'first']);
  await seeNot(rootsOwn);

  removeSecond();
  // Removing twice must not take somebody else's handler.
  removeSecond();
  await pressBack();
  expect(asked.splice(0)).toEqual(['first']);

  removeFirst();
  await pressBack();
  await see(rootsOwn);
});

test('an alert stays until its button is pressed', async () => {
  const below = jest.fn(() => true);
  const remove = onBackKey(below);
  await act(async () => showAlert('温馨提示', '系统发生错误'));
  await pressBack();
  await see('系统发生错误');
  expect(below).not.toHaveBeenCalled();
  await tap('确定');
  await seeNot('系统发生错误');
  await pressBack();
  expect(below).toHaveBeenCalledTimes(1);

  // As a browser does by itself after several Escapes.
  await act(async () => showAlert('温馨提示', '系统发生错误'));
  document.querySelector('dialog')!.dispatchEvent(new Event('close'));
  await pressBack();
  expect(below).toHaveBeenCalledTimes(2);
  remove();
});
