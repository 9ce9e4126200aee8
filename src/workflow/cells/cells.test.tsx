import { act, fireEvent, render, screen } from '@testing-library/react';
import type { ComponentProps } from 'react';
import { settings } from '@/base/settings';
import { setRecord } from '@/base/storage/store';
import { LayerHost } from '@/ui/overlay/LayerHost';
import { refuse } from '../../../backend/service';
import { see, seeNot, tap, type } from '../../../tests/app';
import { backend, requests } from '../../../tests/backend';
import { BottomEditView } from './BottomEditView';

type Cell = ComponentProps<typeof BottomEditView>;

test.each<[string, Cell, string]>([
  ['shows its value', { showType: 'radio' }, '核对:是'],
  ['stays closed while it is disabled', { showType: 'radio', edit: true, disabled: true }, '核对:是'],
  ['offers yes and no', { showType: 'radio', edit: true, noColon: true }, '核对是否'],
  ['offers yes alone', { showType: 'radio', edit: true, label: 'isSalePriceCorrect' }, '核对:是'],
])('a cell %s', (_, cell, text) => {
  const { container } = render(<BottomEditView title="核对" value="是" {...cell} />);
  expect(container.textContent!.replace(/[^\u4e00-\u9fff:]/g, '')).toBe(text);
});

test('typing and choosing are reported', async () => {
  const [typed, chosen] = [jest.fn(), jest.fn()];
  render(
    <LayerHost>
      <BottomEditView edit showType="textinput" title="备注" value={5} onChangeText={typed} />
      <BottomEditView edit showType="select" title="客户" data={[{ text: '甲' }]} onSelect={chosen} />
    </LayerHost>,
  );
  fireEvent.change(screen.getByDisplayValue('5'), { target: { value: '50' } });
  expect(typed).toHaveBeenCalledWith('50');
  await tap('选择客户');
  await tap('甲');
  expect(chosen).toHaveBeenCalledWith({ text: '甲' });
});

test('a search asks the service, and one that fails leaves nothing to choose', async () => {
  await setRecord('WorkflowToken', { token: `workflow-${backend.world.login(backend.world.people[0]!)}` });
  const searchUrl = `${settings.workflowUrl}/api/user/applicants`;
  render(
    <LayerHost>
      <BottomEditView edit showType="select" title="申请人" searchUrl={searchUrl} />
    </LayerHost>,
  );
  await tap('选择申请人');
  await see('未查询到相关信息!');
  await type('搜索关键字 ...', '刘');
  await see('刘芳(华东销售部)');
  expect(requests[0]!.url).toBe(`${searchUrl}?searchKey=${encodeURIComponent('刘')}`);

  backend.faults.answer('applicants', refuse('服务器繁忙'));
  await type('搜索关键字 ...', '刘芳');
  await seeNot('刘芳(华东销售部)');
  await act(async () => {});
  expect(screen.queryByText('服务器繁忙')).toBeNull();
});
