/*
 * Gives the app its main configuration, a table of addresses for login, news, products and the
 * like, and accepts page views without keeping them.
 */
import { service } from '../service.ts';

/** The platform service: main configuration and page views. */
export const platform = service('/platform', (world) => ({
  '/tesmar.php/Api/MainEnter/maincfg': ({ person }) => {
    // The addresses are built from the origin of the world at each call. A guest gets the same
    // ones, but an empty user type and no unread messages, where a user has 3.
    const base = `${world.origin}/demo/platform`;
    return {
      isNewYear: '',
      usertype: person?.usertype ?? '',
      noreadcnt: person ? 3 : 0,
      qvzk_message_urls: {},
      addrSelectInfo: `${base}/regions`,
      other: {
        login: `${base}/ucenter.php/Api/UCenter/login`,
        login_code: `${base}/ucenter.php/Api/UCenter/loginCode`,
        sms: `${base}/ucenter.php/Api/UCenter/sms`,
        getAccessToken: `${base}/ucenter.php/Api/UCenter/wechat`,
        findpwd: `${base}/ucenter.php/Api/UCenter/findpwd`,
        h5: `${world.origin}/demo/h5`,
        zixun_gettype: `${base}/news/types`,
        zixun_getlist: `${base}/news/list`,
        newixtoken: `${base}/pushToken`,
      },
      bottom: { myfunction: `${base}/my/functions`, new_product: `${base}/products` },
    };
  },
  '/vkq.php/api/PvLogs/addpv': () => null,
}));
