import { parseMarkup } from '#engine';
import { ColorUtil } from './ColorUtil';

type Content = string | number;

const LINK_RED = '#FF0000';
const ESCAPES: Record<string, string> = { '&': '&amp;', '<': '&lt;', '>': '&gt;' };

/** Builders of marked-up text. They nest, so they escape nothing: what a player wrote goes through `escape` first. */
export class HtmlUtil {
  /** Makes a name or a chat line show as it was written. For text between tags, not for attribute values. */
  static escape(text: string): string {
    return text.replace(/[&<>]/g, (character) => ESCAPES[character]);
  }

  static color(text: Content, color: string): string {
    return `<font color='${color}'>${text}</font>`;
  }

  static white(text: Content): string {
    return HtmlUtil.color(text, ColorUtil.WHITE_STR);
  }

  static green(text: Content): string {
    return HtmlUtil.color(text, ColorUtil.GREEN_STR);
  }

  /** A dim caption and its bright value. */
  static captioned(caption: string, value: Content): string {
    return HtmlUtil.color(caption, '#8799B3') + HtmlUtil.color(value, '#EFEFF1');
  }

  /** In the colour of a quality from 1 to 6. */
  static quality(text: Content, quality: number): string {
    return HtmlUtil.color(text, ColorUtil.getPropsColorStr(quality));
  }

  /** Green for a condition that is met, else red. */
  static condition(text: Content, isMet: boolean): string {
    return HtmlUtil.color(text, isMet ? ColorUtil.GREEN_STR : ColorUtil.RED_STR);
  }

  static sizeColor(text: Content, color: string | null = null, size = 0): string {
    return `<font ${size ? `size='${size}' ` : ''}${color ? `color='${color}' ` : ''}>${text}</font>`;
  }

  static bold(text: Content): string {
    return `<b>${text}</b>`;
  }

  static u(text: Content): string {
    return `<u>${text}</u>`;
  }

  static leading(leading: number, text: Content): string {
    return `<textformat leading='${leading}'>${text}</textformat>`;
  }

  static MakeLeading(text: Content, leading = 5): string {
    return HtmlUtil.leading(leading, text);
  }

  static letterspacing(spacing: number, text: Content): string {
    return `<font LETTERSPACING='${spacing}'>${text}</font>`;
  }

  static br(text: Content): string {
    return `${text}\n`;
  }

  static pStr(text: Content, align = 'left'): string {
    return `<p align='${align}'>${text}</p>`;
  }

  static img(src: string, hspace = 0, vspace = 0, align = 'right', width = 65, height = 65): string {
    const attributes = Object.entries({ src, hspace, vspace, align, width, height });
    return `<img ${attributes.map(([name, value]) => `${name} = '${value}'`).join(' ')}>`;
  }

  /** A tap on it raises the label's link event with `event` as its data. */
  static href(text: Content, event: Content, color = LINK_RED): string {
    return HtmlUtil.hrefNoColor(HtmlUtil.color(text, color), event);
  }

  static hrefNoColor(text: Content, event: Content): string {
    return `<a href="event:${event}">${text}</a>`;
  }

  static hrefAndU(text: Content, event: Content, color = LINK_RED): string {
    return HtmlUtil.u(HtmlUtil.href(text, event, color));
  }

  static hrefAndUWithOutColor(text: Content, event: Content): string {
    return HtmlUtil.u(HtmlUtil.hrefNoColor(text, event));
  }

  static hrefAndUWithBold(text: Content, event: Content, color = LINK_RED): string {
    return HtmlUtil.hrefAndU(HtmlUtil.bold(text), event, color);
  }

  /** The text without its tags, blanks and line breaks. */
  static removeHtml(text: string): string {
    return text.replace(/<[^>]*>/g, '').replace(/[ \r\n]+/g, '');
  }

  static parser(html: string) {
    return parseMarkup(html);
  }

  /** The name by which the layouts know their type; the engine draws all text in its one font. */
  static getFontFamily(): string {
    return 'SimHei';
  }
}
