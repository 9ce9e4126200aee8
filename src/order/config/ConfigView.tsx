import { Component, createRef, type ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { getfileManagerUrl } from '@/base/files/fileService';
import { LinkContext, type ScreenLink } from '@/base/nav/link';
import { nav } from '@/base/nav/nav';
import type { Pending } from '@/base/outcome';
import type { FileRef } from '@/base/records';
import { storeFile } from '@/base/tools/uploads';
import { basestyle } from '@/ui/basestyle';
import { colours } from '@/ui/colours';
import { DialogModal } from '@/ui/overlay/DialogModal';
import { LoadingOverlay } from '@/ui/LoadingOverlay';
import { LoadingViews } from '@/ui/LoadingViews';
import { ImagePicker } from '@/ui/media/ImagePicker';
import { ImageViewer } from '@/ui/media/ImageViewer';
import { DatePickerModal } from '@/ui/pickers/DatePickerModal';
import { CheckListModal } from '@/ui/popups/CheckListModal';
import { RetryView } from '@/ui/RetryView';
import { Toast } from '@/ui/Toast';
import { BuyCountModal } from '../buy/BuyCountModal';
import { PatternGalleryPicker } from '../buy/PatternGalleryPicker';
import type { ConfigMode, ConfiguredProduct } from '../records';
import type { PriceReply } from './BudgetPrice';
import type { ConfigHost, DoorConfig } from './DoorConfig';
import { BudgetBar } from './panes/BudgetBar';
import type { ClassPickers } from './panes/ClassBlock';
import { ConfigPanes } from './panes/ConfigPanes';
import { StepBar } from './panes/StepBar';
import type { AttributeValue, ConfigParams } from './records';

/** A new door type or base needs a new view: give it a `key` of both. */
export interface ConfigViewProps {
  configMode: ConfigMode;
  doorType: string;
  baseText: string;
  /** What the screen was opened with. */
  params: ConfigParams;
  /** Prices what is configured here, whichever tab shows. A failure with an empty text is not shown. */
  getPrcie?(product: ConfiguredProduct): Pending<PriceReply>;
  /** Told of the steps when the classes have come, and of every change of the step. */
  changeStep?(stepIndex: number, stepCount: number): void;
  /** Nobody sees it yet: it loads nothing before `begin`. */
  isLater?: boolean;
  loadStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

/**
 * A door being configured: its attribute classes on the left, what they offer on the right, count and price below.
 * The screen around it works with its methods.
 */
export abstract class ConfigView<
  Config extends DoorConfig,
  Props extends ConfigViewProps = ConfigViewProps,
> extends Component<Props> {
  static override contextType = LinkContext;

  protected readonly host: ConfigHost = {
    tell: Toast.show,
    tip: (content) =>
      new Promise((callback) =>
        this.dialog.current?.tip({ title: '温馨提示', content, btn: { text: '确定', callback } }),
      ),
    ask: (content, yes, no) =>
      new Promise((answer) =>
        this.dialog.current?.confirm({
          title: '温馨提示',
          content,
          ok: { text: yes, style: styles.yes, callback: () => answer(true) },
          cancel: { text: no, callback: () => answer(false) },
        }),
      ),
    getPrcie: this.props.getPrcie && ((product) => this.props.getPrcie!(product)),
    changeStep: (index, count) => this.props.changeStep?.(index, count),
  };
  protected abstract readonly config: Config;
  /** Whose token the lists of all values want; see `ValueListParams`. */
  protected readonly fromModule?: string;

  private opening?: Promise<void>;
  private freeBackKey?: () => void;
  private readonly dialog = createRef<DialogModal>();
  private readonly countModal = createRef<BuyCountModal<{ amount: string }>>();
  private readonly checkList = createRef<CheckListModal<AttributeValue>>();
  private readonly datePicker = createRef<DatePickerModal>();
  private readonly gallery = createRef<PatternGalleryPicker>();
  private readonly viewer = createRef<ImageViewer>();

  // What the screen around works with

  /** Whether the product may be used. With `show` the user reads what is in the way. */
  checkConfirm = (show = true) => this.config.checkConfirm(show);

  getSelData = () => this.config.getSelData();

  /** The product for another configuration, and the columns that the user chose in it. */
  getDraft = () => this.config.getDraft();

  /** Waits until everything that was picked has settled. */
  settled = () => this.config.settled();

  /** The unit price, once everything that was picked and typed has settled. */
  getSettledPrice = () => this.config.getSettledPrice();

  /** Takes over the picks of another configuration. */
  setDefaultData = (product: ConfiguredProduct, chosen?: string[]) =>
    this.config.setDefaultData(product, chosen);

  nextStep = () => this.config.nextStep();

  /** Reports the step once more. */
  getCurrentStep = () => this.config.getCurrentStep();

  /** Loads the door, unless that has begun. */
  begin = () => (this.opening ??= this.config.getLeftData());

  /** Everything from the start. */
  getLeftData = () => this.config.getLeftData();

  override componentDidMount() {
    this.config.subscribe(() => this.forceUpdate());
    // The back key ends an upload before it leaves the screen.
    this.freeBackKey = (this.context as ScreenLink).onBack(this.config.busy.stop, Infinity);
    if (!this.props.isLater) void this.begin();
  }

  override componentWillUnmount() {
    this.freeBackKey?.();
    this.config.dispose();
  }

  // Pickers

  private readonly pickers: ClassPickers = {
    goPicDetail: (row) =>
      nav.push('huaseDetail', {
        picUrl: this.config.getUrl(row, '', false, true),
        selData: row.selData[0],
        title: row.class_name,
        showType: row.order_column_name,
        fromModule: this.fromModule,
        callback: (value) => void this.config.chooseItem(value, row),
      }),

    toItemMorePage: (row, searchText = '') =>
      nav.push('moreProperty', {
        data: row,
        searchText,
        url: this.config.getUrl(row, '', false, true),
        fromModule: this.fromModule,
        callback: (choice) => void this.config.chooseFromMore(choice, row),
      }),

    goGallery: (row, position, shown) =>
      this.gallery.current?.showModal(
        undefined,
        shown,
        position,
        row.selData[0]?.attri_name,
        (value) => void this.config.chooseItem(value, row),
      ),

    selDate: (row) =>
      this.datePicker.current?.open(row.inputValue, (date) => this.config.setDate(row, date), {
        titleIOS: row.class_name,
      }),

    showRemarkModal: () =>
      this.checkList.current?.show(
        this.config.find('remark')?.data ?? [],
        this.config.remarkSelData,
        this.config.setRemark,
      ),

    chooseImg: () =>
      ImagePicker.showImagePicker({}, ([picture]) => void this.uploadDrawing(picture!.uri), Toast.show),

    showDrawing: (file) => this.viewer.current?.open([getfileManagerUrl().imgview + file.fileId]),
  };

  private async uploadDrawing(uri: string) {
    const upload = storeFile(getfileManagerUrl().upload, uri, '', {
      returnObj: true,
      params: { bucket: 'public', app: 'Brenmark' },
    });
    const sent = await this.config.busy.bring(upload, '上传中');
    if (sent.ok) this.config.setDrawing(sent.data as FileRef);
    else Toast.show(sent.text);
  }

  protected showNumModal = () => this.countModal.current?.show({ amount: this.config.orderCount });

  /** What stands below the classes. */
  protected renderFoot(): ReactNode {
    return <BudgetBar config={this.config} showNumModal={this.showNumModal} />;
  }

  private renderContent() {
    const { config } = this;
    const { phase, errorText, stepIndex, stepCount } = config;
    if (phase === 'loading') return LoadingViews.loadingContent(this.props.loadStyle);
    if (phase === 'failed') {
      return <RetryView text={errorText || '暂无数据或查询出错'} onRetry={config.getLeftData} />;
    }
    return (
      <>
        {stepCount > 1 && <StepBar count={stepCount} current={stepIndex} onStepPress={config.onStepPress} />}
        <ConfigPanes key={stepIndex} config={config} pickers={this.pickers} />
        {this.renderFoot()}
      </>
    );
  }

  override render() {
    const { config } = this;
    const { loadingWait, loadingWaitText } = config.busy;
    return (
      <View style={[basestyle.container, this.props.style]}>
        {this.renderContent()}
        <BuyCountModal ref={this.countModal} onOk={({ amount }) => config.changeNumPrice(amount)} />
        <CheckListModal ref={this.checkList} label="attri_name" canInputLabel="attri_extend" />
        <DatePickerModal ref={this.datePicker} />
        <PatternGalleryPicker ref={this.gallery} />
        <ImageViewer ref={this.viewer} />
        <LoadingOverlay loading={loadingWait} text={loadingWaitText} />
        <DialogModal ref={this.dialog} isOverlayClickClose={false} />
      </View>
    );
  }
}

const styles = StyleSheet.create({ yes: { color: colours.blue } });
