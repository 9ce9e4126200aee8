import { setStorage } from '@/base/storage/store';
import { refuse } from '../../backend/service';
import { backend, callsTo } from '../../tests/backend';
import { WorkflowTools } from '.';

const logIn = async (who: number) => {
  const token = backend.world.login(backend.world.people[who]!);
  await setStorage('token', token);
  return token;
};

test('what a new user sends goes out in his name, though his login to the service failed at first', async () => {
  await logIn(0);
  const first = await WorkflowTools.getWorkflowToken();
  const token = await logIn(1);
  backend.faults.answer('aliTokenLogin', refuse('服务器繁忙'));
  expect(await WorkflowTools.getWorkflowToken()).toMatchObject({ ok: false });
  await WorkflowTools.fetchHttpData(first.ok ? first.data.urls.needToDoCount : '');
  expect(callsTo('needToDoCount')[0]!.headers.get('workflow-token')).toBe(`workflow-${token}`);
});
