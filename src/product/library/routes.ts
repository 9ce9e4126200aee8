export const routes = {
  productIndex: 'ProductTabIndex',
  productLibrary: 'ProductLibrary',
  proThumbnail: 'ProductThumbnailList',
  addProductInfo: 'CustomProductEditor',
  customProductDetail: 'CustomProductDetail',
  RecommedProDetail: 'RecommedProDetail',
  proLibrarySuggestion: 'SuggestionList',
  SuggestionDetail: 'SuggestionDetail',
} as const;
