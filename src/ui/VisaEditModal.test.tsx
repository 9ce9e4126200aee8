/*
 * Runs the audit dialog and its visa variant inside a real overlay host, opened by reference as a
 * screen would do it. The tests press the buttons by their text and then compare what reached the
 * callback.
 */
import { act, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { see, seeNot, tap, type } from '../../tests/app';
import { LayerHost } from './overlay/LayerHost';
import { VisaCheckModal } from './VisaCheckModal';
import { VisaEditModal } from './VisaEditModal';

test('an audit begins with the last one, and wants its reason', async () => {
  const audit = createRef<VisaEditModal>();
  const callback = jest.fn();
  render(
    <LayerHost>
      <VisaEditModal ref={audit} mustReason />
    </LayerHost>,
  );
  await act(async () => audit.current!.open('价格有误', true, callback));
  await screen.findByDisplayValue('价格有误');
  await tap('不通过');
  // Spaces alone are trimmed to nothing, so the dialog must stay open and ask for the reason.
  await type(/审核意见/, '  ');
  await tap('确定');
  await see('请输入审核意见');
  await type(/审核意见/, '数量不符');
  await tap('确定');
  // Exactly one call: the refused attempt before must not have reached the callback.
  expect(callback.mock.calls).toEqual([['reject', '数量不符']]);
  await seeNot('审核');
});

test('the first audit of a visa begins as passed', async () => {
  const check = createRef<VisaCheckModal>();
  const callback = jest.fn();
  render(
    <LayerHost>
      <VisaCheckModal ref={check} />
    </LayerHost>,
  );
  // Without a last answer the result starts as passed, and kind 2 picks the title.
  await act(async () => check.current!.show({}, 2, callback));
  await see('业务审核');
  await tap('确定');
  // A rejection without a remark also starts as passed, and the title falls back to its default.
  await act(async () => check.current!.open('', false, callback));
  await see('审核');
  await tap('确定');
  expect(callback.mock.calls).toEqual([
    ['pass', ''],
    ['pass', ''],
  ]);
});
