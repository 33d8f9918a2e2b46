/*
 * Merges partial features into one whose `install` runs theirs in the given order.
 */
import type { Feature } from './Feature';

/** One feature out of the parts that its folders export. */
export function joinFeatures(parts: readonly Feature[]): Feature {
  // On a shared key the later part wins; `Object.assign` skips a part that lacks the map.
  return {
    controllers: parts.flatMap((part) => part.controllers ?? []),
    tables: Object.assign({}, ...parts.map((part) => part.tables)),
    links: Object.assign({}, ...parts.map((part) => part.links)),
    texts: Object.assign({}, ...parts.map((part) => part.texts)),
    screens: Object.assign({}, ...parts.map((part) => part.screens)),
    install() {
      for (const part of parts) part.install?.();
    },
  };
}
