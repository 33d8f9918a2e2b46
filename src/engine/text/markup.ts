export type TextAlign = 'left' | 'center' | 'right';

/** What the markup says about a run. What it leaves out is the text box's own. */
export interface RunStyle {
  readonly color?: number;
  readonly size?: number;
  readonly letterSpacing?: number;
  readonly bold?: boolean;
  readonly underline?: boolean;
  /** Pixels below each line of the run, in place of the box's `lineSpacing`. */
  readonly leading?: number;
  readonly align?: TextAlign;
  /** The text after "event:". */
  readonly link?: string;
}

/** A picture that stands in a line like a character. A missing side is as long as the text's size. */
export interface InlinePicture {
  readonly source: string;
  readonly width?: number;
  readonly height?: number;
  /** Whether `width` and `height` count in sizes of the text instead of pixels. */
  readonly inSizes?: boolean;
  readonly hspace: number;
  readonly vspace: number;
}

/** A stretch of text in one style, or one picture. */
export interface TextRun {
  readonly text: string;
  readonly style: RunStyle;
  readonly picture?: InlinePicture;
}

type Attributes = Map<string, string>;

const TAG = /<(\/?)([a-z][a-z\d]*)(?=[\s/>])([^<>]*)>/gi;
const ATTRIBUTE = /\b([a-z]+)\s*=\s*(?:"([^"]*)"|'([^']*)'|([^\s"']+))/gi;
const ENTITY = /&(lt|gt|amp|quot|apos|#39|nbsp);/gi;
const ENTITIES: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', apos: "'", '#39': "'", nbsp: '\xa0' };
/** A sheet key or a relative path: plain names joined by single dots and slashes, so no scheme, host or "..". */
const OWN_RESOURCE = /^[\w-]+(?:[./][\w-]+)*$/;
const LINK_PREFIX = 'event:';
/** Bounds, in pixels, that keep a forged tag from covering the screen. */
const LARGEST_TEXT = 200;
const LARGEST_PICTURE = 512;

const STYLE_TAGS = new Map<string, (attributes: Attributes, outer: RunStyle) => RunStyle>([
  ['b', () => ({ bold: true })],
  ['u', () => ({ underline: true })],
  ['a', (attributes, outer) => ({ link: linkOf(attributes.get('href')) ?? outer.link })],
  ['p', (attributes, outer) => ({ align: alignOf(attributes.get('align')) ?? outer.align })],
  ['textformat', (attributes, outer) => ({ leading: spacingOf(attributes.get('leading')) ?? outer.leading })],
  [
    'font',
    (attributes, outer) => ({
      color: colorOf(attributes.get('color')) ?? outer.color,
      size: lengthOf(attributes.get('size'), LARGEST_TEXT) ?? outer.size,
      letterSpacing: spacingOf(attributes.get('letterspacing')) ?? outer.letterSpacing,
    }),
  ],
]);

/**
 * Reads marked-up text: `font`, `b`, `u`, `textformat`, `p`, `a`, `img` and `br`. Of other tags only the content
 * counts, a "<" that opens no tag is text, and no input makes it fail.
 */
export function parseMarkup(markup: string): TextRun[] {
  const reader = new MarkupReader();
  let from = 0;
  for (const match of markup.matchAll(TAG)) {
    const [tag, slash, name, attributes] = match;
    reader.text(markup.slice(from, match.index));
    if (slash) reader.close(name.toLowerCase());
    else reader.open(name.toLowerCase(), attributesOf(attributes));
    from = match.index + tag.length;
  }
  reader.text(markup.slice(from));
  return reader.runs;
}

/** The characters that marked-up text shows. */
export function plainText(markup: string): string {
  return textOf(parseMarkup(markup));
}

export function textOf(runs: readonly TextRun[]): string {
  return runs.map((run) => run.text).join('');
}

/** Turns text and tags, as they come, into runs. */
class MarkupReader {
  readonly runs: TextRun[] = [];
  private readonly openTags: { name: string; outer: RunStyle }[] = [];
  private style: RunStyle = {};
  /** A paragraph began or ended: what follows starts a line. */
  private wantsNewLine = false;

  text(raw: string): void {
    const text = decode(raw).replace(/\r\n?/g, '\n');
    if (text) this.push({ text, style: this.style });
  }

  open(name: string, attributes: Attributes): void {
    if (name === 'br') this.text('\n');
    const picture = name === 'img' ? pictureOf(attributes) : undefined;
    if (picture) this.push({ text: '', style: this.style, picture });
    const change = STYLE_TAGS.get(name)?.(attributes, this.style);
    if (!change) return;
    this.openTags.push({ name, outer: this.style });
    this.style = { ...this.style, ...change };
    this.wantsNewLine ||= name === 'p';
  }

  /** Also closes whatever was left open inside the element. */
  close(name: string): void {
    const index = this.openTags.findLastIndex((tag) => tag.name === name);
    if (index < 0) return;
    this.style = this.openTags.splice(index)[0].outer;
    this.wantsNewLine ||= name === 'p';
  }

  private push(run: TextRun): void {
    const last = this.runs.at(-1);
    if (this.wantsNewLine && last && !last.text.endsWith('\n') && !run.text.startsWith('\n')) {
      this.runs.push({ text: '\n', style: last.style });
    }
    this.wantsNewLine = false;
    this.runs.push(run);
  }
}

function decode(text: string): string {
  return text.replace(ENTITY, (_, name: string) => ENTITIES[name.toLowerCase()]);
}

function attributesOf(text: string): Attributes {
  const attributes: Attributes = new Map();
  for (const [, name, double, single, bare] of text.matchAll(ATTRIBUTE)) {
    attributes.set(name.toLowerCase(), decode(double ?? single ?? bare));
  }
  return attributes;
}

/** "#rrggbb", "0xrrggbb", or a colour number written in decimal. */
function colorOf(value = ''): number | undefined {
  const hex = /^(?:#|0x)([\da-f]{1,6})$/i.exec(value.trim());
  if (hex) return Number.parseInt(hex[1], 16);
  return /^\d{1,8}$/.test(value) ? Number(value) & 0xffffff : undefined;
}

function lengthOf(value: string | undefined, largest: number): number | undefined {
  const length = Number.parseFloat(value ?? '');
  return length > 0 ? Math.min(length, largest) : undefined;
}

function spacingOf(value = ''): number | undefined {
  const spacing = Number.parseFloat(value);
  return Number.isNaN(spacing) ? undefined : Math.max(Math.min(spacing, LARGEST_TEXT), -LARGEST_TEXT);
}

function alignOf(value = ''): TextAlign | undefined {
  return (['left', 'center', 'right'] as const).find((align) => align === value.toLowerCase());
}

function linkOf(href = ''): string | undefined {
  return href.toLowerCase().startsWith(LINK_PREFIX) ? href.slice(LINK_PREFIX.length) : undefined;
}

function pictureOf(attributes: Attributes): InlinePicture | undefined {
  const source = attributes.get('src') ?? '';
  if (!OWN_RESOURCE.test(source)) return undefined;
  const side = (name: string) => lengthOf(attributes.get(name), LARGEST_PICTURE);
  const [hspace, vspace] = [side('hspace') ?? 0, side('vspace') ?? 0];
  return { source, width: side('width'), height: side('height'), hspace, vspace };
}
