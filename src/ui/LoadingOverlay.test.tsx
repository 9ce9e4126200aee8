import { act, render } from '@testing-library/react';
import { createRef } from 'react';
import { LoadingOverlay } from './LoadingOverlay';

test.each([
  [{ loading: true }, undefined, '加载中..'],
  [{ loading: true, text: '' }, undefined, ''],
  [{ loading: true, text: null }, undefined, ''],
  [{ loading: true, text: '删除中..' }, '导出中', '删除中..'],
  [{ loading: false, text: '' }, '导出中', '导出中'],
  [{ loading: false }, '导出中', '导出中'],
])('%p with show(%p) says %p', async (props, shown, text) => {
  const overlay = createRef<LoadingOverlay>();
  const { container } = render(<LoadingOverlay ref={overlay} {...props} />);
  if (shown) await act(async () => overlay.current!.show(shown));
  expect(container.childElementCount).toBe(1);
  expect(container.textContent).toBe(text);
  if (!props.loading) await act(async () => overlay.current!.close());
  expect(container.childElementCount).toBe(props.loading ? 1 : 0);
});
