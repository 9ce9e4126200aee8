export { CustomProductDetail } from './CustomProductDetail';
export { CustomProductEditor } from './CustomProductEditor';
export { ProductLibrary } from './ProductLibrary';
export { ProductThumbnailList } from './ProductThumbnailList';
export { ProductTabIndex } from './ProductTabIndex';
export { RecommedProDetail } from './RecommedProDetail';
export { SuggestionDetail } from './SuggestionDetail';
export { SuggestionList } from './SuggestionList';
