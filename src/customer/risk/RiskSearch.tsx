import { failure, pending, success } from '@/base/outcome';
import type { Urls } from '@/base/records';
import { SearchScreen } from '@/ui/screen/SearchScreen';
import { TabPages } from '@/ui/tabs/TabPages';
import { loginInQuery, tokenAmongValues } from '../calls';
import type { Id } from '../records';
import { RiskPage } from './RiskPage';

interface RiskRoute {
  getRiskListUrl?: string;
  getRiskTypeUrl?: string;
  riskToken?: string;
}

interface RiskKind {
  label?: string;
  value?: Id;
}

interface RiskLibrary {
  urls: Urls;
  token: string;
  kinds: RiskKind[];
}

/** The library of known risks, a tab for each type. */
export class RiskSearch extends SearchScreen {
  override title = '风险信息检索库';
  protected override backend = loginInQuery;
  protected override searchBox = { placeholder: '搜索关键字 ...' };
  protected override entry = this.loads<RiskLibrary>(() => this.enterLibrary());

  /** The library lies on a service of its own, which lets nobody in by his login. */
  private enterLibrary = () =>
    pending<RiskLibrary>(async () => {
      const route = await this.api.get<RiskRoute | null>('getRiskRoute');
      if (!route.ok) return route;
      const { getRiskListUrl, getRiskTypeUrl, riskToken } = route.data ?? {};
      const token = riskToken ?? '';
      const kinds = await this.api.get<RiskKind[]>(getRiskTypeUrl ?? '', { token }, tokenAmongValues);
      if (!kinds.ok) return kinds;
      if (!Array.isArray(kinds.data) || !kinds.data.length) return failure('获取类型错误');
      return success({
        urls: { ...this.params.urls, getRiskListUrl: getRiskListUrl ?? '' },
        token,
        kinds: kinds.data,
      });
    });

  protected override renderContent() {
    const { kinds, token } = this.entry.data!;
    return (
      <TabPages
        pages={kinds.map(({ label = '', value }) => ({
          title: label,
          render: () => this.renderPart(RiskPage, { type: value, token }, this.searched),
        }))}
      />
    );
  }
}
