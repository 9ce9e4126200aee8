export { FireQualifyMatch } from './fire/FireQualifyMatch';
export { SdjShareIndex } from './freight/SdjShareIndex';
export { GuidePriceList } from './guide/GuidePriceList';
export { LockBodyPhotoPage } from './guide/LockBodyPhotoPage';
export { PriceRulePage } from './guide/PriceRulePage';
export { InstallPriceList } from './installation/InstallPriceList';
