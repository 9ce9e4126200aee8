import { refuse } from '../../backend/service';
import { backend, callsTo } from '../../tests/backend';
import { logIn } from '../../tests/systems';
import { WorkflowTools } from '.';

test('what a new user sends goes out in his name, though his login to the service failed at first', async () => {
  await logIn('u1');
  const first = await WorkflowTools.getWorkflowToken();
  const token = await logIn('u2');
  backend.faults.answer('aliTokenLogin', refuse('服务器繁忙'));
  expect(await WorkflowTools.getWorkflowToken()).toMatchObject({ ok: false });
  await WorkflowTools.fetchHttpData(first.ok ? first.data.urls.needToDoCount : '');
  expect(callsTo('needToDoCount')[0]!.headers.get('workflow-token')).toBe(`workflow-${token}`);
});
