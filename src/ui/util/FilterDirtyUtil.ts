import { unzlibSync } from 'fflate';
import { log } from '#core/lib/log';
import { RESProxy } from '#core/lib/RESProxy';
import { singleton } from '#core/lib/singleton';

const RESOURCE = 'simple_data_filter_xmlbak';

// What may stand between the characters of a word of each class. The star is among them, so every pass ends.
const SIGN_SEPARATOR = /[`~!@#%&_\-=:"<>;',*.?+$^[\](){}|/\\；‘《》？，。、“”：\s]/;
const NOT_CHINESE = /[^\u4e00-\u9fa5]/;
const NOT_ENGLISH = /[^A-Za-z]/;

class BannedWords {
  /** Longest first. */
  all: string[] = [];
  /** In the order in which they are searched, each in the order of the list. */
  classes: { words: string[]; separator: RegExp }[] = [];
}

/** Hides banned words in what players write, also where they are split up by other characters. */
export class FilterDirtyUtil {
  /** Reads the packed list, which comes with the group `must`. */
  static init(): void {
    const packed = RESProxy.getInstance().getRes(RESOURCE, 'binary');
    if (packed) FilterDirtyUtil.setWords(new TextDecoder().decode(unzlibSync(packed)).split('|'));
    else log.error(`${RESOURCE} is not loaded: no word is banned`);
  }

  /** Replaces the list. Its words are written in lower case. */
  static setWords(list: readonly string[]): void {
    const words = list.filter((word) => word !== '');
    const banned = singleton(BannedWords);
    banned.all = words.toSorted((a, b) => b.length - a.length);
    banned.classes = [
      { words: words.filter((word) => NOT_CHINESE.test(word) && NOT_ENGLISH.test(word)), separator: SIGN_SEPARATOR },
      { words: words.filter((word) => !NOT_CHINESE.test(word)), separator: NOT_CHINESE },
      { words: words.filter((word) => !NOT_ENGLISH.test(word)), separator: NOT_ENGLISH },
    ];
  }

  /** The server's words do not join the list: the server filters with them by itself. */
  static setServerFilterWords(_words: readonly string[]): void {}

  /** The text without its markup tags, and with a star for each character of a banned word. */
  static filterDirty(text: string): string {
    const { all, classes } = singleton(BannedWords);
    let result = removeTags(text);
    for (const word of all.filter((it) => result.includes(it))) {
      result = result.replaceAll(word, '*'.repeat([...word].length));
    }
    const characters = [...result];
    for (const { words, separator } of classes) {
      while (starSplitWord(characters, words, separator));
    }
    return characters.join('');
  }
}

/** Behind the last ">" no tag ends. Sought there too, each "<" would cost a look at all the rest. */
function removeTags(text: string): string {
  const end = text.lastIndexOf('>') + 1;
  return text.slice(0, end).replace(/<[^>]*>/g, '') + text.slice(end);
}

/** Stars the first of the words that the characters spell once the separators are left out; false if there is none. */
function starSplitWord(characters: string[], words: readonly string[], separator: RegExp): boolean {
  let search = '';
  /** For each place in `search`, the character it came from: lower-casing may change a character's length. */
  const origins: number[] = [];
  characters.forEach((character, index) => {
    if (separator.test(character)) return;
    search += character.toLowerCase();
    while (origins.length < search.length) origins.push(index);
  });
  const word = words.find((it) => search.includes(it));
  if (word === undefined) return false;
  const start = search.indexOf(word);
  for (const index of origins.slice(start, start + word.length)) characters[index] = '*';
  return true;
}
