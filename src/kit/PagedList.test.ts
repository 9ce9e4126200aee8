import { failure, pending, success, type Outcome } from '@/base/outcome';
import { PagedList, type Page, type PagedListOptions } from './PagedList';

interface Search {
  key: string;
}

const numbers = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => from + index);

/** A list of ten a page over a server that holds 45 numbers and answers when it is told to. */
function start(options: Partial<PagedListOptions<number, Search, any>> = {}) {
  const asked: (Page & Search)[] = [];
  const answers: ((outcome: Outcome<any>) => void)[] = [];
  const list = new PagedList<number, Search>({
    query: { key: '' },
    load: (page) => {
      asked.push(page);
      return pending(() => new Promise((answer) => answers.push(answer)));
    },
    ...options,
  });
  /** Answers the newest request, or an earlier one, as the server would if nothing else is given. */
  const answer = async (outcome?: Outcome<any>, request = asked.length - 1) => {
    const { page, pagesize } = asked[request]!;
    const rows = numbers((page - 1) * pagesize + 1, Math.min(page * pagesize, 45));
    answers[request]!(outcome ?? success({ list: rows, total: '45' }));
    await new Promise((done) => setTimeout(done));
  };
  return { list, asked, answer };
}

type Started = ReturnType<typeof start>;

const openPages = async ({ list, answer }: Started, pages: number) => {
  void list.reload();
  await answer();
  for (let page = 2; page <= pages; page += 1) {
    void list.more();
    await answer();
  }
};

const seen = ({ list, asked }: Started) => {
  const { page, pagesize, key } = asked.at(-1)!;
  return {
    rows: list.rows.length ? `${list.rows[0]}-${list.rows.at(-1)}` : '',
    pages: list.page,
    phase: list.phase,
    busy: list.busy,
    hasMore: list.hasMore,
    asked: `${page}/${pagesize}${key}`,
  };
};

const shown = { rows: '1-20', pages: 2, phase: 'ready', busy: false, hasMore: true } as const;

test.each<[string, (started: Started) => Promise<void>, Partial<ReturnType<typeof seen>>]>([
  ['the next page comes behind the rows', (s) => openPages(s, 2), { ...shown, asked: '2/10' }],
  ['the last page is the end', (s) => openPages(s, 5), { rows: '1-45', pages: 5, hasMore: false }],
  [
    'one further page at a time',
    async (s) => {
      await openPages(s, 2);
      void s.list.more();
      void s.list.more();
      await s.answer();
      expect(s.asked).toHaveLength(3);
    },
    { rows: '1-30', pages: 3 },
  ],
  [
    'a failed later page keeps the rows and is asked for again',
    async (s) => {
      await openPages(s, 2);
      void s.list.more();
      await s.answer(failure('网络请求超时'));
      expect(seen(s)).toMatchObject({ ...shown, asked: '3/10' });
      void s.list.more();
      await s.answer();
    },
    { rows: '1-30', pages: 3, asked: '3/10' },
  ],
  [
    'a new first page makes a further page void',
    async (s) => {
      await openPages(s, 2);
      void s.list.more();
      void s.list.reload();
      await s.answer(undefined, 2);
      expect(seen(s)).toMatchObject({ rows: '1-20', busy: true });
      await s.answer();
    },
    { rows: '1-10', pages: 1, busy: false, asked: '1/10' },
  ],
  [
    'of two searches the later one counts, whichever is answered last',
    async (s) => {
      void s.list.search({ key: 'a' });
      void s.list.search({ key: 'b' });
      await s.answer(success([7]));
      await s.answer(success([1, 2, 3]), 0);
    },
    { rows: '7-7', busy: false, asked: '1/10b' },
  ],
  [
    'text merely typed does not reach the later pages',
    async (s) => {
      void s.list.search({ key: 'a' });
      await s.answer();
      s.list.query.key = 'ab';
      void s.list.more();
    },
    { asked: '2/10a' },
  ],
  [
    'emptying a field that was searched by ends the search, while typed text waits for the next one',
    async (s) => {
      void s.list.search({ key: 'a' });
      await s.answer();
      void s.list.type('key', ' b ');
      void s.list.type('key', '');
      expect(seen(s).asked).toBe('1/10');
      await s.answer();
      void s.list.type('key', 'c');
      void s.list.type('key', '');
      expect(s.asked).toHaveLength(2);
      void s.list.type('key', ' d ');
      void s.list.search();
    },
    { asked: '1/10d' },
  ],
  [
    'what is chosen once more asks for nothing',
    async (s) => {
      void s.list.filter({ key: 'a' });
      await s.answer();
      void s.list.filter({ key: 'a' });
      expect(s.asked).toHaveLength(1);
    },
    { rows: '1-10', busy: false, asked: '1/10a' },
  ],
  [
    'everything shown comes again in one request, and the next page behind it',
    async (s) => {
      await openPages(s, 2);
      void s.list.reloadShown();
      expect(seen(s).asked).toBe('1/20');
      await s.answer();
      expect(seen(s)).toMatchObject(shown);
      void s.list.more();
      await s.answer();
    },
    { rows: '1-30', pages: 3, asked: '3/10' },
  ],
  [
    'a large page that the server refuses, or sends in part, comes as the pages that it is made of',
    async (s) => {
      await openPages(s, 4);
      const refused = { ok: false, text: '参数错误', code: -1 } as const;
      for (const outcome of [refused, success({ list: numbers(1, 25), total: 45 })]) {
        void s.list.reloadShown();
        await s.answer(outcome);
        for (let page = 1; page <= 4; page += 1) await s.answer();
      }
    },
    { rows: '1-40', pages: 4, busy: false, asked: '4/10' },
  ],
  [
    'a failed reload of what is shown keeps it',
    async (s) => {
      await openPages(s, 2);
      void s.list.reloadShown();
      await s.answer(failure('网络请求超时'));
    },
    shown,
  ],
  [
    'what could not be renewed is tried again as it was, and comes with the next page at the latest',
    async (s) => {
      await openPages(s, 2);
      void s.list.reloadShown();
      await s.answer(failure('网络请求超时'));
      void s.list.retry();
      expect(seen(s).asked).toBe('1/20');
      await s.answer(failure('网络请求超时'));
      expect(s.list.isOld).toBe(true);
      void s.list.more();
      await s.answer();
      expect(s.list.isOld).toBe(false);
    },
    { rows: '1-30', pages: 3, asked: '1/30' },
  ],
  [
    'a load that began before something changed does not renew the rows',
    async (s) => {
      await openPages(s, 1);
      void s.list.reloadShown();
      s.list.age();
      await s.answer();
      expect(s.list.isOld).toBe(true);
    },
    { rows: '1-10' },
  ],
  [
    'after a row was removed no row is skipped',
    async (s) => {
      await openPages(s, 2);
      s.list.update((rows) => rows.filter((row) => row !== 5));
      void s.list.more();
      await s.answer();
    },
    { rows: '1-30', pages: 3, asked: '1/30' },
  ],
  [
    'a list that has moved on the server comes anew with its next page',
    async (s) => {
      await openPages(s, 2);
      void s.list.more();
      await s.answer(success({ list: numbers(20, 29), total: 46 }));
      void s.list.more();
      await s.answer(success({ list: numbers(0, 39), total: 46 }));
    },
    { rows: '0-39', pages: 4, asked: '1/40' },
  ],
  [
    'where that was the last page, all come anew at once',
    async (s) => {
      await openPages(s, 4);
      void s.list.more();
      await s.answer(success({ list: numbers(42, 45), total: 44 }));
      expect(s.list.busy).toBe(true);
      await s.answer(success({ list: numbers(2, 45), total: 44 }));
    },
    { rows: '2-45', pages: 5, busy: false, hasMore: false, asked: '1/50' },
  ],
  [
    'a failed first page ends what was shown, and its search is the one to try again',
    async (s) => {
      await openPages(s, 2);
      void s.list.search({ key: 'a' });
      await s.answer(failure('网络请求超时'));
      expect(s.list.errorText).toBe('网络请求超时');
      expect(seen(s)).toMatchObject({ rows: '', pages: 0, phase: 'failed', busy: false });
      void s.list.reloadShown();
    },
    { phase: 'loading', asked: '1/10a' },
  ],
])('%s', async (_, act, expected) => {
  const started = start();
  await act(started);
  expect(seen(started)).toMatchObject(expected);
});

