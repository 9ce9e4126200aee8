import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { checkUser } from '@/base/nav/loginGuard';
import { nav } from '@/base/nav/nav';
import type { Outcome } from '@/base/outcome';
import { tokenInQuery } from '@/kit/Api';
import { ensureToken } from '@/kit/enterBackend';
import { RowList } from '@/ui/list/RowList';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { EmptyList } from '@/ui/list/EmptyList';
import { RetryView } from '@/ui/RetryView';
import { Screen } from '@/ui/screen/Screen';
import { Toast } from '@/ui/Toast';
import type { FoundRecord } from './findings';
import { FoundRow } from './FoundRow';
import { GlobalSearch } from './GlobalSearch';
import { SearchBox } from './SearchBox';
import { searchLocal } from './searchLocal';

interface CustomerDetail {
  base_info?: object;
}

/** Quick answers come without a flash of it at every letter. */
function LateOverlay({ text }: { text: string }) {
  const [isLate, setLate] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setLate(true), 300);
    return () => clearTimeout(timer);
  }, []);
  return <LoadingOverlay loading={isLate} text={text} />;
}

/** Finds modules, customers, products and news while the user types. */
export class SearchAll extends Screen<{ url: string }> {
  override title = '搜索结果';
  private readonly search = this.uses(
    new GlobalSearch(
      (keyword) => this.api.get(this.params.url, { keyword }, tokenInQuery),
      // At the edge, because the middle says the same.
      (text) => Toast.show(text, 'bottom'),
    ),
  );

  protected override opened() {
    void this.search.prepare();
  }

  /** Like a module of the home. */
  private openCustomer = (customer: FoundRecord) => checkUser(() => void this.loadCustomer(customer));

  /** The customer's screens need the order system's token: it is there before they open. */
  private loadCustomer = ({ id = '', url = '', urls = {}, tokenurl = '' }: FoundRecord) =>
    this.run({
      wait: '加载中',
      reads: true,
      send: async (): Promise<Outcome<CustomerDetail | null>> => {
        const [entry, detail] = await Promise.all([
          ensureToken('customer', { tokenUrl: tokenurl }),
          this.api.get<CustomerDetail | null>(url, {}, { token: 'none' }),
        ]);
        return entry.ok ? detail : entry;
      },
      then: (detail) => {
        // The user may have left meanwhile.
        if (!this.link.isFocused()) return;
        nav.push('newCusDetails', {
          // The customer's reports need the token for the orders that they open.
          urls: { ...urls, tokenurl },
          customerId: String(id),
          defaultData: detail?.base_info ?? {},
        });
      },
    });

  protected override renderContent() {
    const { text, type, wait } = this.search;
    return (
      <>
        <SearchBox value={text} onChangeText={type} />
        <View style={styles.results}>
          {this.renderResults()}
          {/* The box above stays free, for the user goes on typing. */}
          {Boolean(wait) && <LateOverlay text={wait} />}
        </View>
      </>
    );
  }

  private renderResults() {
    const { found, errorText, known, retry } = this.search;
    if (errorText) return <RetryView text={errorText} onRetry={retry} />;
    const rows = found ? searchLocal(found.key, found.records, known, this.openCustomer) : [];
    if (!found || !rows.length) return <EmptyList showNew toastText="暂无数据" />;
    return (
      <RowList
        // New results begin at their top.
        key={found.key}
        rows={rows}
        drawRow={(finding, index) => (
          <FoundRow finding={finding} word={found.key} isFirst={finding.type !== rows[index - 1]?.type} />
        )}
        // A tap on a row counts while the keyboard is open.
        keyboardDismissMode="on-drag"
      />
    );
  }
}

const styles = StyleSheet.create({ results: { flex: 1 } });
