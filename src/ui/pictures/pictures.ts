/*
 * Joins the drawings of many modules into one table of names without loading those modules at the
 * start. `from` turns a list of names into functions; calling one runs the `require` and picks the
 * drawing of that name. `pictures.star()`, for example, loads `./stars` and returns its `star`.
 * Later calls get the module from the cache, so they return the same drawing object.
 */
import type { Drawing } from './drawing';

/** The pictures of one file, which is read when the first of them is drawn. */
const from = <Name extends string>(read: () => Record<string, Drawing>, ...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, () => read()[name]])) as Record<Name, () => Drawing>;

/**
 * A new picture needs its name here as well as in its own module: `require` is not checked against
 * the list, and a name the module lacks gives undefined when its function is called. Names have to
 * be unique across all groups, because a later spread replaces an earlier entry without notice.
 * The arrays are marked `as const` to keep their names as literal types; as plain strings they
 * would widen `PictureName` to any string. The `require` stays inside the arrow function, since
 * outside it the module would load at once.
 */
export const pictures = {
  ...from(
    () => require('./tabIcons').tabIcons,
    ...(['b_home', 'b_pro', 'b_news', 'b_msg', 'b_my'] as const),
    ...(['b_home_sel', 'b_pro_sel', 'b_news_sel', 'b_msg_sel', 'b_my_sel'] as const),
    ...(['home', 'pro', 'news', 'msg', 'my'] as const),
    ...(['home_sel', 'pro_sel', 'news_sel', 'msg_sel', 'my_sel'] as const),
  ),
  ...from(
    () => require('./fileIcons').fileIcons,
    'png',
    'icon_image1',
    'icon_excel',
    'icon_word',
    'icon_pdf',
    'icon_ppt',
    'icon_txt',
    'icon_ys',
    'icon_wz',
    'icontextfile',
    'iconfolder',
    'iconfolderextend',
  ),
  ...from(() => require('./stars').stars, 'star', 'star_half', 'star_normal'),
  ...from(() => require('./account').account, 'weixlogin'),
  ...from(() => require('./brand').brand, 'default_png', 'launchImg'),
  ...from(
    () => require('./placeholders').placeholders,
    'load_bg',
    'nodata',
    'no_png',
    'default_no1',
    'jiyaList_small_img',
    'door_nodata_width',
    'door_nodata_height',
  ),
  ...from(
    () => require('./backgrounds').backgrounds,
    'linear_write',
    'witebg',
    'customer_xq',
    'customer_ye',
    'ywproject_bg',
    'ywprojectshare',
    'invoicing_head',
    'unloginhead',
  ),
  ...from(
    () => require('./homeArt').homeArt,
    ...(['home_hot_tel', 'home_search', 'hot_recommend'] as const),
    ...(['home_hot_tel_newyear', 'home_search_newyear', 'hot_recommend_newyear'] as const),
    ...(['home_business', 'home_business_newyear', 'home_business_apply'] as const),
  ),
  ...from(() => require('./stock').stock, 'base_store_logo'),
  ...from(() => require('./aftersale').aftersale, 'aftersaledoor', 'aftersaledoorpei', 'aftersaledoormiddle'),
  ...from(() => require('./customer').customer, 'visit_head'),
  ...from(
    () => require('./invest').invest,
    ...(['invest_companyinfo', 'invest_product', 'invest_policyinfo'] as const),
    ...(['invest_enterfor', 'invest_brandfundapply'] as const),
  ),
  ...from(
    () => require('./album').album,
    ...(['album_share_top1', 'album_share_top2', 'album_share_bottom1', 'album_share_bottom2'] as const),
    ...(['album_share_linkbg', 'album_share_noimg'] as const),
  ),
  ...from(
    () => require('./leaflet').leaflet,
    ...(['micro_myleaflet', 'micro_myfocus', 'micro_addleaflet', 'micro_sharerecord'] as const),
  ),
  ...from(
    () => require('./signups').signups,
    ...(['icon_user', 'invest_mysignup', 'invest_myapply', 'invest_business'] as const),
  ),
  ...from(
    () => require('./sample').sample,
    ...(['sample_icon', 'sample_operator', 'sample_date', 'sample_detail_top', 'sample_detail'] as const),
    ...(['sample_tab_left', 'sample_tab_mid', 'sample_tab_right'] as const),
  ),
  ...from(
    () => require('./order').order,
    ...(['order_cus_bg', 'order_jiecun_bg', 'order_cus_tab', 'order_cus_tab_line'] as const),
    ...(['order_menu_collect', 'order_menu_self', 'order_menu_step', 'order_menu_kefu'] as const),
    ...(['order_icon_filter', 'order_icon_report', 'order_icon_call', 'order_icon_failed'] as const),
  ),
};

/**
 * Follows from the table, so a name added there is accepted here without a second list.
 */
export type PictureName = keyof typeof pictures;