test.each<[string, unknown, { count: number; phase: string }]>([
  ['a bare list', [1, 2], { count: 2, phase: 'ready' }],
  ['no total', { data: [1, 2] }, { count: 2, phase: 'ready' }],
  ['a total of 0 beside rows', { list: [1, 2], total: 0 }, { count: 2, phase: 'ready' }],
  ['a count of 0 beside a total', { list: [1, 2], count: 0, total: 9 }, { count: 9, phase: 'ready' }],
  ['a total without rows', { list: [], count: 9 }, { count: 0, phase: 'empty' }],
  ['nothing at all', null, { count: 0, phase: 'empty' }],
])('a first page with %s', async (_, reply, expected) => {
  const { list, answer } = start();
  void list.reload();
  await answer(success(reply));
  expect(list).toMatchObject(expected);
});

test('a further page without rows is the last one', async () => {
  const started = start();
  await openPages(started, 1);
  void started.list.more();
  await started.answer(success({ list: [], total: 45 }));
  expect(started.list).toMatchObject({ count: 10, hasMore: false });
});

test('whoever waits for a load goes on when a newer one replaces it', async () => {
  const { list, answer } = start();
  const replaced = list.reloadShown();
  void list.reload();
  await replaced;
  expect(list.busy).toBe(true);
  await answer();
  expect(list.busy).toBe(false);
});

test('failures can keep the rows, and are told once the list has taken them in', async () => {
  const told: unknown[] = [];
  const started = start({
    onFirstFailure: 'keep',
    onFailure: (text, page) => told.push([text, page, started.list.dataSize, started.list.busy]),
  });
  await openPages(started, 1);
  void started.list.reload();
  await started.answer(failure('网络请求超时'));
  expect(told).toEqual([['网络请求超时', 1, 10, false]]);
  expect(started.list.phase).toBe('ready');
});

test.each([
  ['a record in place of rows is an empty list', undefined, 'empty'],
  ["a reply that can't be read has failed", () => JSON.parse('<html>'), 'failed'],
] as [string, PagedListOptions<number, Search, any>['rows'], string][])('%s', async (_, rows, phase) => {
  const { list, answer } = start({ ...(rows && { rows }) });
  void list.reload();
  await answer(success({ list: {} }));
  expect([list.phase, list.busy]).toEqual([phase, false]);
});

test('a period moves on with the days until the user chooses one', async () => {
  let day = '01-05';
  const { list, asked, answer } = start({ query: () => ({ key: '', endDate: day }) as Search });
  const load = async (asks: () => unknown) => {
    void asks();
    await answer();
    return asked.at(-1);
  };
  await load(() => list.reload());
  day = '01-08';
  expect(await load(() => list.reloadShown())).toMatchObject({ endDate: '01-08' });
  expect(list.query).toMatchObject({ endDate: '01-08' });
  await load(() => list.search({ endDate: '01-02' } as Partial<Search>));
  day = '01-09';
  expect(await load(() => list.reload())).toMatchObject({ endDate: '01-02' });
});
