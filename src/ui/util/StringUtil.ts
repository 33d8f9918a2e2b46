import { plainText } from '#engine';
import { Label } from '../widgets/Label';
import { fillPlaceholders, type TextArgument } from './fillPlaceholders';
import { HtmlUtil } from './HtmlUtil';
import { languageTexts } from './languageTexts';

const word = languageTexts({
  one: 100259,
  two: 100260,
  three: 100261,
  four: 100262,
  five: 100263,
  six: 100264,
  seven: 100265,
  eight: 100266,
  nine: 100267,
  ten: 100268,
});
type Word = Parameters<typeof word>[0];

const NUMBER_WORDS: readonly Word[] = ['one', 'two', 'three', 'four', 'five', 'six', 'seven', 'eight', 'nine', 'ten'];
const LONGEST_MASTER_NAME = 8;
const LONGEST_PROPS_NAME = 6;

/** Fills placeholders, writes number words and fits names into their places. */
export class StringUtil {
  static substitute(text: string, ...args: TextArgument[]): string {
    return fillPlaceholders(text, args);
  }

  /** An absent entry leaves its placeholder in the text. */
  static substituteArr(text: string, args: readonly TextArgument[]): string {
    return fillPlaceholders(text, args);
  }

  /** Cuts a name that is wider than `maxWidth` and adds "...". Its markup stays if one element holds it whole. */
  static getOmitNameTxt(html: string, maxWidth: number, size: number): string {
    const label = Label.getLabel().set({ size, htmlText: html });
    const name = label.text;
    const short = label.textWidth > maxWidth ? shorten(name, label, maxWidth) : undefined;
    label.dispose();
    if (short === undefined) return html;
    // The plain name may hold a "<" that was escaped, and must not come back as a tag.
    const escaped = HtmlUtil.escape(short);
    const whole = [HtmlUtil.escape(name), name].map((text) => `>${text}<`).find((text) => html.includes(text));
    return whole ? html.replace(whole, () => `>${escaped}<`) : escaped;
  }

  /** A long name of a general or a piece of equipment, `cut` smaller than its label's `size`. */
  static getMaterName(html: string, size = 20, cut = 4): string {
    return shrinkIfLonger(html, LONGEST_MASTER_NAME, size - cut);
  }

  /** The same for the name under an item cell, which has less room. */
  static getPropsName(html: string, size = 20, cut = 4): string {
    return shrinkIfLonger(html, LONGEST_PROPS_NAME, size - cut);
  }

  /** The word for 1 to 10; any other number in digits. */
  static getNumberStr(value: number): string {
    const hasWord = Number.isInteger(value) && value >= 1 && value <= 10;
    return hasWord ? word(NUMBER_WORDS[value - 1]) : String(value);
  }
}

/** The dots are not measured. */
function shorten(name: string, ruler: Label, maxWidth: number): string {
  let kept = '';
  for (const char of name) {
    ruler.text = kept + char;
    if (ruler.textWidth > maxWidth) return `${kept}...`;
    kept += char;
  }
  return kept;
}

function shrinkIfLonger(html: string, mostCharacters: number, size: number): string {
  return [...plainText(html)].length > mostCharacters ? HtmlUtil.sizeColor(html, null, size) : html;
}
