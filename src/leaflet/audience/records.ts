import type { Code } from '../kit/records';

/** A colleague, as the list of the staff has him. His number tells him apart: names are not unique. */
export interface LeafletStaffRecord {
  jobNum?: string;
  userName?: string;
  /** His post. */
  dutyGradeName?: string;
  phone?: string;
  deptId?: Code;
  /** His department at the top of the tree. */
  firstDeptId?: Code;
  firstDeptName?: string;
}

export interface LeafletDeptNode {
  deptId?: Code;
  deptName: string;
  children?: LeafletDeptNode[] | null;
}

/** An element of what is sent to assign a leaflet: one for each person. */
export interface LeafletAssignEntry extends LeafletStaffRecord {
  userNo?: string;
  userPhone?: string;
  leafletId: Code;
  /** 1 for good, 2 from `shareStartDate` to `shareEndDate`. */
  sharePeriodType: Code;
  shareStartDate?: string;
  shareEndDate?: string;
}

/** People with their departments, to be chosen together. */
export interface LeafletAudience {
  /** The ids of the departments, joined by commas. */
  deptId?: string | null;
  person?: (LeafletStaffRecord | LeafletAssignEntry)[] | null;
}

export interface LeafletGroupRecord extends LeafletAudience {
  id: Code;
  groupName: string;
}

/** An assignment that the phone remembers. */
export interface AppointHistoryEntry extends LeafletAudience {
  /** When it was sent. */
  time: string;
  person: LeafletAssignEntry[];
}
