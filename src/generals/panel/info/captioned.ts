import { HtmlUtil } from '#ui/util/HtmlUtil';

/** A dim caption and its bright value, as marked-up text. */
export const captioned = (caption: string, value: string | number) =>
  HtmlUtil.color(caption, '#8799B3') + HtmlUtil.color(value, '#EFEFF1');
