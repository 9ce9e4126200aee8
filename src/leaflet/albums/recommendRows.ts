/*
 * Builds the two form rows for a recommended album, its class and its scope. Both take their
 * options from the same loaded `classes`, and each passes through orRetry() with the same `retry`,
 * so one load serves the two of them.
 */
import type { Content } from '@/kit/Content';
import { orRetry, untilLoaded } from '@/ui/form/orRetry';
import type { Row } from '@/ui/form/rows';
import type { AlbumClasses, RecommendArea, RecommendClass } from './records';

export interface RecommendFields {
  /**
   * The form holds the whole chosen entry, not just its name or id.
   */
  class_info?: RecommendClass;
  dept_info?: RecommendArea;
}

interface RecommendRows {
  classes: Content<AlbumClasses | null>;
  /** Loads them again. */
  retry(): unknown;
  /**
   * Hides or shows both rows together; left out, they are shown.
   */
  shown?: boolean;
  /** What class and scope are called, and what is told where one is missing. */
  titles: readonly [albumClass: string, area: string];
  /**
   * In the order of `titles`. Without it the rows get no message of their own, though both stay
   * required.
   */
  missing?: readonly [noClass: string, noArea: string];
}

/** Under which class an album is recommended, and to whom. */
export const recommendRows = ({
  classes,
  retry,
  shown = true,
  titles: [albumClass, area],
  missing,
}: RecommendRows): Row<RecommendFields>[] => {
  // One lock for both rows, since neither has options before the shared content is there.
  const locked = untilLoaded(classes);
  return [
    orRetry<RecommendFields>(
      classes,
      {
        kind: 'choice',
        title: albumClass,
        field: 'class_info',
        options: classes.data?.class_info,
        label: 'recommend_class_name',
        hint: '请选择图册分类',
        missing: missing?.[0],
        required: true,
        locked,
        shown,
      },
      retry,
    ),
    orRetry<RecommendFields>(
      classes,
      {
        kind: 'choice',
        title: area,
        field: 'dept_info',
        options: classes.data?.dept_info,
        label: 'recommend_area_name',
        hint: `请选择${area}`,
        missing: missing?.[1],
        required: true,
        locked,
        shown,
      },
      retry,
    ),
  ];
};
