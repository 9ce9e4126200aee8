export const routes = {
  SampleManageIndex: 'SampleManageIndex',
  sampleProjectList: 'SampleProjectList',
  sampleDetail: 'SampleDetail',
} as const;
