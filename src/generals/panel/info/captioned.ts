import { HtmlUtil } from '#ui/util/HtmlUtil';
import { LanguageUtil } from '#ui/util/LanguageUtil';

/** A dim caption and its bright value, as marked-up text. */
export const captioned = (textId: number, value: string | number) =>
  HtmlUtil.color(LanguageUtil.getLanguage(textId), '#8799B3') + HtmlUtil.color(value, '#EFEFF1');
