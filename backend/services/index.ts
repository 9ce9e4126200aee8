import type { Service } from '../service.ts';
import { platform } from './platform.ts';

/** One line a service. */
export const services: Service[] = [platform];
