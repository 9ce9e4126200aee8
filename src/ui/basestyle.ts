import { StyleSheet } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';
import { navheight, navTop, screenWidth, Size } from '@/base/constStr';

/** What the phone keeps at the foot of the screen for its own gestures and keys. */
const bottomInset = initialWindowMetrics?.insets.bottom ?? 0;

const page = '#F5F6FA';
const rule = '#EBEDF2';
const text = '#333';

/** The common look of pages, rows, inputs and bars. Colours of the theme are the callers' part. */
export const basestyle = StyleSheet.create({
  // Pages
  container: { flex: 1, backgroundColor: page },
  containerPadding: { flex: 1, backgroundColor: page, padding: 10 },
  scrollview: { flex: 1 },
  contentcontainer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  errToastText: {
    paddingHorizontal: 24,
    color: '#999',
    fontSize: Size(14),
    lineHeight: Size(21),
    textAlign: 'center',
  },

  /** A card on a page. What stands above and below it is its owner's part. */
  card: { marginHorizontal: 10, borderRadius: 8, backgroundColor: '#fff' },
  /** The `RowSearchBox` above the list of a page. */
  pageSearch: { marginHorizontal: 10, marginTop: 10, marginBottom: 10, backgroundColor: '#fff' },

  // Rows
  row: { flexDirection: 'row' },
  horizontal: { flexDirection: 'row', alignItems: 'center' },
  item_space_between_row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },

  // Search and selector bars
  navbarView: { flexDirection: 'row', alignItems: 'center', height: navheight, paddingTop: navTop },
  searchView: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    height: 32,
    paddingHorizontal: 12,
    borderRadius: 16,
    backgroundColor: '#fff',
  },
  searchInput: { flex: 1, minWidth: 0, height: 32, padding: 0, color: text, fontSize: Size(14) },
  search_inputView: {
    flex: 1,
    minWidth: 0,
    height: 36,
    paddingHorizontal: 12,
    paddingVertical: 0,
    borderRadius: 18,
    backgroundColor: '#fff',
    color: text,
    fontSize: Size(14),
  },
  searchBtn: { width: 44, height: 40, alignItems: 'center', justifyContent: 'center' },
  dateSearchView: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    height: 44,
    paddingHorizontal: 10,
    backgroundColor: '#fff',
  },

  // Form lines
  inputContainer: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: 16 },
  inputTitleView: { width: 4 * Size(14) + 14, justifyContent: 'center' },
  inputView: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 48,
    borderBottomWidth: 1,
    borderColor: rule,
  },
  inputViewNoLine: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  textInput: { flex: 1, minWidth: 0, height: 48, padding: 0, color: text, fontSize: Size(15) },
  noBorderInput: { flex: 1, flexDirection: 'row', alignItems: 'center', height: 40 },
  noBorderInputText: { flex: 1, minWidth: 0, height: 40, padding: 0, color: text, fontSize: Size(14) },

  // Parts of list rows
  dynamicText: {
    paddingHorizontal: 5,
    paddingVertical: 1,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: '#FFA74A',
    color: '#fff',
    fontSize: Size(11),
  },
  operaView: {
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: '#58A0FF',
  },
  statusView: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 20,
    paddingHorizontal: 6,
    borderRadius: 3,
    backgroundColor: '#58A0FF',
  },
  statusText: { color: '#fff', fontSize: Size(11), lineHeight: Size(16) },
  statusTitle: { flex: 1, marginLeft: 8, color: text, fontSize: Size(15), fontWeight: 'bold' },
  menutab: { borderRightWidth: 1, borderColor: rule },
  listFooter: { width: screenWidth, alignItems: 'center', paddingBottom: 14 },

  // The foot of the screen
  bottomPadding: { paddingBottom: 8 + bottomInset },
  bottomPadding0: { paddingBottom: bottomInset },
  bottomMargin: { marginBottom: 12 + bottomInset },
  bottomMargin0: { marginBottom: bottomInset },

  // Single values
  font12: { fontSize: Size(12) },
  font14: { fontSize: Size(14) },
  font16: { fontSize: Size(16) },
  color00: { color: '#000' },
  color5d: { color: '#5d5d5d' },
  col888: { color: '#888' },
  colorfff: { color: '#fff' },
  mt10: { marginTop: 10 },
  ml5: { marginLeft: 5 },
  mr5: { marginRight: 5 },
});
