import type { AttrColumn } from '@/ui/ProductAttrViews';

/** What a line of stock shows at first. */
export const header: AttrColumn[] = [
  { title: '表面要求', label: 'surfaceRequirements', style: { width: '60%' } },
  { title: '门扇', label: 'doorLeaf', style: { width: '40%' } },
  { title: '规格', label: 'spec', style: { width: '60%' } },
  { title: '开向', label: 'openTo', style: { width: '40%' } },
];

/** All that is known of it. */
export const headerAll: AttrColumn[] = [
  { title: '门框', label: 'doorFrame' },
  { title: '开向', label: 'openTo' },
  { title: '规格', label: 'spec' },
  { title: '底框材料', label: 'bottomFrameMaterial' },
  { title: '前板厚', label: 'frontDoorPanelThickness' },
  { title: '后板厚', label: 'rearDoorPanelThickness' },
  { title: '框厚', label: 'doorFrameThick' },
  { title: '表面方式', label: 'surfaceDeal' },
  { title: '门框材料', label: 'doorFrameMaterial' },
  { title: '门扇开孔', label: 'doorLeafOpen' },
  { title: '门扇', label: 'doorLeaf' },
  { title: '铰链', label: 'hinge' },
  { title: '窗花', label: 'kuanghou' },
  { title: '表面要求', label: 'surfaceRequirements' },
  { title: '猫眼', label: 'catEye' },
  { title: '标牌', label: 'breastplate' },
  { title: '主锁', label: 'core' },
  { title: '副锁', label: 'secondaryLock' },
  { title: '锁把', label: 'lockHandleInfo' },
  { title: '标件', label: 'standardParts' },
  { title: '包装品牌', label: 'packageBrand' },
  { title: '包装方式', label: 'packageWay' },
  { title: '其他特\n殊要求', label: 'otherRemark' },
  { title: '订单类别', label: 'orderType' },
];
