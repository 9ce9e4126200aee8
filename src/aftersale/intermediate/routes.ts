export const routes = {
  AfterSaleDoorMiddleMy: 'AfterSaleDoorMiddleMy',
  AfterSaleDoorMiddleAdd: 'AfterSaleDoorMiddleAdd',
  AfterSaleDoorMiddleAudit: 'AfterSaleDoorMiddleAudit',
  AfterSaleDoorMiddleDetail: 'DoorMiddleCaseDetailPage',
} as const;
