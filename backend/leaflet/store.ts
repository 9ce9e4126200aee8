/*
 * Holds what the leaflet services share: the leaflets, their assignments, the classes and the
 * templates. Both stores are reached through records by world and name, so a change made in one
 * service is seen in the others. The first leaflets are derived from their index, with remainders
 * that vary state, style, scope and marks. The first assignments are drawn from those leaflets
 * whose state is "1".
 */
import { dayBefore } from '../clock.ts';
import type { MicroLeafletRecord } from '../../src/leaflet/kit/records.ts';
import { people, type Person } from '../people.ts';
import { records } from '../records.ts';
import type { Terms } from '../terms.ts';
import { inQuery } from '../terms.ts';
import type { World } from '../world.ts';
import { tracksOf } from './music.ts';

/** How the service of the leaflets is called. */
export const leafletTerms: Terms = { token: inQuery, system: 'microLeaflet' };

export interface Leaflet extends MicroLeafletRecord {
  id: number;
  /** Who made it, who opened, follows and shared it, by their phones. */
  maker: string;
  openedBy: string[];
  followedBy: string[];
  sharedBy: string[];
  /** The details have them; lists leave them out. */
  chooseUserList?: object[];
  areaList?: object[];
}

/** A leaflet that somebody is to share. */
export interface Assignment {
  id: number;
  leafletId: number;
  userNo: string;
  userName: string;
  userPhone: string;
  deptName?: string;
  /**
   * "1" keeps the record but takes it out of the appoint flag and list; assigning again sets "0".
   */
  isCancel: '0' | '1';
  shareViewNumber?: number;
  /**
   * In the first data, 2 comes with a start and an end day and 1 without them.
   */
  sharePeriodType: 1 | 2;
  shareStartDate?: string;
  shareEndDate?: string;
}

/**
 * "u1" becomes "ZL0001": the first letter goes and the rest follows the fixed part.
 */
export const jobNumOf = ({ uid }: Person) => `ZL000${uid.slice(1)}`;

/**
 * The order carries meaning: typeId is the place plus one, so 2 is 门店活动. subjects runs parallel to
 * it, and a class put in the middle would shift the typeId of those behind it.
 */
export const classes = ['新品', '门店活动', '安装案例', '保养', '招商'];
const subjects = [
  '云境系列极简木门',
  '焕新季 进店有礼',
  '滨江花园交付实拍',
  '智能锁保养五步',
  '诚邀县级加盟',
];

export const templates = (world: World) =>
  ['简约白', '木纹', '节庆'].map((name, index) => ({
    id: index + 1,
    name,
    url: world.at(`/platform/drawing/style/${index}.jpg`),
  }));

/**
 * Skips the third person, and needs at least four in this order.
 */
const [minPhone, dealerPhone, , liPhone] = people.map(({ phone }) => phone) as [
  string,
  string,
  string,
  string,
];

const scopes = [
  { releaseScopeType: 1 },
  { releaseScopeType: 1 },
  { releaseScopeType: 3, areaList: [{ province: '浙江省', city: '金华市', area: '永康市' }] },
  {
    releaseScopeType: 2,
    chooseUserList: people.slice(0, 2).map((person) => ({
      userNo: jobNumOf(person),
      userName: person.name,
      userPhone: person.phone,
    })),
  },
];

/** Most are approved; the others have every state. */
const stateOf = (index: number) => (index % 3 ? '1' : String((index / 3) % 5));

const leafletAt = (world: World, index: number): Leaflet => {
  const tracks = tracksOf(world);
  // The first two of the three pieces take turns, so the one that doesn't load is left out.
  const track = tracks[index % 2]!;
  // Four steps over three templates: index 3 finds none, and its leaflet gets an empty
  // styleTemplateId and styleUrl.
  const style = templates(world)[index % 4];
  const kind = index % classes.length;
  // Index 9 gives 9 / 3 % 5, which is "3" and counts as expired; index 10 isn't divisible by 3 and
  // gets "1".
  const state = stateOf(index);
  const isExpired = state === '3';
  // An expired leaflet needs an end in the past, so it has dates even at an even index: 24 runs
  // from dayBefore(24) to dayBefore(1). The others with dates end at index - 90, which is negative
  // up to the last index, 67, and so lies ahead.
  const isBound = isExpired || index % 2 === 1;
  return {
    id: index + 1,
    name: `${subjects[kind]} 第${Math.floor(index / classes.length) + 1}期`,
    details: '从选材到安装，一页看懂。到店出示本页，可领取保养礼包一份。',
    imgList: Array.from({ length: 1 + (index % 4) }, (_, picture) =>
      world.at(`/platform/drawing/door/${index + picture}.jpg`),
    ),
    // The last one plays what is no longer offered.
    bgmName: index === 67 ? '旧版音乐' : track.file_name,
    bgmUrl: index === 67 ? world.at('/file/api/file/view?fileId=old') : track.url,
    pageMode: index % 2 ? '2' : '1',
    styleTemplateId: style?.id ?? '',
    styleUrl: style?.url ?? '',
    typeId: kind + 1,
    typeName: classes[kind],
    state,
    releaseTimeType: isBound ? 2 : 1,
    ...(isBound && {
      releaseStartDate: dayBefore(index),
      releaseEndDate: dayBefore(isExpired ? 1 : index - 90),
    }),
    ...scopes[index % scopes.length],
    createTime: dayBefore(index),
    maker: index % 2 ? minPhone : liPhone,
    openedBy: index % 4 ? [] : [minPhone, dealerPhone],
    followedBy: index % 6 !== 1 ? [] : [minPhone, dealerPhone, liPhone],
    sharedBy: index % 9 !== 1 ? [] : [minPhone, dealerPhone],
  };
};

/** The leaflets, which all services of this folder share. */
export const leafletsOf = (world: World) =>
  records<Leaflet>(world, 'leaflets', () =>
    Array.from({ length: 68 }, (_, index) => leafletAt(world, index)),
  );

/** What was assigned to whom: the dealer has a dozen, the two makers one each. */
export const assignmentsOf = (world: World) =>
  records<Assignment>(world, 'leafletAssignments', () =>
    leafletsOf(world)
      .all()
      .filter(({ state }) => state === '1')
      .slice(0, 14)
      .map(({ id }, index) => {
        // Index 0 gives people[0], 1 gives people[3], and 2 to 13 fall back to people[1]. It has
        // to be ??, as || would replace the 0 as well.
        const person = people[[0, 3][index] ?? 1]!;
        return {
          id: index + 1,
          leafletId: id,
          userNo: jobNumOf(person),
          userName: person.name,
          userPhone: person.phone,
          deptName: '华东销售部',
          isCancel: '0',
          shareViewNumber: index,
          sharePeriodType: index % 2 ? 2 : 1,
          ...(index % 2 && { shareStartDate: dayBefore(3), shareEndDate: dayBefore(-4) }),
        };
      }),
  );
