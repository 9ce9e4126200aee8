import { settings } from '@/base/settings';

/** A production base, which holds the qualification. */
export interface FireQualifyEntity {
  productBaseId: string;
  productBaseText: string;
}

/** What a fire door is like. Each attribute offers only what fits those above it. */
export interface FireDoor {
  entity?: FireQualifyEntity;
  productClass: string;
  menshanhu: string;
  menshancz: string;
  fhjibie: string;
  menshanType: string;
  menkuangType: string;
}

export type Attribute = Exclude<keyof FireDoor, 'entity'>;

export const chain: { key: Attribute; title: string }[] = [
  { key: 'productClass', title: '门产品类型' },
  { key: 'menshanhu', title: '门扇厚度' },
  { key: 'menshancz', title: '材质' },
  { key: 'fhjibie', title: '等级' },
  { key: 'menshanType', title: '门扇类型' },
  { key: 'menkuangType', title: '边框' },
];

/** Nothing chosen from this place of the chain on. */
export const emptyFrom = (place: number) =>
  Object.fromEntries(chain.slice(place).map(({ key }) => [key, ''])) as Record<Attribute, string>;

export interface FireQualifyReport {
  qualifyTypeNo: string;
  url?: string;
}

/** The maker's internal host can't be reached by phones, so its reports lie on a public one as well. */
export const publicAddress = (url: string) =>
  url.replace(settings.internalReportUrl, () => settings.publicReportUrl);
