/*
 * Answers for leaflets once they exist: lists, details, sharing, following, the decision on them
 * and the page a customer opens. Lists pass through listOf, which picks by who asks, turns each
 * leaflet into a row with flags for that person, then filters and pages. Answers about a single
 * leaflet pass through forLeaflet, which finds it or refuses. They change the stored leaflet
 * itself, so a mark made by opening or sharing shows in the next list.
 */
import type { MicroLeafletAuth } from '../../src/leaflet/kit/records.ts';
import type { Call } from '../call.ts';
import type { Person } from '../people.ts';
import { on, pageOf, refuse, service, type Answer } from '../service.ts';
import { filesOf } from '../system/files.ts';
import { anyHow, inQuery, noToken, type Terms } from '../terms.ts';
import { tokenOf } from '../tokenOf.ts';
import { webPage } from '../webPage.ts';
import { assignmentsOf, classes, leafletsOf, leafletTerms, templates, type Leaflet } from './store.ts';

/** What each person may do, by id. */
const rights: Record<string, MicroLeafletAuth> = {
  u1: { checkAuth: 0, appointAuth: 1, createAuth: 1 },
  u2: { checkAuth: 0, appointAuth: 0, createAuth: 0 },
  u3: { checkAuth: 1, appointAuth: 0, createAuth: 0 },
  u4: { checkAuth: 1, appointAuth: 1, createAuth: 1 },
};

const ofLists: Terms = { token: { query: 'token', body: 'token' } };

/** The state to which a decision leads. */
const decided: Record<string, string> = { '1': '1', '2': '2', '3': '4' };

