export { AlbumMaker } from './AlbumMaker';
export { AlbumRecommendList } from './AlbumRecommendList';
export { AlbumRecyle } from './AlbumRecyle';
export { AlbumShareDetail } from './AlbumShareDetail';
export { AlbumShareList } from './AlbumShareList';
