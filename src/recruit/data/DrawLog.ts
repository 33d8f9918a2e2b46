import { log } from '#core/lib/log';
import type { DrawLogVo } from './DrawLogVo';

const MOST_ENTRIES = 100;

/** The recent draws of all players in one pub. */
export class DrawLog {
  private entries: DrawLogVo[] = [];

  /** Keeps the server's order. */
  replace(entries: readonly DrawLogVo[]): void {
    this.entries = entries.filter(isKnown);
  }

  /** An entry takes the place of one with its id. News put the whole log in order, the newest first. */
  merge(news: readonly DrawLogVo[]): void {
    if (news.length === 0) return;
    const byId = new Map([...this.entries, ...news.filter(isKnown)].map((entry) => [entry.id, entry]));
    this.entries = [...byId.values()].sort((a, b) => b.id - a.id);
  }

  /** A copy of the first hundred; the rest is forgotten. */
  read(): DrawLogVo[] {
    this.entries.splice(MOST_ENTRIES);
    return [...this.entries];
  }
}

function isKnown({ id, gains }: DrawLogVo): boolean {
  if (!gains) log.warn(`The draw ${id} is left out of the log: what it gave has no row`);
  return gains !== '';
}
