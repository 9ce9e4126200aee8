/** The pages of a screen that are there now: `this.renderPart(Page, { … }, this.pages.keep)`. */
export class OpenPages<Page> extends Set<Page> {
  keep = (page: Page | null) => {
    if (!page) return;
    this.add(page);
    return () => void this.delete(page);
  };
}
