import { demoOrigin } from './demoOrigin';

/**
 * Every fixed address, host, hotline and key of the app. Each can be overridden when the app is built, by the
 * environment variable beside it; without one the app talks to the demo backend.
 *
 * The variables must stand here as whole expressions: the bundler replaces them by their values.
 */
const demo = `${demoOrigin}/demo`;

export const settings = {
  /** The platform service: main configuration, home data, user centre, news, page views. */
  platformUrl: process.env.EXPO_PUBLIC_PLATFORM_URL || `${demo}/platform`,
  /** Takes the failure reports of the request layer. */
  reportUrl: process.env.EXPO_PUBLIC_REPORT_URL || `${demo}/report`,
  /** Only a token record whose routes lie here lets a user into the order system again. */
  orderGateway: process.env.EXPO_PUBLIC_ORDER_GATEWAY || `${demo}/order`,
  /** Works out the settlement prices of order lines. */
  settlementPriceUrl: process.env.EXPO_PUBLIC_SETTLEMENT_PRICE_URL || `${demo}/order/settlement`,
  /** The gateway of the daily sales, whose goods are handed on with the file transfer. */
  dailySalesUrl: process.env.EXPO_PUBLIC_DAILY_SALES_URL || `${demo}/gateway`,
  /** A payment into an account whose name has one of these words, separated by commas, went to the company. */
  companyAccounts: process.env.EXPO_PUBLIC_COMPANY_ACCOUNTS || '分公司,银行',
  /** The door catalogue, which needs no login. */
  productServiceUrl: process.env.EXPO_PUBLIC_PRODUCT_SERVICE_URL || `${demo}/products`,
  /** The news, where the main configuration names no addresses of its own. */
  newsServiceUrl: process.env.EXPO_PUBLIC_NEWS_SERVICE_URL || `${demo}/platform/news`,
  /** Pictures whose address begins so lie on a host that shows them in articles only by their plain address. */
  articleImagePrefix: process.env.EXPO_PUBLIC_ARTICLE_IMAGE_PREFIX || `${demo}/mmbiz`,
  workflowUrl: process.env.EXPO_PUBLIC_WORKFLOW_URL || `${demo}/workflow`,
  fileUrl: process.env.EXPO_PUBLIC_FILE_URL || `${demo}/file`,
  /** The maker's H5 pages, where the main configuration names no base of its own. */
  defaultH5Url: process.env.EXPO_PUBLIC_H5_URL || `${demo}/h5`,
  /**
   * Further hosts of the maker, separated by commas. Their web pages get the user's login and may use the app, like
   * those on the hosts of the services. One without https stands here as `http://pages.example`.
   */
  pageHosts: process.env.EXPO_PUBLIC_PAGE_HOSTS || '',
  /** Shows the office document whose address it gets as `src`. */
  officeViewerUrl: process.env.EXPO_PUBLIC_OFFICE_VIEWER_URL || `${demo}/h5/office`,
  /**
   * The files of known cases: an address that begins with the prefix lies on the maker's internal host, and a phone finds
   * the rest of it below the public one.
   */
  caseFilePrefix: process.env.EXPO_PUBLIC_CASE_FILE_PREFIX || `${demo}/internal/pdf/`,
  caseFileUrl: process.env.EXPO_PUBLIC_CASE_FILE_URL || `${demo}/h5/file/id/`,
  /**
   * The inspection reports of fire doors: an address that begins with the first lies on the maker's internal host, and a
   * phone finds the rest of it below the second.
   */
  internalReportUrl: process.env.EXPO_PUBLIC_INTERNAL_REPORT_URL || `${demo}/internal/pdf/`,
  publicReportUrl: process.env.EXPO_PUBLIC_PUBLIC_REPORT_URL || `${demo}/h5/file/id/`,
  /** The festive theme is on while the main configuration's `isNewYear` equals this. */
  newYearVersion: process.env.EXPO_PUBLIC_NEW_YEAR_VERSION || '',
  /** The address that starts the maker's separate OA app, such as `oa://`. */
  oaAppUrl: process.env.EXPO_PUBLIC_OA_APP_URL || '',
  /** Where a phone without the OA app gets it. */
  oaDownloadUrl: process.env.EXPO_PUBLIC_OA_DOWNLOAD_URL || `${demo}/h5/home/oa`,
  /** The maker's national service hotline. */
  hotline: process.env.EXPO_PUBLIC_HOTLINE || '400-300-8866',
  /** The picture of how a quality case is handled. */
  afterSaleProcessUrl:
    process.env.EXPO_PUBLIC_AFTER_SALE_PROCESS_URL || `${demo}/file/api/file/view?fileId=afterSaleProcess`,
  /** The mark on the pictures of products that sell best. */
  hotProductBadgeUrl:
    process.env.EXPO_PUBLIC_HOT_PRODUCT_BADGE_URL || `${demo}/file/api/file/view?fileId=hotProduct`,
  /** The documents that a user agrees to. */
  agreementUrl: process.env.EXPO_PUBLIC_AGREEMENT_URL || `${demo}/h5/account/agreement`,
  privacyUrl: process.env.EXPO_PUBLIC_PRIVACY_URL || `${demo}/h5/account/privacy`,
  /** Draws the QR codes of the maker's WeChat official account. */
  wechatQrUrl: process.env.EXPO_PUBLIC_WECHAT_QR_URL || `${demo}/wechat`,
  /** The face comparison behind the maker's gateway. */
  faceUrl: process.env.EXPO_PUBLIC_FACE_URL || `${demo}/gateway/door_expand_8011`,
  faceAgreementUrl: process.env.EXPO_PUBLIC_FACE_AGREEMENT_URL || `${demo}/h5/face/agreement`,
  /** Hears of the QR codes that users make for their promotion. */
  qrCardUrl: process.env.EXPO_PUBLIC_QR_CARD_URL || `${demo}/qrCards`,
  /** The QQ groups in which users get help. */
  supportGroups: process.env.EXPO_PUBLIC_SUPPORT_GROUPS || '100200300、100200301',
};
