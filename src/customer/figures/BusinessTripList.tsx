/*
 * Shows business trips in one of two ways. Opened from a customer, it is a paged list of his
 * trips, each in a card that folds; otherwise it shows the single trip handed over in the
 * parameters, fully open and without asking for a list. The parameter fromCus decides this for the
 * title, the loading and the content alike, so the three have to stay in step.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { basestyle } from '@/ui/basestyle';
import { FoldCard } from '@/ui/FoldCard';
import { ListScreen } from '@/ui/screen/ListScreen';
import { tokenTwice } from '../calls';
import { TripReport, type BusinessTrip } from './TripReport';

interface BusinessTripParams {
  /** The trips to a customer. Without it there is only `rowData`. */
  fromCus?: boolean;
  customerNo?: string;
  rowData?: BusinessTrip;
}

/** Who went to see a customer, and what came of it. */
export class BusinessTripList extends ListScreen<BusinessTrip, BusinessTripParams> {
  override title = this.params.fromCus ? '业务出差管理' : '详情';
  protected override backend = 'customer' as const;

  list = this.paged({
    size: 20,
    later: !this.params.fromCus,
    // The token goes along in the address too, through tokenTwice, beside what the backend of the
    // screen does with it.
    load: (page) =>
      this.api.get('getTravelAudit', { ...page, customerNo: this.params.customerNo ?? '' }, tokenTwice),
  });

  protected override listLook = () => ({ contentContainerStyle: { paddingTop: 10 } });

  override renderRow = (trip: BusinessTrip) => (
    <FoldCard>{(isOpen) => <TripReport hasDay trip={trip} isOpen={isOpen} />}</FoldCard>
  );

  protected override renderContent() {
    // Without fromCus the list is left out altogether. A missing rowData becomes an empty trip, so
    // the report still gets an object to read.
    if (this.params.fromCus) return super.renderContent();
    return (
      <ScrollView contentContainerStyle={styles.page}>
        <View style={styles.card}>
          <TripReport isOpen trip={this.params.rowData ?? {}} />
        </View>
      </ScrollView>
    );
  }
}

const styles = StyleSheet.create({
  page: { paddingVertical: 10 },
  card: { ...basestyle.card, padding: 12 },
});
