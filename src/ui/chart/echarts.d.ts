/** The library in one file, as it is published; its parts in many files don't load in this bundler. */
declare module 'echarts/dist/echarts.min' {
  export * from 'echarts';
}
