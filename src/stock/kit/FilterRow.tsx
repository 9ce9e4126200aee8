export { FilterRow } from '@/ui/FilterRow';
