/*
 * Shows a customer's visits page by page, with a search by manager, and sends the ratings given on
 * the cards together. Changes are kept in one VisitRatings, apart from the list's rows, and laid
 * over them when a row is drawn or sent. The detail screen gets the same object, so edits made
 * there appear here too.
 */
import { Keyboard, View } from 'react-native';
import { AppColor } from '@/base/theme';
import { ContractSubmitButton } from '@/ui/marks/ContractSubmitButton';
import { ListScreen } from '@/ui/screen/ListScreen';
import { loginInQuery } from '../calls';
import { sendRatings } from './sendRatings';
import { isFinished, VisitRatings, type VisitRecord } from './visit';
import { VisitCard } from './VisitCard';

/** The visits that a customer had. He rates them here, and sends all of them at once. */
export class VisitList extends ListScreen<VisitRecord> {
  override title = '拜访记录';
  protected override backend = loginInQuery;
  protected override searchBox = { placeholder: '搜索业务经理名称 ...' };
  protected override searchWait = '搜索中';
  private readonly ratings = this.uses(new VisitRatings());

  list = this.paged({
    size: 20,
    query: { searchKey: '' },
    load: (page) => this.api.get('getVisitList', page),
  });

  protected override opened() {
    // Each change of the list, such as another page or a search, has the ratings compared with its
    // current rows.
    this.list.subscribe(() => this.ratings.compare(this.list.rows));
  }

  /** A search for nothing loads the list again. */
  override search = (searchKey: string) => void this.list.search({ searchKey });

  private submit = () => {
    Keyboard.dismiss();
    // Finished visits are left out, and if none remain, nothing is sent. Since edited is passed
    // without its object, it must not depend on how it is called.
    const visits = this.list.rows.filter((visit) => !isFinished(visit)).map(this.ratings.edited);
    if (visits.length) void this.run(sendRatings(this.api, this.ratings, this.refreshData), visits);
  };

  private openDetail({ recordId }: VisitRecord) {
    this.push('visitDetail', {
      recordId,
      ratings: this.ratings,
      refresh: this.refreshData,
    });
  }

  protected override renderHeader() {
    return <View style={{ backgroundColor: AppColor }}>{super.renderHeader()}</View>;
  }

  protected override listLook = () => ({ contentContainerStyle: { paddingTop: 10 } });

  override renderRow = (visit: VisitRecord) => (
    <VisitCard
      visit={this.ratings.edited(visit)}
      onOpen={() => this.openDetail(visit)}
      onRate={(changes) => this.ratings.edit(visit, changes)}
    />
  );

  protected override renderFooter() {
    // An empty list has nothing to submit, so it gets no button.
    return this.list.dataSize > 0 && <ContractSubmitButton buttonText="确认提交" onPress={this.submit} />;
  }
}
