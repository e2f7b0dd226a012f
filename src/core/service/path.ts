type PathValue = string | number | boolean;

/**
 * Builds a service path: servicePath`clinic/get/clinicRecord/${id}`. Every inserted value is encoded as one
 * segment (or one query value), so that scanned or typed text can't change where a request goes.
 * A missing id is a mistake of the caller and never travels as "undefined".
 */
export function servicePath(
  texts: TemplateStringsArray,
  ...values: (PathValue | null | undefined)[]
): string {
  return texts.reduce((path, text, index) => {
    const value = values[index - 1];
    if (value === undefined || value === null || Number.isNaN(value))
      throw new Error(`Missing value in the path ${texts.join('…')}`);
    // No encoding keeps these two from leading out of their segment.
    if (/^\.\.?$/.test(String(value)) && !path.includes('?'))
      throw new Error(`Dots in the path ${texts.join('…')}`);
    return path + encodeURIComponent(value) + text;
  });
}
