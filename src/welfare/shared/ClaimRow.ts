import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { ReceiveState } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { AwardGrid } from './AwardGrid';
import { word } from './sharedTexts';

/** What a `ClaimRow` shows and does. Texts are marked up. */
export interface Claim {
  caption: string;
  awards: readonly PropsVo[];
  /** `CanReceive` shows the claim button with its dot, `HasReceive` the seal. */
  state: ReceiveState;
  onClaim(): void;
  /** Stands above the button until the award is claimed. */
  progress?: { current: number; total: number };
  /** The button while the state is `UnReceive`; a plain "go" unless it has a label or a picture. Without it there is none. */
  unmet?: { label?: string; source?: string; onTap(): void };
  /** At the right end of the caption's line. It is asked twice a second, so it may count down. */
  note?(): string;
}

/** The middle of the column with progress, button and seal, seen from the right edge. */
const COLUMN = 100;
const PLAIN_BUTTON = 'btnSkin_json.btn_2_png';

/** The list cell of something to earn: a caption, its awards, the progress, and a button or the seal. */
export class ClaimRow extends BaseItemRenderer<Claim> {
  /** A subclass may set another size. */
  static readonly WIDTH = 880;
  static readonly HEIGHT = 140;

  /** For a guide to point at. */
  claimButton: SimpleButton;
  private unmetButton: SimpleButton;
  private caption: Label;
  private note: Label;
  private progress: Label;
  private strip: Scroller;
  private awards: AwardGrid;
  private seal: Image;

  protected override configUI(): void {
    this.set({ width: ClaimRow.WIDTH, height: ClaimRow.HEIGHT });
    this.add(stretched('card'), { percentWidth: 100, percentHeight: 100 });
    this.caption = this.add(new Label(), { x: 22, y: 14, size: 22, textColor: 0xf3e4c2 });
    this.note = this.add(new Label(), { right: 2 * COLUMN, y: 15, size: 20, textColor: 0xa58d70 });
    this.strip = this.add(new Scroller(), { left: 16, right: 2 * COLUMN, bottom: 6, height: 92, scrollPolicyV: 'off' });
    this.awards = this.strip.content.add(new AwardGrid({ pitch: 92, isSmall: true }), { x: 2, y: 3 });
    this.progress = this.add(new Label(), { right: 0, y: 26, width: 2 * COLUMN, size: 22, textAlign: 'center' });
    this.claimButton = this.addButton('btnTxtSkin_json.btn_rec_png', () => this.data.onClaim());
    this.unmetButton = this.addButton(PLAIN_BUTTON, () => this.data.unmet?.onTap());
    this.seal = this.add(new Image('iconSkin_json.icon_seal_ylq_png'), { right: COLUMN - 68, verticalCenter: 0 });
  }

  protected override active(): void {
    this.startTimer(1, this.drawNote);
  }

  protected override dataChanged(): void {
    const { caption, awards, state, progress, unmet } = this.data;
    this.caption.htmlText = caption;
    this.awards.show(awards);
    this.strip.scrollH = 0;
    this.progress.htmlText = progress && state !== ReceiveState.HasReceive ? fraction(progress) : '';
    this.claimButton.visible = state === ReceiveState.CanReceive;
    this.claimButton.setBubble(this.claimButton.visible);
    this.unmetButton.visible = state === ReceiveState.UnReceive && unmet !== undefined;
    this.unmetButton.source = unmet?.source ?? PLAIN_BUTTON;
    this.unmetButton.label = unmet?.label ?? word('go');
    this.seal.visible = state === ReceiveState.HasReceive;
    this.drawNote();
  }

  private addButton(source: string, onTap: () => void): SimpleButton {
    const button = this.add(new SimpleButton(source), { right: COLUMN - 65, y: 58, width: 130, height: 61 });
    this.onTap(button, onTap);
    return button;
  }

  private drawNote(): void {
    this.note.htmlText = this.data?.note?.() ?? '';
  }
}

function fraction({ current, total }: NonNullable<Claim['progress']>): string {
  return HtmlUtil.condition(`${Math.min(current, total)}/${total}`, current >= total);
}
