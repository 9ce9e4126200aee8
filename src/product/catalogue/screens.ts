export { ProductEncyclopedia } from './ProductEncyclopedia';
export { ProductFilter } from './ProductFilter';
export { ProductsDetail } from './ProductsDetail';
export { ProductsList } from './ProductsList';
