export type TextArgument = string | number | null | undefined;

/**
 * Puts the arguments in the places of `{0}`, `{1}` and so on; an absent one leaves its placeholder.
 * It is one pass, so that a name containing "{1}" or "$&" stays as the player wrote it.
 */
export function fillPlaceholders(text: string, args: readonly TextArgument[]): string {
  if (args.length === 0) return text;
  return text.replace(/\{(\d+)\}/g, (placeholder, index) => String(args[Number(index)] ?? placeholder));
}