/** The leaflets themselves: their lists, what becomes of them, and the way into the module. */
export const leaflets = service('/leaflets', leafletTerms, (world) => {
  const all = () => leafletsOf(world).all();
  // Cancelled assignments don't count. Without a phone, an assignment to anybody is enough, which
  // gives the appoint flag; with one, it has to be that person's, which fills getAppointList.
  const assigned = ({ id }: Leaflet, phone?: string) =>
    assignmentsOf(world)
      .all()
      .some(
        ({ leafletId, userPhone, isCancel }) =>
          leafletId === id && isCancel === '0' && (!phone || userPhone === phone),
      );

  // The maker and the three phone lists stay behind, and the reader gets flags of his own instead.
  // readRecord is text while the others are numbers, so agrees turns them into text before it
  // compares. assigned needs nothing but the id, which the rest still has.
  const detailFor = (
    { maker: _, openedBy, followedBy, sharedBy, ...leaflet }: Leaflet,
    { phone }: Person,
  ) => ({
    ...leaflet,
    readRecord: openedBy.includes(phone) ? '1' : '0',
    care: followedBy.includes(phone) ? 1 : 0,
    share: sharedBy.includes(phone) ? 1 : 0,
    appoint: assigned(leaflet as Leaflet) ? 1 : 0,
  });
  const rowFor = (leaflet: Leaflet, person: Person) => {
    const { chooseUserList: _, areaList: __, ...row } = detailFor(leaflet, person);
    return row;
  };

  // An empty filter lets a row through, and a row has to pass them all. With read "2" and
  // readRecord "0" both sides of agrees are false, so the row stays; with readRecord "1" it goes.
  const isWanted = (row: ReturnType<typeof rowFor>, { value }: Call) => {
    // Days compare as text, which keeps their order while both are written year first in a fixed
    // width. An empty startDay sorts before any day, but an empty endDay would shut out every row
    // and is therefore tested first.
    const day = row.createTime!;
    /** A filter by what was done: "1" yes, "2" not yet. */
    const agrees = (name: string, done: unknown) =>
      !value(name) || (value(name) === '1') === (String(done) === '1');
    return (
      `${row.name}${row.details}${row.typeName}`.includes(value('searchKey')) &&
      ['', String(row.typeId)].includes(value('type')) &&
      ['', row.state].includes(value('state')) &&
      agrees('read', row.readRecord) &&
      agrees('share', row.share) &&
      agrees('appoint', row.appoint) &&
      day >= value('startDay') &&
      (!value('endDay') || day <= value('endDay'))
    );
  };

  // belongs needs the stored leaflet, since rowFor drops the maker and the phone lists; the
  // filters need the row, since it has the flags. Paging comes last, so that it works on what was
  // found.
  const listOf = (belongs: (leaflet: Leaflet, person: Person, call: Call) => boolean): Answer =>
    on(ofLists, (call) => {
      const person = call.person!;
      const rows = all()
        .filter((leaflet) => belongs(leaflet, person, call))
        .map((leaflet) => rowFor(leaflet, person));
      return pageOf(
        rows.filter((row) => isWanted(row, call)),
        call,
      );
    });

  // The cast to a call with a person checks nothing, so an answer under other terms, such as page,
  // can't rely on person.
  const forLeaflet =
    (answer: (leaflet: Leaflet, call: Call & { person: Person }) => unknown): Answer =>
    (call) => {
      // Callers name the leaflet by either key, and leafletId goes first. The value is text, so
      // the stored number is turned into text to match.
      const id = call.value('leafletId') || call.value('id');
      const leaflet = all().find((one) => String(one.id) === id);
      return leaflet ? answer(leaflet, call as Call & { person: Person }) : refuse('该传单不存在或已被删除');
    };

  // A phone goes in once, however often the leaflet is opened or shared.
  const mark = (phones: string[], phone: string) => void (phones.includes(phone) || phones.push(phone));

  // Serves both audit and auditResCancel: auditState "3" leads to state "4", while "1" and "2"
  // stay what they are.
  const decide = forLeaflet((leaflet, { value }) => {
    leaflet.state = decided[value('auditState')];
  });

  return {
    entry: tokenOf(
      'microLeaflet',
      (person) => ({
        menus: [
          { label: 'myLeaflet' },
          { label: 'myFocus' },
          { label: 'addLeaflet' },
          { label: 'shareRecord' },
          // The app has no screen for it.
          { label: 'leafletReport', title: '传单统计' },
        ],
        urls: {
          ...world.urls('/leaflets'),
          ...world.urls('/leaflets/making'),
          ...world.urls('/leaflets/people'),
        },
        ...rights[person.uid],
        tokenInfo: { phone: person.phone, userName: person.name },
      }),
      inQuery,
    ),
    dropDown: () => ({
      classTypeData: classes.map((label, index) => ({ label, value: index + 1 })),
      qrcodeColorData: ['#00223C', '#0169B6', '#01B695', '#E5B000', '#EB6F3D'],
      scopeMenus: [
        { value: 1, label: '不限制' },
        { value: 2, label: '按人员选择' },
        { value: 3, label: '按区域选择' },
      ],
      template: templates(world),
    }),

    getLeafletList: listOf(({ maker, state }, { phone, uid }, { value }) =>
      value('isSelf') ? maker === phone : state === '1' || maker === phone || rights[uid]?.checkAuth === 1,
    ),
    getRecordList: listOf(({ followedBy }, { phone }) => followedBy.includes(phone)),
    getShareList: listOf(({ sharedBy }, { phone }) => sharedBy.includes(phone)),
    getAppointList: listOf((leaflet, { phone }) => assigned(leaflet, phone)),

    getLeafletDetal: forLeaflet((leaflet, { person }) => {
      // Marked before the answer is made, so the first opening already reports readRecord "1".
      mark(leaflet.openedBy, person.phone);
      return detailFor(leaflet, person);
    }),
    getShareInfo: forLeaflet((leaflet, { person }) => {
      // Asking for the link counts as sharing, whether or not it is then sent on.
      mark(leaflet.sharedBy, person.phone);
      const { id, name, typeName, details, imgList } = leaflet;
      return {
        url: world.at(`/leaflets/page?id=${id}&from=${person.uid}`),
        title: name,
        typeName,
        detail: details,
        image: imgList?.[0],
      };
    }),
    /** What the customer sees behind the link. */
    page: on(
      anyHow,
      forLeaflet(({ name = '', details, imgList = [] }) =>
        webPage(name, `<p>${details}</p>${imgList.map((url) => `<img width="100%" src="${url}">`).join('')}`),
      ),
    ),

    careLeaflet: forLeaflet((leaflet, { person: { phone }, value }) => {
      // The phone is taken out in either case, so following twice leaves one entry and a care
      // other than "1" ends it.
      leaflet.followedBy = leaflet.followedBy.filter((other) => other !== phone);
      if (value('care') === '1') leaflet.followedBy.push(phone);
    }),
    audit: decide,
    auditResCancel: decide,

    postImgUrl: on({ token: noToken }, ({ files: [file] }) =>
      file ? filesOf(world).keep(file) : refuse('没有收到文件'),
    ),
    updateAttachment: forLeaflet((leaflet, { value }) => {
      leaflet.attachmentName = value('attachmentName');
      leaflet.attachmentUrl = value('attachmentUrl');
    }),
  };
});
