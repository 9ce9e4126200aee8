import { StateTag } from '@/ui/marks/StateTag';
import { exemption } from './fees';

export const ExemptionTag = () => <StateTag text={exemption} color="#FFE2D4" textColor="#FF834A" />;
