import { StyleSheet } from 'react-native';
import { navheight, navTop, screenWidth, Size } from '@/base/constStr';
import { colours } from './colours';
import { text } from './text';
import { bottomInset } from './WindowInsets';

const fixed = StyleSheet.create({
  // Pages
  container: { flex: 1, backgroundColor: colours.tint },
  containerPadding: { flex: 1, backgroundColor: colours.tint, padding: 10 },
  scrollview: { flex: 1 },
  contentcontainer: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  errToastText: { ...text.body, paddingHorizontal: 24, color: colours.label, textAlign: 'center' },

  /** A card on a page. What stands above and below it is its owner's part. */
  card: { marginHorizontal: 10, borderRadius: 8, backgroundColor: colours.white },
  /** The search bar above the list of a page. */
  pageSearch: {
    marginHorizontal: 10,
    marginTop: 10,
    marginBottom: 10,
    borderRadius: 5,
    backgroundColor: colours.white,
  },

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
    backgroundColor: colours.white,
  },
  searchInput: { ...text.input, flex: 1, minWidth: 0, height: 32, padding: 0 },
  search_inputView: {
    ...text.input,
    flex: 1,
    minWidth: 0,
    height: 36,
    paddingHorizontal: 12,
    paddingVertical: 0,
    borderRadius: 18,
    backgroundColor: colours.white,
  },
  searchBtn: { width: 44, height: 40, alignItems: 'center', justifyContent: 'center' },
  dateSearchView: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-around',
    height: 44,
    paddingHorizontal: 10,
    backgroundColor: colours.white,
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
    borderColor: colours.rule,
  },
  inputViewNoLine: { flex: 1, flexDirection: 'row', alignItems: 'center', minHeight: 48 },
  textInput: { ...text.input, flex: 1, minWidth: 0, height: 48, padding: 0 },
  noBorderInput: { flex: 1, flexDirection: 'row', alignItems: 'center', height: 40 },
  noBorderInputText: { ...text.input, flex: 1, minWidth: 0, height: 40, padding: 0 },

  // Parts of list rows
  dynamicText: {
    ...text.tag,
    paddingHorizontal: 5,
    paddingVertical: 1,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: colours.orange,
  },
  operaView: {
    height: 28,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 10,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: colours.blue,
  },
  statusView: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 20,
    paddingHorizontal: 6,
    borderRadius: 3,
    backgroundColor: colours.blue,
  },
  statusText: text.tag,
  statusTitle: { ...text.heading, flex: 1, marginLeft: 8 },
  menutab: { borderRightWidth: 1, borderColor: colours.rule },
  /** The end of what scrolls under a floating button. */
  underFloating: { paddingBottom: 110 },
  listFooter: { width: screenWidth, alignItems: 'center', paddingBottom: 14 },

  // Single values
  font12: { fontSize: Size(12) },
  font14: { fontSize: Size(14) },
  font16: { fontSize: Size(16) },
  color00: { color: '#000' },
  color5d: { color: '#5d5d5d' },
  col888: { color: '#888' },
  colorfff: { color: colours.white },
  mt10: { marginTop: 10 },
  ml5: { marginLeft: 5 },
  mr5: { marginRight: 5 },
});

/** The foot of the screen. To be read while drawing: the phone may tell later than this file loads. */
const foot = {
  get bottomPadding() {
    return { paddingBottom: 8 + bottomInset() };
  },
  get bottomPadding0() {
    return { paddingBottom: bottomInset() };
  },
  get bottomMargin() {
    return { marginBottom: 12 + bottomInset() };
  },
  get bottomMargin0() {
    return { marginBottom: bottomInset() };
  },
};

/** The common look of pages, rows, inputs and bars. Colours of the theme are the callers' part. */
export const basestyle = Object.assign(foot, fixed);
