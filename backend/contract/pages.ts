import { service } from '../service.ts';
import { webPage } from '../webPage.ts';

const state = (title: string, text: string) => `<section><h2>${title}</h2><small>${text}</small></section>`;

/** Applications of the project office that are pages of the web. */
export const pages = service('/h5/contract', {}, () => ({
  files: () =>
    webPage(
      '资料申请',
      state('企业资质资料', '滨江花园1期　审批中') + state('消防标签重出', '江南府2期　已完成'),
      'fillsScreen',
    ),
  bid: () => webPage('投标申请', state('资格预审申请', '云溪小镇3期　审批中'), 'fillsScreen'),
}));
