import { backends, type Backend } from '@/base/backends';
import { isDataValid } from '@/base/isDataValid';
import type { Urls } from '@/base/records';

/** Its calls take the main token: in the query, and where they change something in the path. */
export const filingService: Backend = {
  ...backends.platform,
  token: { query: 'token' },
  wrapsBody: true,
};

type Flag = boolean | number | string | null;

export interface ReportOption {
  id: number | string;
  name: string;
}

export interface BuildClassOption {
  title: string;
  /** The types of buildings of this class. */
  child?: BuildClassOption[] | null;
}

/** A question about a product, with the answer. */
export interface ReportProductChoice {
  title: string;
  choice_one?: string;
  choice_two?: string;
  /** Whether a reason goes with that answer: "0" none, "2" it is required, anything else it is optional. */
  choice_one_reason?: string | number | null;
  choice_two_reason?: string | number | null;
  required?: Flag;
  /** The text of the chosen answer. */
  value?: string | null;
  reason?: string | null;
}

export interface ProjectReportUserInfo {
  /** Set for who files projects; everybody else audits them. */
  is_show?: Flag;
}

/** What may be chosen in a filing. The service may leave any of it out. */
export interface ProjectReportInit {
  state_list?: ReportOption[];
  invoicing_demand?: ReportOption[];
  progress?: ReportOption[];
  build_type?: BuildClassOption[];
  customer_type?: BuildClassOption[];
  supporting_product?: ReportProductChoice[];
  research_product?: ReportProductChoice[];
  project_product?: BuildClassOption[];
  developType?: ReportOption[];
  reporter_level?: ReportMenu;
  business_type?: ReportMenu;
  urls?: Urls;
  user_info?: ProjectReportUserInfo;
}

/** The service sends an empty record where there is nothing to choose from. */
export type ReportMenu = ReportOption[] | Record<string, never>;

/** The filing of a project. */
export interface ProjectReportRecord {
  report_id: number | string;
  report_state?: string;
  report_state_value?: number | string;
  project_name?: string;
  renewal?: Flag;
  allow_edit?: Flag;
  allow_again_add?: Flag;
  allow_check?: Flag;
  report_personnel?: string;
  creat_time?: string;
  report_nums?: number | string;
  end_date?: string;
  project_code?: string;
  project_number?: string;
  checked_by?: string;
  invoicing_checked_by?: string;
  checked_remark?: string;
  project_progress?: number | string;
  invoicing_demand?: number | string;
  invoicing_remark?: string;
  build_class?: string;
  /** The class and the type with a "-" between them. */
  build_type?: string;
  customer_type?: string;
  building_range?: string;
  main_contractors?: string;
  jiafang?: string;
  province?: string;
  city?: string;
  country?: string;
  project_address?: string;
  /** As it was saved, or taken apart. */
  project_content?: string | string[];
  supporting_product?: ReportProductChoice[];
  research_product?: ReportProductChoice[];
  manager?: string;
  reporter_level?: ReportOption;
  business_type?: ReportOption;
  developType?: ReportOption;
}

/** What the screens behind the list are opened with. */
export interface ReportParams {
  urls?: Urls;
  reportLevelMenu: ReportMenu;
  businessTypeMenu: ReportMenu;
  progressData: ReportOption[];
  projectProductData: BuildClassOption[];
  supportingProduct: ReportProductChoice[];
  researchProduct: ReportProductChoice[];
  buildTypeData: BuildClassOption[];
  customerTypeData: BuildClassOption[];
  invoicingDemandData: ReportOption[];
  developType: ReportOption[];
  userInfo: ProjectReportUserInfo;
  /** A filing was changed. */
  callback(): void;
}

/** Demand 1 is the one that nobody has to explain. */
export const needsReason = (demand: unknown) => String(demand) !== '1';

export const optionWith = <Id>(options: ReportOption[] | undefined, id: Id) =>
  options?.find((option) => String(option.id) === String(id));

const partsOfContent = '；';
export const joinContent = (titles: string[]) => titles.join(partsOfContent);
export const contentOf = ({ project_content: content }: Partial<ProjectReportRecord>) =>
  typeof content === 'string' ? content.split(partsOfContent).filter(Boolean) : (content ?? []);

/** Whether a reason can go with an answer, by the flag of the answer. */
export const takesReason = (flag: ReportProductChoice['choice_one_reason']) =>
  isDataValid(flag) && String(flag) !== '0';
