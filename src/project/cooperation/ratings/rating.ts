export interface SubcontractorRating {
  fbsName?: string;
  /** Selects his projects. */
  phone?: string | number;
  fbsHeadImg?: string;
  lastLevel?: string;
  lastMark?: string | number;
  thisLevel?: string;
  thisMark?: string | number;
}

/** An inspection of one of his projects. */
export interface InspectedProjectRow {
  checkid: string | number;
  projectName?: string;
  score?: string | number;
  fjPerson?: string;
  fjDate?: string;
}
