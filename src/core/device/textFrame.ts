/** No press in a text opens an address. Which one is on a link can't be told: some links are hidden from the page. */
const holdPresses = (page: Document) => {
  page.addEventListener('auxclick', (press) => press.preventDefault(), true);
  page.addEventListener(
    'click',
    (press) => {
      press.preventDefault();
      const folded = (press.target as Element).closest('summary')?.parentElement;
      folded?.toggleAttribute('open');
    },
    true,
  );
};

/** Makes a browser's frame around a text from outside behave as a part of this page; called once it has loaded. */
export function prepareTextFrame({ contentDocument: page }: HTMLIFrameElement): void {
  if (!page) return;
  holdPresses(page);
  // A frame knows none of the faces of the page around it.
  document.fonts.forEach((face) => {
    try {
      page.fonts.add(face);
    } catch {
      // A face that a style sheet has declared can't be lent.
    }
  });
}
