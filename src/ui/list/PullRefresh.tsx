import { RefreshControl, type RefreshControlProps } from 'react-native';
import { AppColor } from '@/base/theme';

export type PullRefreshProps = Pick<RefreshControlProps, 'refreshing' | 'onRefresh' | 'style' | 'children'>;

/** The `refreshControl` of a scroll view or list: pulled down, it asks for fresh content. */
export const PullRefresh = (props: PullRefreshProps) => (
  <RefreshControl {...props} colors={[AppColor]} tintColor={AppColor} />
);
