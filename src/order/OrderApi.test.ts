import { setRecord } from '@/base/storage/store';
import { Actions, type Question } from '@/kit/Actions';
import { Api } from '@/kit/Api';
import { Busy } from '@/kit/Busy';
import { screenDoubt } from '@/kit/doubts';
import { refuse } from '../../backend/service';
import { backend, requests } from '../../tests/backend';
import { savesToCart } from './OrderApi';

const urls = { cart_save: 'http://localhost/demo/order/cart_save' };
const doors = [{ huase: '云境', amount: '2' }];

/** Puts doors into the cart, where the service has this to say, and the user that. */
async function save(answer: ReturnType<typeof refuse>, agrees: boolean) {
  await setRecord('orderSysToken', { token: 'order-u1.1' });
  backend.faults.answer('/cart_save', answer);
  backend.faults.answer('/cart_save', Response.json({ resultcode: 0 }));
  const said: string[] = [];
  const host = {
    busy: new Busy(),
    tell: (text: string) => void (text && said.push(text)),
    hold: () => () => {},
    isAdmitted: async () => true,
    doubt: screenDoubt('here'),
    ask: async (question: string | Question) => {
      said.push(Object(question).text);
      expect(host.busy.loadingWait).toBe(false);
      return agrees;
    },
  };
  const saved = await new Actions(host).run(savesToCart(host, new Api('order', () => urls)), doors);
  const sent = await Promise.all(
    requests.map(async (request) => [request.url.match(/isConfirm.\d/)?.[0], await request.json()]),
  );
  return { saved, said, sent };
}

const sentAs = (isConfirm: 0 | 1) => [`isConfirm/${isConfirm}`, { data: doors }];
const question = refuse('该规格交期较长', -3);

test('what the service questions goes out again once the user agrees', async () => {
  expect(await save(question, true)).toEqual({
    saved: true,
    said: ['该规格交期较长', '添加成功'],
    sent: [sentAs(0), sentAs(1)],
  });
});

test.each([
  ['the user declines', question],
  ['the service refuses', refuse('该规格交期较长', -1)],
])('nothing is saved when %s', async (_, answer) => {
  expect(await save(answer, false)).toEqual({ saved: false, said: ['该规格交期较长'], sent: [sentAs(0)] });
});
