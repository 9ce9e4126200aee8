export interface StaffPerson {
  /** The job number, by which he is known. It comes as a number or as a text. */
  gonghao: number | string;
  name: string;
}

export interface StaffRole {
  rolename: string;
  subarr?: StaffPerson[] | null;
}

/** Somebody as he stands below one of his roles. */
export interface Listing {
  role: number;
  person: StaffPerson;
}
