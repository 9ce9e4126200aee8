import { MenuTriggerView } from './MenuTriggerView';

/** A menu whose search asks the server with every change of the text, at `searchUrl` or else at its `url`. */
export class RemoteMenuTrigger extends MenuTriggerView {
  protected override changeFilterKey(text: string) {
    this.doSearch(text);
  }

  protected override doSearch(text: string) {
    const address = this.props.searchUrl || this.props.url;
    if (!address) return super.doSearch(text);
    this.url = address;
    void this.getData(text);
  }

  /** The options that the field itself holds can be more than an empty search brings. */
  protected override endSearch() {
    if (this.props.url) return super.endSearch();
    this.url = undefined;
    this.showFound();
  }

  /** An address that only searches has no further pages. */
  override get count() {
    return this.props.url ? super.count : this.dataSize;
  }

  /** That nothing was found is no excuse for a failure. */
  protected override get emptyText() {
    return this.remote.errorText || super.emptyText;
  }
}
