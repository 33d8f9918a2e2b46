/** Copies a text and says at once whether it worked, which the newer, asynchronous clipboard cannot. */
export function copyClipBoard(text: string): boolean {
  // Read-only, or a phone would open its keyboard.
  const field = Object.assign(document.createElement('textarea'), { value: text, readOnly: true });
  field.style.cssText = 'position: fixed; top: 0; opacity: 0';
  document.body.append(field);
  field.select();
  field.setSelectionRange(0, text.length);
  try {
    return document.execCommand('copy');
  } finally {
    field.remove();
  }
}
