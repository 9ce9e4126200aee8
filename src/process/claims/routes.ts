export const routes = {
  TransFileIndexNew: 'TransFileIndexNew',
  TransFileAddNew: 'TransFileAddNew',
  TransFileChange: 'TransFileChange',
} as const;
