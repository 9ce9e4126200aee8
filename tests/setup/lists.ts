export const listHeight = 700;

/** A page has no layout here, and lists draw only what is in sight: so each has a height, and so has every row. */
jest.mock('@shopify/flash-list/dist/recyclerview/utils/measureLayout', () => {
  const box = (height: number) => () => ({ x: 0, y: 0, width: 375, height });
  return {
    ...jest.requireActual('@shopify/flash-list/dist/recyclerview/utils/measureLayout'),
    measureParentSize: box(700),
    measureFirstChildLayout: box(700),
    measureItemLayout: box(100),
  };
});
