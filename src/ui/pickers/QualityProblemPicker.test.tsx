import { act, render } from '@testing-library/react';
import { createRef } from 'react';
import { see, seeNot, tap } from '../../../tests/app';
import { QualityProblemPicker } from './QualityProblemPicker';

describe('QualityProblemPicker', () => {
  const tree = [
    { name: '门扇', subitem: [{ name: '变形' }, { name: '色差', subitem: [{ name: '正面' }] }] },
    { name: '其他', subitem: [{}] },
  ];
  const open = async (chosen?: object) => {
    const picker = createRef<QualityProblemPicker>();
    const callback = jest.fn();
    render(<QualityProblemPicker ref={picker} />);
    await act(async () => picker.current!.onShow(tree, chosen, callback));
    return callback;
  };

  test('opens at the earlier choice and ends at a leaf of any column', async () => {
    const callback = await open({ name: '门扇', subitem: { name: '色差', subitem: { name: '反面' } } });
    await see('正面');
    await tap('变形');
    await seeNot('选择质量问题');
    expect(callback.mock.calls).toEqual([
      [
        {
          selArray: [
            { name: '门扇', index: 0 },
            { name: '变形', index: 0 },
          ],
          selData: { name: '门扇', subitem: { name: '变形' } },
          selObj: { name: '变形' },
        },
      ],
    ]);
  });

  test('takes an entry whose children have no name for a leaf', async () => {
    const callback = await open();
    await tap('其他');
    expect(callback).toHaveBeenCalledWith(expect.objectContaining({ selData: { name: '其他' } }));
  });
});
