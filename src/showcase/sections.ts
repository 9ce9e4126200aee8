import type { ComponentType } from 'react';

type Section = () => Promise<{ default: ComponentType }>;

/**
 * Components of the modules. Only the development server shows them: in the built app, what they share with the
 * module's own file would load with the start.
 */
const moduleSections: Record<string, Section> = __DEV__
  ? {
      FormFields: () => import('./sections/FormFieldsSection'),
      FormParts: () => import('./sections/FormPartsSection'),
      OrderConfig: () => import('./sections/OrderConfigSection'),
      WorkflowCells: () => import('./sections/WorkflowCellsSection'),
      WorkflowDetail: () => import('./sections/WorkflowDetailSection'),
    }
  : {};

/** One line a section. Each shows one component, or a few of a kind, in their main states. */
export const sections: Record<string, Section> = {
  Attachments: () => import('./sections/AttachmentsSection'),
  AddressPickers: () => import('./sections/AddressPickersSection'),
  Chips: () => import('./sections/ChipsSection'),
  DatePickers: () => import('./sections/DatePickersSection'),
  Floors: () => import('./sections/FloorsSection'),
  Trees: () => import('./sections/TreesSection'),
  Toast: () => import('./sections/ToastSection'),
  Glyphs: () => import('./sections/GlyphsSection'),
  Pictures: () => import('./sections/PicturesSection'),
  Styles: () => import('./sections/StylesSection'),
  Marks: () => import('./sections/MarksSection'),
  Stepper: () => import('./sections/StepperSection'),
  Lists: () => import('./sections/ListsSection'),
  LongList: () => import('./sections/LongListSection'),
  Rows: () => import('./sections/RowsSection'),
  Tabs: () => import('./sections/TabsSection'),
  Waybills: () => import('./sections/WaybillsSection'),
  BigTable: () => import('./sections/BigTableSection'),
  ChartView: () => import('./sections/ChartSection'),
  ScrollTable: () => import('./sections/ScrollTableSection'),
  WebView: () => import('./sections/WebSection'),
  Bars: () => import('./sections/BarsSection'),
  Loading: () => import('./sections/LoadingSection'),
  Menus: () => import('./sections/MenusSection'),
  Buttons: () => import('./sections/ButtonsSection'),
  Dialogs: () => import('./sections/DialogsSection'),
  Viewers: () => import('./sections/ViewersSection'),
  Videos: () => import('./sections/VideosSection'),
  Files: () => import('./sections/FilesSection'),
  Product: () => import('./sections/ProductSection'),
  Phone: () => import('./sections/PhoneSection'),
  ...moduleSections,
};
