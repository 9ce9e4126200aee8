import { endSession } from '@/base/net/session';
import { Latest, type Pending } from '@/base/outcome';
import { getAsyncStorage, getRecord, setRecord, tabKey } from '@/base/storage/store';
import { guest, isTokenLogin, readMainToken } from '@/base/tools/tokens';
import { Model } from '@/kit/Model';
import { inLocalOrder, localListData, type MyMenuEntry } from './entries';

/** Who is logged in, and where the profile screen reads and changes it. */
export interface UserInfo {
  nickname?: string;
  imageurl?: string;
  getuserinfourl?: string;
  uploadimageurl?: string;
  setimageurl?: string;
}

/** The user centre as it was served to one user. */
export interface UserCenterData {
  uid: string;
  userinfo: UserInfo;
  /** The quick entries. */
  topItems: MyMenuEntry[];
  items: MyMenuEntry[];
}

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user. */
    myindex: UserCenterData;
  }
}

declare module '@/base/events' {
  interface AppEvents {
    /** The user has given himself another name or picture. */
    userInfoChange: Pick<UserInfo, 'nickname' | 'imageurl'>;
  }
}

export interface UserCenterReply {
  userinfo?: UserInfo;
  items?: Partial<MyMenuEntry>[];
}

const quickLabels = localListData.slice(0, 4).map(({ label }) => label);
const isQuick = ({ label }: MyMenuEntry) => quickLabels.includes(label);

const userOf = async (token: string) =>
  isTokenLogin(token) ? ((await getAsyncStorage('uid')) ?? '') : guest;

/** What this user was served last, else the entries that the app knows by itself. */
async function lastServed(uid: string): Promise<UserCenterData> {
  const kept = await getRecord(await tabKey('myindex'));
  return kept ?? { uid, userinfo: {}, topItems: [], items: localListData };
}

/** The user centre of whoever uses the app. */
export class UserCentre extends Model {
  /** Missing until the first load has ended. */
  data?: UserCenterData;
  /** What is shown may be of an earlier time, or what the app knows by itself. */
  isOld = false;
  private uid = guest;
  private readonly latest = new Latest();

  constructor(private readonly load: () => Pending<UserCenterReply | null>) {
    super();
  }

  get loggedIn() {
    return this.uid !== guest;
  }

  /** Empty while the data shown are still another user's. */
  get userinfo(): UserInfo {
    return this.data?.uid === this.uid ? this.data.userinfo : {};
  }

  async reload() {
    const token = await readMainToken();
    const user = (this.uid = await userOf(token));
    this.changed();
    const reply = await this.latest.run(this.load());
    const { items, userinfo } = (reply.ok && reply.data) || {};
    // A reply without any data is a failed load.
    const isUnknown = Boolean(items || userinfo) && user !== guest && !userinfo?.getuserinfourl;
    if (isUnknown) await endSession(token);
    const uid = (this.uid = await userOf(await readMainToken()));
    if (items) {
      const shown = inLocalOrder(items);
      const others = shown.filter((entry) => !isQuick(entry));
      this.data = { uid, userinfo: userinfo ?? {}, topItems: shown.filter(isQuick), items: others };
      void this.keep(this.data);
    } else this.data = await lastServed(uid);
    this.isOld = !items;
    this.changed();
  }

  /** Shows what the user has changed, without asking the server again. */
  update = (changes: UserInfo) => {
    if (!this.data) return;
    this.data = { ...this.data, userinfo: { ...this.data.userinfo, ...changes } };
    void this.keep(this.data);
    this.changed();
  };

  private async keep(data: UserCenterData) {
    await setRecord(await tabKey('myindex'), data);
  }

  override dispose() {
    this.latest.abort();
    super.dispose();
  }
}
