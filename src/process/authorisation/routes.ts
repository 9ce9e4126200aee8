export const routes = {
  AuthorisationIndex: 'AuthorisationIndex',
  AuthorisationAdd: 'AuthorisationAdd',
  AuthorisationApproval: 'AuthorisationApproval',
  AuthorisationDetail: 'AuthorisationDetail',
} as const;
