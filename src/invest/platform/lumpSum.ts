import { isDataValid } from '@/base/isDataValid';
import { listOf } from '@/kit/listOf';
import { colours } from '@/ui/colours';

declare module '@/base/events' {
  interface AppEvents {
    /** Somebody signed up for a project at a fixed price or cancelled that, or one turned out to have changed. */
    lumpSumChange: void;
  }
}

type Value = string | number | null;

/** A project at a fixed price. Each of the two platforms has names of its own. */
export interface LumpSumProject {
  id?: Value;
  projectid?: Value;
  projectname?: string | null;
  projectName?: string | null;
  /** Several, with commas between them. */
  typenames?: string | null;
  productTypes?: string | null;
  projectTypeList?: { typeName?: string | null }[] | null;
  projectAddress?: string | null;
  fullAddress?: string | null;
  /** May have its unit behind it. */
  amount?: Value;
  money?: Value;
  createtime?: string | null;
  createTime?: string | null;
  totalParticipants?: Value;
  enrollPersons?: Value;

  // The general platform
  state?: Value;
  stateName?: string | null;
  signUp?: string | null;

  // That of investment promotion
  projectState?: Value;
  projectStateName?: string | null;
  enrollState?: Value;
  enrollStateName?: string | null;
  enrollResultState?: Value;
  enrollResultStateName?: string | null;
}

interface Badge {
  text?: string | null;
  color: string;
  textColor?: string;
}

export interface Project {
  name?: string | null;
  types: string[];
  address?: string | null;
  amount?: Value;
  price?: Value;
  published?: string | null;
  signUps: Value;
  /** Whether one can still sign up for it; unknown where the service doesn't tell. */
  phase?: 'open' | 'closed';
  /** What has become of the user's own sign-up; unknown where the service doesn't tell. */
  standing?: 'free' | 'signedUp' | 'won' | 'lost';
  badge: Badge;
  /** In the list of what the user has signed up for. */
  ownBadge: Badge;
  buttonText: string;
}

/** A missing state is none: as a number it would be 0. */
const stateIn = (value?: Value) => (isDataValid(value) ? Number(value) : undefined);

const phases = ['open', 'closed'] as const;

function typesOf({ projectTypeList, typenames, productTypes }: LumpSumProject) {
  const names = projectTypeList
    ? listOf(projectTypeList).map(({ typeName }) => typeName)
    : (typenames ?? productTypes)?.split(',');
  return (names ?? []).filter(isDataValid);
}

const ownColours: Record<number, string> = { 1: '#08CFD1', 2: '#08D1B0', 3: '#FCAB52' };

/** How the user stands with the general platform, as a number like that of the other one. */
const resultOf = (signUp: LumpSumProject['signUp'], isOpen: boolean) =>
  isOpen ? 1 : signUp === '竞标成功' ? 2 : 3;

function standingOf(record: LumpSumProject, phase: Project['phase']): Project['standing'] {
  const { signUp, enrollState, enrollResultState } = record;
  if (phase === 'closed') {
    if (signUp === '竞标成功' || stateIn(enrollResultState) === 2) return 'won';
    if (signUp === '竞标失败' || stateIn(enrollResultState) === 3) return 'lost';
  }
  if (enrollState === undefined) return signUp === '已报名' ? 'signedUp' : 'free';
  return ({ 0: 'free', 1: 'signedUp' } as const)[stateIn(enrollState) ?? -1];
}

/** Reads a record of either platform. */
export function readProject(record: LumpSumProject): Project {
  const phase = phases[stateIn(record.projectState) ?? stateIn(record.state) ?? -1];
  const isOpen = phase === 'open';
  const standing = standingOf(record, phase);
  const own =
    record.enrollState === undefined
      ? { text: isOpen ? '已报名' : record.signUp, result: resultOf(record.signUp, isOpen) }
      : { text: record.enrollResultStateName, result: stateIn(record.enrollResultState) };
  return {
    name: record.projectname ?? record.projectName,
    types: typesOf(record),
    address: record.projectAddress ?? record.fullAddress,
    amount: record.amount,
    price: record.money,
    published: record.createtime ?? record.createTime,
    signUps: record.totalParticipants ?? record.enrollPersons ?? 0,
    phase,
    standing,
    badge: {
      text: record.projectStateName ?? record.stateName,
      ...(isOpen ? { color: '#15C6F1' } : { color: '#DEE6ED', textColor: '#7A8AA5' }),
    },
    ownBadge: {
      text: own.text,
      color: ownColours[own.result ?? 0] ?? '#15C6F1',
      textColor: own.result === 0 ? '#7A8AA5' : colours.white,
    },
    buttonText: record.enrollStateName ?? (standing === 'signedUp' ? '已报名' : '报名'),
  };
}

/** "35.6万元" is a number and its unit; what has no unit is a number alone. */
export function splitUnit(value?: Value): [number: string, unit: string] {
  const text = String(value ?? '').trim();
  const number = /^(?:.*\s)?(\S*\d)(?=\p{Script=Han})/u.exec(text)?.[1];
  return number ? [number, text.slice(text.indexOf(number) + number.length)] : [text, ''];
}
