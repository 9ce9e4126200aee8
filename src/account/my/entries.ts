import { Platform } from 'react-native';
import { isIOS, Size } from '@/base/constStr';
import { sharedFolder } from '@/base/files/downloadFolder';
import type { Urls } from '@/base/records';
import { listOf } from '@/kit/listOf';
import type { GlyphName } from '@/ui/icons/glyphs';

/** An entry of the my-account tab. */
export interface MyMenuEntry {
  /** Its code, by which `openMyEntry` knows what it opens. */
  label: string;
  name: string;
  icon: GlyphName;
  size?: number;
  subName?: string;
  /** The rest comes with the entries of the server. */
  url?: string | Urls;
  newurl?: string;
  orderstate?: string | number;
}

/** What the server may show, in the order in which the app shows it. */
export const localListData: MyMenuEntry[] = [
  { label: 'newCollect', name: '我的收藏', icon: 'heart' },
  { label: 'receiptAddr', name: '收货地址', icon: 'dizhiguanli' },
  { label: 'balance', name: '余额明细', icon: 'folder' },
  { label: 'bindWx', name: '微信绑定', icon: 'weixin', size: Size(23) },
  { label: 'selfset', name: '安全设置', icon: 'verification-code', size: Size(20), subName: '密码修改-注销' },
  { label: 'fankui', name: '反馈意见', icon: 'fankuiyijian1', size: Size(20) },
  { label: 'aboutus', name: '关于软件', icon: 'guanyuruanjian1' },
  { label: 'parentAccount', name: '母账号', icon: 'muzhanghao', size: Size(18) },
  { label: 'childAccount', name: '子账号', icon: 'zizhanghao1', size: Size(18) },
];

/** Stand at the head of the list, whoever uses the app. */
export const loginEntries: MyMenuEntry[] = [
  { label: 'changeUser', name: '切换用户', icon: 'team' },
  { label: 'authorizationCode', name: '授权登录码', icon: 'zancunkuan' },
];

/** Nothing else on the phone shows what the app has downloaded. */
const showsDownloads = isIOS || (Platform.OS === 'android' && !sharedFolder());

/** Stand at its end. */
export const localNeedShow: MyMenuEntry[] = [
  { label: 'userAgreement', name: '服务协议', icon: 'yonghuxieyi', size: Size(20) },
  { label: 'tos', name: '隐私政策', icon: 'yinsizhengce', size: Size(20) },
  { label: 'NetTrace', name: '网络诊断', icon: 'liulanqidakai', size: Size(20) },
  ...(showsDownloads
    ? [{ label: 'FileBrowse', name: '文件管理', icon: 'shangchengxianxing', size: Size(18) } as const]
    : []),
];

/** The entries that a server's list holds, in the app's order and with the app's look. */
export const inLocalOrder = (items: Partial<MyMenuEntry>[]): MyMenuEntry[] =>
  localListData.flatMap(({ name, ...local }) => {
    const item = listOf(items).find(({ label }) => label === local.label);
    return item ? [{ ...item, ...local, name: item.name ?? name }] : [];
  });
