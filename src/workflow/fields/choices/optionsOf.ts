import { listOf } from '@/kit/listOf';
import type { Option } from '@/kit/options';
import type { FormItem } from '../FormItem';

/** The options of an item. Its template may hold a default text in their place. */
export const optionsOf = ({ data }: Partial<FormItem>): Option[] => listOf(data);
