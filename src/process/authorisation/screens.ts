export {
  AuthorisationAdd,
  AuthorisationApproval,
  AuthorisationDetail,
  AuthorisationIndex,
} from './authorisation';
