/** A part of a screen whose price is not settled yet. */
interface PriceBlock {
  /** Takes the focus from its inputs. */
  setBlur(): void;
}

const busy = new Set<PriceBlock>();

/** A block reports when it becomes busy and when it no longer is, at the latest when it is gone. */
export const setPriceBusy = (block: PriceBlock, isBusy: boolean) =>
  void (isBusy ? busy.add(block) : busy.delete(block));

/** Somewhere a price is being typed or worked out. Whoever sends prices calls `blurPriceInput` first, and waits. */
export const isFocusNotBlur = () => busy.size > 0;

export const blurPriceInput = () => {
  for (const block of busy) block.setBlur();
};
