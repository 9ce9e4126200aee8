import { nav } from '@/base/nav/nav';
import { settings } from '@/base/settings';
import { AgreeLine, AgreeLink, AgreeText } from './AgreeLine';

const read = (pageTitle: string, url: string) => nav.push('commonWebPage', { pageTitle, url, showNav: true });

/** What everybody agrees to who logs in. */
export const LoginAgreement = (tick: { checked: boolean; onToggle(): void }) => (
  <AgreeLine {...tick} text="登录即代表同意">
    <AgreeLink text="《服务协议》" onPress={() => read('用户协议', settings.agreementUrl)} />
    <AgreeText text="和" />
    <AgreeLink text="《隐私政策》" onPress={() => read('隐私保护协议', settings.privacyUrl)} />
  </AgreeLine>
);
