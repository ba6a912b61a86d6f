/** The Base64 text of a text whose characters are one byte each */
export function btoaConverter(text: string): string {
  if (/[^\0-\xff]/.test(text)) {
    throw new Error("'btoa' failed: The string to be encoded contains characters outside of the Latin1 range.");
  }
  return btoa(text);
}
