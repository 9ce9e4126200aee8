export const routes = {
  ZdjCariage: 'SdjShareIndex',
  guidePriceList: 'GuidePriceList',
  LockBodyPhotoPage: 'LockBodyPhotoPage',
  PriceRulePage: 'PriceRulePage',
  installPriceList: 'InstallPriceList',
  fireQualifyMatch: 'FireQualifyMatch',
} as const;
