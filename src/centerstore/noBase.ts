/** Told in place of a list: only what a base ships or stores can be asked for. */
export const noBase = '需选择基地！没有基地请联系业务经理配置相应数据权限！';
