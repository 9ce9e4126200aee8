/** Where trucks leave from. */
export interface Base {
  id: number | string;
  text: string;
}

/** The price of a truck from a base to a destination. */
export interface FreightPriceRow {
  from_pos: string;
  dest_pos: string;
  trunklength: string;
  trunkheight: string;
  goodsweight: string;
  kilometre: string;
  forceprice: string;
}

/** Where the user last looked up prices from and to. */
export interface FreightSelection {
  endSheng: string;
  endShi: string;
  endXian: string;
  startPos: Base | '';
}

declare module '@/base/storage/keys' {
  interface StorageRecords {
    /** By user. */
    zdj_carriage: FreightSelection;
  }
}
