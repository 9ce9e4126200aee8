import type { World } from '../../world.ts';
import { outputValueUrls } from '../finance/outputValues.ts';
import { paymentTabs } from '../finance/payments.ts';
import { visaTypes } from '../finance/visas.ts';

/**
 * The menu of a project. A screen finds its endpoint table in the service below `/project` that has its name, such as
 * `service('/project/installerInfo', …)`.
 */
export function menuOf(world: World) {
  const entry = (label: string, menuname: string, more: object = {}) => ({
    label,
    menuname,
    urls: world.urls(`/project/${label}`),
    ...more,
  });
  /** The menu of logistics knows the tables as `url`. */
  const goods = (label: string, menuname: string, icon: string, more: object = {}) => ({
    label,
    menuname,
    icon,
    ...more,
    url: world.urls(`/project/${label}`),
  });

  return [
    entry('order_manager', '订单管理', {
      icon: 'dingdanguanli',
      // The addresses to deliver to are those of the order system.
      urls: { ...world.urls('/project/order_manager'), getordertoken: world.at('/order/token') },
    }),
    entry('trans_manager', '物流管理', {
      icon: 'huowufahuo',
      submenus: [
        goods('ShipNoteList', '发货单', 'wodefahuodan'),
        goods('diaoboList', '货物调拨', 'diaoboguanli', { check_auth: 1 }),
      ],
    }),
    entry('shigong_manager', '施工管理', {
      icon: 'az',
      submenus: [
        entry('loudongSgList', '楼栋施工'),
        entry('installerInfo', '安装工信息', {
          types: [{ typename: '自有安装团队' }, { typename: '外包安装团队' }],
        }),
        entry('progressWhList', '工序维护'),
        entry('ProgressList', '安装进度'),
        entry('nodeprogress', '节点进度'),
        entry('ChanZhiList', '产值清单', { urls: outputValueUrls(world) }),
        entry('IDIndex', '安装日报'),
        entry('barcodeQuery', '条码反查'),
      ],
    }),
    entry('usermanager', '人员配置', { icon: 'team' }),
    entry('applyMoneyList', '请款提醒'),
    entry('moneymanager', '请款管理'),
    entry('visaManage', '签证、扣款/罚款管理', { types: visaTypes }),
    entry('reimbursement', '费用报销', { icon: 'feiyongmingxi' }),
    entry('paymentManagement', '款项管理', { icon: 'jine', submenus: paymentTabs }),
  ];
}
