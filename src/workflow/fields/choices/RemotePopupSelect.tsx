import { withQuery, type Values } from '@/base/net/address';
import { Latest } from '@/base/outcome';
import type { StorageKey } from '@/base/storage/keys';
import type { Option } from '@/kit/options';
import type { PopupSelectProps } from '@/ui/popups/PopupSelect';
import { fetchHttpData } from '../../fetchHttpData';
import { RecordPopupSelect } from './RecordPopupSelect';

interface RemotePopupSelectProps extends PopupSelectProps {
  /** Brings the options when there are none. */
  url?: string;
  /** What else the address is asked with. */
  getParam?(): Values;
  /** Where the token lies that it asks for. */
  tokenName?: StorageKey;
  /** Finds the options for a text. True only keeps the list from changing while the user types. */
  doSearch?: ((text: string) => Option[]) | boolean;
}

/** Chooses several records, which may come from the workflow service. */
export class RemotePopupSelect extends RecordPopupSelect<RemotePopupSelectProps> {
  private readonly answers = new Latest();
  /** Loaded options can be looked through here. */
  private filtersLoaded = false;

  override componentDidMount() {
    if (!this.props.data?.length) this.loadAll();
  }

  override componentDidUpdate(before: RemotePopupSelectProps) {
    super.componentDidUpdate(before);
    if (!this.props.data?.length && this.props.url !== before.url) this.loadAll();
  }

  override componentWillUnmount() {
    this.answers.abort();
  }

  private loadAll() {
    if (!this.props.url) return;
    this.filtersLoaded = true;
    void this.getData();
  }

  async getData() {
    const { url = '', getParam, tokenName } = this.props;
    this.setState({ loadingWait: true, errInfo: undefined });
    const searchKey = this.state.searchKey.trim();
    const address = withQuery(url, { ...getParam?.(), searchKey });
    const reply = await this.answers.run(fetchHttpData<Option[] | { list?: Option[] }>(address, tokenName));
    const options = (reply.ok && (Array.isArray(reply.data) ? reply.data : reply.data?.list)) || [];
    const data = this.setAllLabel(options);
    // When the list closes, it goes back from what a search found to all of its options.
    if (!searchKey) this.options = data;
    const nothing = reply.ok ? '未查询到相关信息!' : reply.text;
    this.setState({
      data,
      loadingWait: false,
      errInfo: options.length ? undefined : nothing,
    });
  }

  protected override get localFilter() {
    return (this.filtersLoaded || super.localFilter) && !this.props.doSearch;
  }

  protected override get showSearchBox() {
    return true;
  }

  protected override doSearch() {
    const { doSearch, url } = this.props;
    if (typeof doSearch === 'function')
      this.setState(({ searchKey }) => ({ data: doSearch(searchKey.trim()) }));
    else if (url) void this.getData();
    else this.doLocalFilter();
  }
}
