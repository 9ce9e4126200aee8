import { readProject, splitUnit, type LumpSumProject } from './lumpSum';

test.each<[string, LumpSumProject, object]>([
  ['general, free', { state: '0', signUp: '' }, { phase: 'open', standing: 'free', buttonText: '报名' }],
  ['general, signed up', { state: 0, signUp: '已报名' }, { standing: 'signedUp', buttonText: '已报名' }],
  ['general, won', { state: 1, signUp: '竞标成功' }, { phase: 'closed', standing: 'won' }],
  ['investment, free', { projectState: 0, enrollState: '0' }, { phase: 'open', standing: 'free' }],
  ['investment, lost', { projectState: '1', enrollState: 1, enrollResultState: 3 }, { standing: 'lost' }],
  ['without a state', { state: null, signUp: '' }, { phase: undefined }],
  ['with an empty state', { projectState: '', enrollState: 0 }, { phase: undefined }],
  ['without a word on the user', { projectState: 0, enrollState: null }, { standing: undefined }],
])('%s', (_, record, read) => expect(readProject(record)).toMatchObject(read));

test.each([
  ['35.6万元', '35.6', '万元'],
  [' 120樘 ', '120', '樘'],
  ['约 1,280 樘', '约 1,280 樘', ''],
  ['合计 120樘（含 3层）', '3', '层）'],
  [356000, '356000', ''],
  [0, '0', ''],
  [null, '', ''],
])('the unit of %s', (value, ...parts) => expect(splitUnit(value)).toEqual(parts));
