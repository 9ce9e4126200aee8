import type { Feature } from '@/base/nav/registry';
import { routes } from './routes';

/** Stock by barcode: scanning, sales, transfers, acceptance, and the menu with its queries and trains. */
export const feature: Feature = { routes };
