import type { SqlValue } from '../sqlite/SQLiteHelper';

/**
 * What the app asks of the phone, by subject. `PluginList` joins the subjects; where phone and browser differ, a
 * subject has a file for each. What a platform can't do it says in its answer, or to the user, and never claims.
 */
export interface NativeBridge
  extends
    IdentityBridge,
    InstallationBridge,
    SystemBridge,
    PushBridge,
    FileViewerBridge,
    OtherAppsBridge,
    BluetoothBridge,
    NetTraceBridge,
    ScanDatabaseBridge {}

export interface IdentityBridge {
  /** Random, made once, and kept as long as the app is installed. */
  getUtdId(callback: (id: string) => void): void;
  /** Settings that the phone reads before the app runs; an empty text when there is none. */
  getLocalStorage(key: string, callback: (text: string) => void): void;
  setLocalStorage(key: string, text: string): void;
}

export interface InstallationBridge {
  getVersion(callback: (version: string) => void): void;
  reStartApp(): void;
  /** Checks for a newer app version, and tells the user what it found. */
  forceUpdate(): void;
  AndroidSdkVer: number;
  CanSetDarkStatus: boolean;
}

/** Folders as plain paths, without a scheme and without a slash at the end. */
export interface Folders {
  ExternalStorageDirectory?: string;
  DOWNLOADS_PATH?: string;
  DOCUMENTS_PATH?: string;
}

export interface SystemBridge extends Folders {
  initSystem(): void;
  getAppVersion(callback: (version: string) => void): void;
  getJSCodeVersion(callback: (info: { jsCodeVersion?: string }) => void): void;
  eventCountWithAttributes(eventId: string, attributes: Record<string, unknown>): void;
  getDirectoryPaths(callback: (folders?: Folders) => void): void;
  /** Whether the app may write to the folders that it names. */
  checkManagePermission(): Promise<boolean>;
  getStatusBarHeight(callback: (physicalPixels: number) => void): void;
  speak(text: string): void;
  /** One scanned code as text. Nothing is called back when the user gives up. */
  startBarCode(callback: (code: string) => void): void;
  /** Answers within seconds once the user has allowed or refused it; what is not known is missing. */
  getLocation(callback: (place: Place) => void): void;
}

export interface PushBridge {
  initPush(): void;
  /** Without a push service the tokens are missing. */
  getPushToken(callback: (tokens: { ixtoken?: string; EMASToken?: string }) => void): void;
  applyCount(count: number): void;
  removeCount(): void;
}

export interface FileViewerBridge {
  /** Opens a file in another app. */
  openFile(localPath: string, extension?: string): void;
  printPdf(localPath: string, options?: Record<string, unknown>): void;
}

export type SharePlatform = 'QQ' | 'Qzone' | 'WechatSession' | 'WechatTimeline';

export interface OtherAppsBridge {
  shareSNS(
    platform: SharePlatform,
    title: string,
    address: string,
    pictureAddress: string | null,
    picturePath: string | null,
    description: string,
  ): void;
  /** iOS: a text holding "QQ" and/or "Wechat". Android: below 0 when WeChat is missing. */
  checkQQAndWechatInstalled(callback: (answer: string | number) => void): void;
  /** Below 0 when QQ is missing. */
  checkQqInstalled(callback: (answer: number) => void): void;
  /** The code "0" = authorised. */
  thirdLogin(
    platform: 'Wechat',
    callback: (answer: { code: string; data?: { code?: string }; msg?: string }) => void,
  ): void;
  /** -1 = not installed. */
  openApp(name: 'oa', callback: (code: number) => void): void;
}

export interface BluetoothBridge {
  /** With a callback it answers there as well as by the event `BlueToothOn`. */
  getBlueToothStatus(callback?: (on: boolean) => void): void;
  /** The new state arrives as `BlueToothOn`. */
  BlueToothChange(on: boolean): void;
  /** Asks the user to switch Bluetooth on. */
  changeBlueTooth(on: true): void;
}

export interface Place {
  province?: string;
  city?: string;
  district?: string;
}

export interface NetTraceBridge {
  /** Each new line of the log arrives as `NetTraceUpdate`; the callback gets the whole once, at the end. */
  NetTrace(address: string, callback: (log: string) => void): void;
  finishNetTrace(): void;
}

export interface ScanDatabaseBridge {
  /**
   * One statement on the scan database, with its values bound. "query" gives the rows, "handle" the text "success" or
   * that of the failure. Lint takes its name for a hook's: `const { useTesmarSQl: runSql } = PluginList`.
   */
  useTesmarSQl<Kind extends 'query' | 'handle'>(
    kind: Kind,
    statement: string,
    values?: SqlValue[],
    callback?: (answer: Kind extends 'query' ? any[] : string) => void,
  ): void;
}
