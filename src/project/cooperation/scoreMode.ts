import { pending, success } from '@/base/outcome';
import { findLocalModuleMaindata } from '@/base/tools/homeModules';

/**
 * Whether the platform's scores are points taken off. Its module on the home says so: a bid may also be opened from a
 * message, which knows nothing of it.
 */
export const readDeducts = () =>
  pending(async () => {
    const { urls } = await findLocalModuleMaindata({ label: 'project_bid' });
    return success(urls?.scoreMode === 'deduct');
  });
