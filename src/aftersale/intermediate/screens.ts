export { AfterSaleDoorMiddleMy } from './AfterSaleDoorMiddleMy';
export { AfterSaleDoorMiddleAdd } from './AfterSaleDoorMiddleAdd';
export { AfterSaleDoorMiddleAudit } from './AfterSaleDoorMiddleAudit';
export { DoorMiddleCaseDetailPage } from './DoorMiddleCaseDetailPage';
