/**
 * What the app asks of the phone. `PluginList` implements it once for phones and once for the browser; where a
 * platform can't do a thing, it says so in the answer instead of claiming success.
 */
export interface NativeBridge {
  initSystem(): void;
  initPush(): void;
  getUtdId(callback: (id: string) => void): void;
  getAppVersion(callback: (version: string) => void): void;
  getVersion(callback: (version: string) => void): void;
  getJSCodeVersion(callback: (info: { jsCodeVersion?: string }) => void): void;
  getPushToken(callback: (tokens: { ixtoken?: string; EMASToken?: string }) => void): void;
  applyCount(count: number): void;
  removeCount(): void;
  setLocalStorage(key: string, text: string): void;
  getLocalStorage(key: string, callback: (text: string) => void): void;
  reStartApp(): void;
  /** Checks for a newer app version. */
  forceUpdate(): void;
  eventCountWithAttributes(eventId: string, attributes: Record<string, unknown>): void;

  AndroidSdkVer: number;
  CanSetDarkStatus: boolean;
  ExternalStorageDirectory?: string;
  DOWNLOADS_PATH?: string;
  DOCUMENTS_PATH?: string;
  getDirectoryPaths(callback: (paths?: Record<string, string>) => void): void;
  /** All-files access. Only some Android builds have the question. */
  checkManagePermission?(): Promise<boolean>;
  getStatusBarHeight(callback: (physicalPixels: number) => void): void;

  /** One scanned code as text. Nothing is called back when the user gives up. */
  startBarCode(callback: (code: string) => void): void;
  /** Also emits `BlueToothOn`. */
  getBlueToothStatus(callback?: (on: boolean) => void): void;
  BlueToothChange(on: boolean): void;
  /** Asks the user to switch Bluetooth on. */
  changeBlueTooth(on: true): void;
  speak(text: string): void;
  getLocation(callback: (place: { province?: string; city?: string; district?: string }) => void): void;

  /** Opens a file in another app. */
  openFile(localPath: string, extension?: string): void;
  printPdf(localPath: string, options?: Record<string, unknown>): void;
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
  checkQqInstalled(callback: (answer: number) => void): void;
  thirdLogin(
    platform: 'Wechat',
    callback: (answer: { code: string; data?: unknown; msg?: string }) => void,
  ): void;
  /** -1 = not installed. */
  openApp(name: 'oa', callback: (code: number) => void): void;
  NetTrace(address: string, callback: (log: string) => void): void;
  finishNetTrace(): void;
  /** One statement on the native scan database, with its values bound as parameters. */
  useTesmarSQl(
    kind: 'query' | 'handle',
    statement: string,
    values: unknown[],
    callback: (answer: unknown) => void,
  ): void;
}

export type SharePlatform = 'QQ' | 'Qzone' | 'WechatSession' | 'WechatTimeline';
