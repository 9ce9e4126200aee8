import { Circle, Path } from 'react-native-svg';
import { tile } from './tile';

/** The modules of the investment hall. */
export const invest = {
  invest_companyinfo: tile({
    name: '公司简介',
    motto: '了解柘岭，携手共赢',
    tones: ['#2F7BEF', '#6FB3FF'],
    width: 300,
    children: <Path d="M6 56V16l22-10v50M28 22l22 8v26M2 56h54M14 22v4M14 34v4M14 46v4M39 38v3M39 47v3" />,
  }),
  invest_product: tile({
    name: '招商产品',
    motto: '全系列安全门',
    tones: ['#1FA99C', '#5FD6C4'],
    children: <Path d="M12 56V6h36v50M6 56h48M19 13h22v14H19zM19 34h22v15H19zM44 30v4" />,
  }),
  invest_policyinfo: tile({
    name: '代理政策',
    motto: '门槛低，扶持多',
    tones: ['#7A74F2', '#AFA9FF'],
    children: <Path d="M12 6h26l10 10v40H12zM38 6v10h10M20 26h20M20 35h20M20 44h12" />,
  }),
  invest_enterfor: tile({
    name: '招商报名',
    motto: '在线提交，快速响应',
    tones: ['#F48A2A', '#FFBE73'],
    children: <Path d="M30 52H10V8h36v14M18 20h18M18 30h10M34 48l2-9 15-15 7 7-15 15z" />,
  }),
  invest_brandfundapply: tile({
    name: '品推基金申请',
    motto: '支持门店推广',
    tones: ['#F0607A', '#FF9DAE'],
    children: (
      <>
        <Circle cx={30} cy={31} r={24} />
        <Path d="M20 19l10 12 10-12M30 31v15M21 33h18M21 40h18" />
      </>
    ),
  }),
};
