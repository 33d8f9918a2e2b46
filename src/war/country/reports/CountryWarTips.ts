/*
 * Writes six lines of rules into a help view, once, when it is made.
 */
import { HelpTipView } from '#ui/base/HelpTipView';
import { languageTexts } from '#ui/util/languageTexts';

const word = languageTexts({ one: 764, two: 765, three: 766, four: 767, five: 768, six: 769 });
/**
 * The order here is the order on screen; `as const` keeps the names as literal keys for `word`.
 */
const LINES = ['one', 'two', 'three', 'four', 'five', 'six'] as const;

/** The rules of the country war. */
export class CountryWarTips extends HelpTipView {
  constructor() {
    super('countryWarTips');
    this.write(LINES.map((line) => word(line)).join('\n'));
  }
}
