/** What the forms of several folders choose from. */

export const yesNo = ['是', '否'];

/** How goods travel, where the service has no list of its own. */
export const transportModes = ['需方自提', '汽运（运费由需方承担）', '汽运（合同单价含运费）'];

export const accessories = ['锁体', '锁芯', '铰链', '把手', '闭合器', '顺序器', '猫眼'];
