export const routes = {
  projectList: 'ProjectList',
  functionMenu: 'FunctionMenu',
  shigong_manager: 'ConstructionMenu',
} as const;
