export const routes = {
  products: 'ProductEncyclopedia',
  screenProducts: 'ProductFilter',
  productsList: 'ProductsList',
  productsDetail: 'ProductsDetail',
} as const;
