export const routes = {
  publicityList: 'PublicityListIndex',
  publicityDetails: 'PublicityDetail',
  creactProfiles: 'PublicityEditor',
} as const;
