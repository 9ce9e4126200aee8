export { InvestIndex } from './InvestIndex';
export { InvestProduct } from './InvestProduct';
export { InvestWebViewIntro } from './InvestWebViewIntro';
