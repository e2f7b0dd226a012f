/** In a browser, a frame knows none of the faces of the page around it. */
export const lendFonts = ({ contentDocument }: HTMLIFrameElement) =>
  document.fonts.forEach((face) => {
    try {
      contentDocument?.fonts.add(face);
    } catch {
      // A face that a style sheet has declared can't be lent.
    }
  });
