import type { PictureName } from './pictures';

/** The pictures that screens know by what they are for. Draw one with `Picture`. */
export const TesmarImages = {
  default_png: 'default_png',
  load_bg: 'load_bg',
  launchImg: 'launchImg',
  nodata: 'nodata',
  no_png: 'no_png',
  witebg: 'witebg',
  customer_xq: 'customer_xq',
  customer_ye: 'customer_ye',
  jiyaList_small_img: 'jiyaList_small_img',
  ywproject_bg: 'ywproject_bg',
  ywprojectshare: 'ywprojectshare',
  invoicing_head: 'invoicing_head',
  fileTypeImage: 'png',
  excel: 'icon_excel',
  pdf: 'icon_pdf',
  word: 'icon_word',
  door_nodata_width: 'door_nodata_width',
  door_nodata_height: 'door_nodata_height',
} as const satisfies Record<string, PictureName>;
