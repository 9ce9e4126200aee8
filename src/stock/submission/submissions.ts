import { Api } from '@/kit/Api';

/** An answer that is on its way must reach the phone although its screen was left. */
export const submissions = new Api();
