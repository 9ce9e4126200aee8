import AsyncStorage from '@react-native-async-storage/async-storage';
import { AppState, type AppStateStatus } from 'react-native';
import { disk } from '@/base/files/disk';
import { setStorage } from '@/base/storage/store';
import { tellThrough } from '@/base/tell';
import { Draft } from './Draft';
import { clearChosen } from './draftFiles';
import { Form } from './Form';

interface Letter {
  sender: string;
  copies: string[];
  project?: string;
}

const open = (settings?: ConstructorParameters<typeof Draft<Letter>>[2]) => {
  const form = new Form<Letter>({ sender: '', copies: [''] });
  return { form, draft: new Draft(form, 'maindata_letter', settings) };
};

/** What the next opening finds. */
const found = async () => {
  const { form, draft } = open();
  return (await draft.restore()) && form.values;
};

const written = () => new Promise((done) => setTimeout(done));

beforeEach(() => setStorage('uid', 'u1'));

test('a form that was left comes back to its user alone, also when somebody else has logged in before', async () => {
  const { form, draft } = open();
  expect(await draft.restore()).toBe(false);
  form.set({ sender: '周敏', project: '永康' });
  await setStorage('uid', 'u2');
  draft.dispose();
  await written();
  expect(await found()).toBe(false);

  await setStorage('uid', 'u1');
  expect(await found()).toEqual({ sender: '周敏', copies: [''], project: '永康' });
  const next = open({ without: { project: undefined } });
  await next.draft.restore();
  expect(next.form.values).toEqual({ sender: '周敏', copies: [''] });
  next.form.fill({ sender: '默认' });
  expect([next.form.values.sender, next.form.isUnsent]).toEqual(['周敏', false]);
});

test('a stored record that is opened and left leaves the draft alone', async () => {
  const first = open();
  await first.draft.restore();
  first.form.set({ sender: '草稿' });
  first.draft.dispose();
  await written();
  const { form, draft } = open();
  form.restore({ sender: '已发出' });
  draft.dispose();
  await written();
  expect(await found()).toMatchObject({ sender: '草稿' });
});

test('it is kept when the app goes to the background, but by hand only when told', async () => {
  const listen = jest.spyOn(AppState, 'addEventListener');
  const toBackground = async () => {
    (listen.mock.lastCall![1] as (state: AppStateStatus) => void)('background');
    await written();
  };
  const { form, draft } = open({ byHand: true });
  await draft.forget();
  form.set({ sender: '手动' });
  await toBackground();
  expect(await found()).toBe(false);
  await draft.keep();
  expect(await found()).toMatchObject({ sender: '手动' });
  await draft.forget();
  expect(await found()).toBe(false);

  const other = open();
  await other.draft.restore();
  other.form.set({ sender: '自动' });
  await toBackground();
  expect(await found()).toMatchObject({ sender: '自动' });
});

test('the files of a draft outlast the next start of the app, wherever it lies then; others go', async () => {
  const folder = '/documents/.chosen';
  const left = async () => (await disk.list(folder)).map(({ name }) => name);
  for (const name of ['a.jpg', 'b.jpg']) await disk.write(`${folder}/${name}/门.jpg`, name);
  const { form, draft } = open();
  await draft.restore();
  form.set({ copies: ['file:///var/4F1A/documents/.chosen/a.jpg/%E9%97%A8.jpg', '/not/chosen/b.jpg'] });
  draft.dispose();
  await written();
  await clearChosen();
  expect(await left()).toEqual(['a.jpg']);
  expect(await found()).toMatchObject({
    copies: [`file://${folder}/a.jpg/%E9%97%A8.jpg`, '/not/chosen/b.jpg'],
  });
  await open().draft.forget();
  await clearChosen();
  expect(await left()).toEqual([]);
});

test('a draft that can’t be read stays with its files, and one that can’t be written is told', async () => {
  const told = jest.fn();
  tellThrough(told);
  const photo = '/documents/.chosen/c.jpg/门.jpg';
  await disk.write(photo, '门');
  const first = open();
  await first.draft.restore();
  first.form.set({ sender: '草稿', copies: [photo] });
  first.draft.dispose();
  await written();

  const reading = jest.spyOn(AsyncStorage, 'getItem');
  reading.mockResolvedValueOnce('u1').mockRejectedValue(new Error('disk I/O error'));
  const second = open();
  expect(await second.draft.restore()).toBe(false);
  await expect(clearChosen()).rejects.toThrow();
  reading.mockRestore();
  second.form.set({ sender: '另一个' });
  second.draft.dispose();
  await written();
  expect(await disk.info(photo)).toBeDefined();
  expect(told).toHaveBeenCalledTimes(1);

  const third = open();
  third.form.isToBeSent = true;
  await third.draft.restore();
  expect(third.form.values).toEqual({ sender: '草稿', copies: [photo] });
  third.form.set({ sender: '写不下' });
  const writing = jest.spyOn(AsyncStorage, 'setItem').mockRejectedValue(new Error('SQLITE_FULL'));
  third.draft.dispose();
  await written();
  expect(told.mock.lastCall).toContain('未能保存到手机，请检查存储空间');
  writing.mockRestore();
});
