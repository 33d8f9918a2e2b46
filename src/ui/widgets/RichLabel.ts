import { Pool } from '#core/lib/Pool';
import type { TextLink, TextRun } from '#engine';
import { Label } from './Label';

const VIP_FLAG = '@01';
const VIP_MARK = { source: 'iconSkin_json.icon_vip_png', aspect: 54 / 28 };
/** In sizes of the text. */
const FACE_SIDE = 1.3;
const CODE = /(@01|#\d{3})/;

export type LinkHandler = (link: string, stageX: number, stageY: number, params: readonly unknown[]) => void;

/** A line of chat or of a notice: marked-up text with faces ("#001" to "#152"), the VIP mark ("@01") and links. */
export class RichLabel extends Label {
  static readonly FACE_MAX = 152;
  /** Acts on the tapped links of all rich labels. The chat sets it, as the toolkit knows no feature. */
  static linkHandler: LinkHandler | undefined;
  private static readonly pool = new Pool(() => new RichLabel());

  /** The notice parameters that the line's links refer to. */
  params: readonly unknown[] = [];

  constructor() {
    super();
    this.addEventListener(Label.LINK, this.onLinkHandler, this);
  }

  /** A rich label as new; give it back with `dispose`. */
  static getRichLabel(): RichLabel {
    return RichLabel.pool.take();
  }

  get firstRowWidth(): number {
    return this.lines[0]?.width ?? 0;
  }

  /** A `width` of 0 gives one line of any length. */
  setLabeLStyle(width: number, lineSpacing: number, size: number, textColor: number): void {
    this.set<Label>({ width: width || Number.NaN, multiline: width > 0, lineSpacing, size, textColor });
  }

  override reset(): void {
    super.reset();
    this.params = [];
    this.addEventListener(Label.LINK, this.onLinkHandler, this);
  }

  override dispose(): void {
    this.reset();
    RichLabel.pool.release(this);
  }

  /** Codes are looked for in the parsed text, so that a colour such as "#001122" is no face. */
  protected override parse(markup: string): TextRun[] {
    return super
      .parse(markup)
      .flatMap((run) => run.text.split(CODE).map((text) => pictureFor(text, run) ?? { ...run, text }));
  }

  private onLinkHandler({ data, stageX, stageY }: TextLink): void {
    RichLabel.linkHandler?.(data, stageX, stageY, this.params);
  }
}

function pictureFor(code: string, { style }: TextRun): TextRun | undefined {
  const run = (source: string, width: number, height: number): TextRun => ({
    text: '',
    style,
    picture: { source, width, height, inSizes: true, hspace: 1, vspace: 0 },
  });
  if (code === VIP_FLAG) return run(VIP_MARK.source, VIP_MARK.aspect, 1);
  const face = /^#\d{3}$/.test(code) ? Number(code.slice(1)) : 0;
  return face >= 1 && face <= RichLabel.FACE_MAX ? run(`faceSkin_json.${face}_png`, FACE_SIDE, FACE_SIDE) : undefined;
}
