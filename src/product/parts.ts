/** What other modules build of products. It stands apart from `index.ts`, which the app loads when it starts. */
export { ProductPicture } from './library/ProductPicture';
export { pickForAlbum, type AlbumChange, type ProductCallback, type ProductRow } from './library/products';
