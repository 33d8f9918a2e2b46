/*
 * Builds the fixed surroundings of a draw's result and lets its user change the tip, the notice
 * and the offer to draw again. `configUI` creates the parts from the centre line outwards, and
 * `active` starts the two title effects. The text tip and the picture tip share one place, so
 * `tellOfChapters` and `setNotice` each clear the other's. The band, the buttons and their box are
 * open to the user of the view, who can move or hide them.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { DupGeneralManager } from '#dungeons/general/DupGeneralManager';
import { Box, Stage } from '#engine';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Effect } from '#ui/effect/Effect';
import { Label } from '#ui/widgets/Label';
import { PropsLabelItem } from '#ui/widgets/PropsLabelItem';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import type { AgainOffer } from './againOffers';
import type { DrawKind } from './DrawKind';
import { DrawEffect } from './drawConst';
import { drawWord } from './drawTexts';

const WIDTH = Stage.DESIGN_WIDTH;
const MIDDLE = WIDTH / 2;
const TITLE_Y = 72;
const TIP_Y = 546;
/**
 * The distance is from the centre line to the middle of a button: the middles lie 293 apart, which
 * leaves a gap of 128 between two buttons 165 wide.
 */
const BUTTON = { fromMiddle: 146.5, y: 620, width: 165, height: 68 };

/** What stands around the cards of every result: a band under a shining title, a tip, and the two buttons. */
export class DrawResultView extends BaseContainer {
  band: Image;
  /** Both buttons and the cost. */
  buttons: Box;
  gBtnConfirm: SimpleButton;
  gBtnAgain: SimpleButton;
  private gImgTitle: Image;
  private gImgTip: Image;
  private gLabTip: Label;
  private gItemConsume: PropsLabelItem;

  /** Where the general, new to the player, has chapters of his own, it says so. */
  tellOfChapters(kind: DrawKind, tid: number): void {
    const hasChapters = DupGeneralManager.getInstance().getChapterNumByGeneralTid(tid) > 0;
    this.gImgTip.visible = false;
    // Without chapters the text is emptied, so a tip from an earlier general does not stay.
    this.gLabTip.htmlText = hasChapters ? drawWord('chaptersOpened', kind.rowOf(tid)?.colorName ?? '') : '';
  }

  /** The picture that tells of a full roster, in place of any other tip. */
  setNotice(isShown: boolean, sheet = 'pubSkin_json'): void {
    this.gLabTip.htmlText = '';
    this.gImgTip.set({ source: `${sheet}.tip_png`, visible: isShown });
  }

  /** Without an offer the button and its cost stay as they are. */
  offer(again: AgainOffer | undefined): void {
    if (!again) return;
    this.gBtnAgain.source = again.picture;
    // A cost with a material is shown by the item's id, and one without as plain content.
    if (again.material === undefined) this.gItemConsume.setContent(again.cost);
    else this.gItemConsume.setTid(again.material, again.cost);
  }

  protected override configUI(): void {
    this.band = this.add(new Image('pubSkin_json.awardBg_png', [0, 60, 0, 8]), { y: TITLE_Y, width: WIDTH });
    this.band.height = 512;
    this.gImgTitle = this.add(new Image(UrlManager.getAwardShowTitleUrl('suc_get')), { touchable: false });
    this.gImgTitle.set({ centered: true, x: MIDDLE, y: TITLE_Y });
    // The picture is placed by its middle and the label by its top, so 12, half of the text size
    // of 24, brings both to the same height.
    this.gImgTip = this.add(new Image(), { centered: true, x: MIDDLE, y: TIP_Y + 12, touchable: false });
    this.gLabTip = this.add(new Label(), { y: TIP_Y, width: WIDTH, size: 24, textAlign: 'center', touchable: false });
    this.buttons = this.add(new Box());
    const { fromMiddle, ...look } = BUTTON;
    // The left edge of a button that stands on the centre line; each button is then shifted from
    // there by the same distance.
    const left = MIDDLE - look.width / 2;
    this.gBtnConfirm = this.buttons.add(new SimpleButton('btnTxtSkin_json.btn_confirm_png'), look);
    this.gBtnConfirm.x = left - fromMiddle;
    this.gBtnAgain = this.buttons.add(new SimpleButton(), { ...look, x: left + fromMiddle });
    const aboveAgain = { x: left + fromMiddle, y: look.y - 32, width: look.width, touchable: false };
    // The outer box is as wide as the button, so the cost stays centred above it however long it
    // is.
    this.gItemConsume = this.buttons.add(new Box(), aboveAgain).add(new PropsLabelItem(), { horizontalCenter: 0 });
  }

  protected override active(): void {
    const additive = (id: number) => Effect.createEffect(id).set({ blendMode: 'add' });
    // The title's own index puts the light beneath the title; the stars are given no index.
    this.startEffect(additive(DrawEffect.TITLE_LIGHT), MIDDLE, TITLE_Y + 34, this, this.getChildIndex(this.gImgTitle));
    this.startEffect(additive(DrawEffect.TITLE_STARS), MIDDLE - 12, TITLE_Y + 59);
  }
}
