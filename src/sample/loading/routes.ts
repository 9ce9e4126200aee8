export const routes = {
  LoadSampleIndex: 'LoadSampleIndex',
  LoadSampleAdd: 'LoadSampleAdd',
  LoadSampleApproval: 'LoadSampleApproval',
  LoadSampleDetail: 'LoadSampleDetail',
  LoadSampleDetailNew: 'LoadSampleDetailNew',
} as const;
