import { messageUrls, unreadMessages } from '../news/messages.ts';
import { on, service } from '../service.ts';
import { anyHow, inPath } from '../terms.ts';

/** The platform service: main configuration and page views. */
export const config = service('/platform', { token: inPath }, (world) => ({
  'tesmar.php/Api/MainEnter/maincfg': ({ person }) => {
    const base = world.at('/platform');
    return {
      isNewYear: '',
      usertype: person?.usertype ?? '',
      noreadcnt: unreadMessages(world, person),
      qvzk_message_urls: messageUrls(world),
      addrSelectInfo: `${base}/regions`,
      other: {
        login: `${base}/ucenter.php/Api/UCenter/login`,
        login_code: `${base}/ucenter.php/Api/UCenter/loginCode`,
        sms: `${base}/ucenter.php/Api/UCenter/sms`,
        getAccessToken: `${base}/ucenter.php/Api/UCenter/wechat`,
        findpwd: `${base}/ucenter.php/Api/UCenter/findpwd`,
        h5: world.at('/h5'),
        zixun_gettype: `${base}/news/types`,
        zixun_getlist: `${base}/news/list`,
        newixtoken: `${base}/pushToken`,
      },
      bottom: { myfunction: `${base}/my/functions`, new_product: `${base}/products` },
    };
  },
  // Some modules have an address of their own for it.
  'vkq.php/api/PvLogs/addpv': on(anyHow, () => null),
}));
