import type { ComponentType } from 'react';
import AddressPickersSection from './sections/AddressPickersSection';
import AfterSaleSection from './sections/AfterSaleSection';
import AttachmentsSection from './sections/AttachmentsSection';
import AttributesSection from './sections/AttributesSection';
import BarsSection from './sections/BarsSection';
import BigTableSection from './sections/BigTableSection';
import ButtonsSection from './sections/ButtonsSection';
import ChartSection from './sections/ChartSection';
import ChipsSection from './sections/ChipsSection';
import ContractsSection from './sections/ContractsSection';
import CustomersSection from './sections/CustomersSection';
import DatePickersSection from './sections/DatePickersSection';
import DialogsSection from './sections/DialogsSection';
import FilesSection from './sections/FilesSection';
import FloorsSection from './sections/FloorsSection';
import FootBarsSection from './sections/FootBarsSection';
import FormFieldsSection from './sections/FormFieldsSection';
import FormPartsSection from './sections/FormPartsSection';
import GlyphsSection from './sections/GlyphsSection';
import InspectionSection from './sections/InspectionSection';
import ListsSection from './sections/ListsSection';
import LoadingSection from './sections/LoadingSection';
import LongListSection from './sections/LongListSection';
import MarksSection from './sections/MarksSection';
import MenusSection from './sections/MenusSection';
import OrderConfigSection from './sections/OrderConfigSection';
import PhoneSection from './sections/PhoneSection';
import PicturesSection from './sections/PicturesSection';
import PostsSection from './sections/PostsSection';
import ProcessesSection from './sections/ProcessesSection';
import ProductSection from './sections/ProductSection';
import RowsSection from './sections/RowsSection';
import ScanningSection from './sections/ScanningSection';
import ScrollTableSection from './sections/ScrollTableSection';
import StepperSection from './sections/StepperSection';
import StockSection from './sections/StockSection';
import StylesSection from './sections/StylesSection';
import TabsSection from './sections/TabsSection';
import TimelineSection from './sections/TimelineSection';
import ToastSection from './sections/ToastSection';
import TreesSection from './sections/TreesSection';
import VehiclesSection from './sections/VehiclesSection';
import VideosSection from './sections/VideosSection';
import ViewersSection from './sections/ViewersSection';
import WaybillsSection from './sections/WaybillsSection';
import WebSection from './sections/WebSection';
import WorkflowCellsSection from './sections/WorkflowCellsSection';
import WorkflowDetailSection from './sections/WorkflowDetailSection';

/** One line a section. Each shows one component, or a few of a kind, in their main states. */
export const sections: Record<string, ComponentType> = {
  FormFields: FormFieldsSection,
  FormParts: FormPartsSection,
  OrderConfig: OrderConfigSection,
  WorkflowCells: WorkflowCellsSection,
  WorkflowDetail: WorkflowDetailSection,
  Posts: PostsSection,
  Processes: ProcessesSection,
  AfterSale: AfterSaleSection,
  Inspection: InspectionSection,
  Customers: CustomersSection,
  Attachments: AttachmentsSection,
  AddressPickers: AddressPickersSection,
  Chips: ChipsSection,
  DatePickers: DatePickersSection,
  Floors: FloorsSection,
  Trees: TreesSection,
  Toast: ToastSection,
  Glyphs: GlyphsSection,
  Pictures: PicturesSection,
  Styles: StylesSection,
  Marks: MarksSection,
  Stepper: StepperSection,
  Lists: ListsSection,
  LongList: LongListSection,
  Rows: RowsSection,
  Tabs: TabsSection,
  Timeline: TimelineSection,
  Waybills: WaybillsSection,
  Scanning: ScanningSection,
  Vehicles: VehiclesSection,
  Contracts: ContractsSection,
  BigTable: BigTableSection,
  ChartView: ChartSection,
  ScrollTable: ScrollTableSection,
  WebView: WebSection,
  Bars: BarsSection,
  Loading: LoadingSection,
  Menus: MenusSection,
  Buttons: ButtonsSection,
  FootBars: FootBarsSection,
  Dialogs: DialogsSection,
  Viewers: ViewersSection,
  Videos: VideosSection,
  Files: FilesSection,
  Attributes: AttributesSection,
  Product: ProductSection,
  Stock: StockSection,
  Phone: PhoneSection,
};
