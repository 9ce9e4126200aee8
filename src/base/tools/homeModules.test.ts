import { waitFor } from '@testing-library/react';
import { Tools } from '@/ui/Tools';
import { backend, requests } from '../../../tests/backend';
import { addLabels } from '../labels';
import { PluginList } from '../native/PluginList';
import { ownKey, setRecord, setStorage } from '../storage/store';

describe('a module of the home menu, known by its label', () => {
  const item = { label: 'notes', from: 'message' };

  beforeEach(() =>
    addLabels({ vkq: { notes: { page: 'notesPage', params: { kind: 2 }, noNeedLogin: true } } }),
  );

  test('is completed', async () => {
    const urls = { list: 'http://a.cn/list' };
    await setRecord(await ownKey('maindata_vkq'), { function: [{ label: 'notes', name: '记事', urls }] });
    const found = {
      label: 'notesPage',
      from: 'message',
      kind: 2,
      noNeedLogin: true,
      pageTitle: '记事',
      urls,
    };
    expect(await Tools.findLocalModuleMaindata(item)).toEqual(found);
    expect(item).toEqual({ label: 'notes', from: 'message' });
  });

  test.each([null, '{"function":'])('stays as it is with %p stored', async (stored) => {
    if (stored) await setStorage(await ownKey('maindata_vkq'), stored);
    expect(await Tools.findLocalModuleMaindata(item)).toEqual(item);
  });
});

describe('the push tokens', () => {
  const newixtoken = 'http://localhost/demo/pushToken';
  const phoneHas = (tokens: { ixtoken?: string; EMASToken?: string }) =>
    jest.spyOn(PluginList, 'getPushToken').mockImplementation((done) => done(tokens));

  beforeEach(() => setRecord('maincfg', { other: { newixtoken } }));

  test('are registered after a login', async () => {
    phoneHas({ ixtoken: 'p1' });
    backend.faults.answer('/pushToken', Response.json({ code: 0 }));
    await Tools.toReport('2');
    await waitFor(() => expect(requests).toHaveLength(1));
    expect(await requests[0]!.json()).toEqual({ data: { ixtoken: 'p1', type: '2', tokentype: 'android' } });
  });

  test('that the phone has not are no report', async () => {
    phoneHas({ ixtoken: '' });
    await Tools.toReport('2');
    expect(requests).toEqual([]);
  });
});
