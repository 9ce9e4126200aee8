/**
 * Everything that stands on the large gesture libraries. Draw it through `gestureComponent` alone: what two lazily
 * loaded files share, the browser's build would load with the start of the app.
 */
export { default as DraggableCells } from './media/DraggableCells';
export { default as ZoomGallery } from './media/ZoomGallery';
export { SwipeRow } from './list/SwipeRow';
export { SortableTiles } from './screen/SortableTiles';
