/** What the screens of a process have to know of it, stated once. */
export interface WorkflowProcess {
  /** Template and title serve where the caller names none. */
  templateId: string;
  title: string;
  /** Routes. Those that are not built yet say so when they are opened. */
  form: string;
  approval: string;
  detail: string;
}

export const declareProcess: WorkflowProcess = {
  templateId: '33',
  title: '报关申请',
  form: 'DeclareAdd',
  approval: 'DeclareApproval',
  detail: 'DeclareDetail',
};

/** Goods that were damaged while they were shipped. */
export const discountScrapProcess: WorkflowProcess = {
  templateId: '34',
  title: '折价报废申请',
  form: 'FahuoDiscountedScrapAdd',
  approval: 'FahuoDiscountedScrapApprvol',
  detail: 'FahuoDiscountedScrapDetail',
};
