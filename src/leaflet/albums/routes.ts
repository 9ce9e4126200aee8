/**
 * Maps route names to the names of screens; two routes lead to `AlbumMaker`.
 */
export const routes = {
  albumProCombined: 'AlbumMaker',
  tempStorageAlbum: 'AlbumMaker',
  albumShareList: 'AlbumShareList',
  albumShareDetail: 'AlbumShareDetail',
  albumRecyle: 'AlbumRecyle',
  albumRecommendList: 'AlbumRecommendList',
} as const;
