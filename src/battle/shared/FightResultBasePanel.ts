import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Box, eventType, Scroller, Stage, stopTweens } from '#engine';
import type { PropsVo } from '#items/PropsVo';
import { PopPanel } from '#ui/base/PopPanel';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { FightResult } from '../screens/result/FightResult';

/** The pictures in which a victory and a defeat differ. */
export interface ResultLook {
  ornament: string;
  drum: string;
  titleLine: string;
}

const NONE = -1;
const MASK_ALPHA = 1.8;
const CLOSE_HINT_Y = 665;
const AWARDS = { x: 309, y: 500, width: 652, height: 136 };
const AWARDS_PER_ROW = 5;
/** From cell to cell, both ways. */
const AWARD_STEP = 130;
const TITLE_START = { x: 435, y: 300 };

/** What the win and the defeat panels share: the crest, a title that rises into it, the awards and the closing. */
export abstract class FightResultBasePanel extends PopPanel {
  /** Raised last of all when a result panel has closed: the battle ends on it. */
  static readonly EVENT_CLOSE = eventType('EVENT_CLOSE');

  /** Until it is set, nothing closes the panel: not the tap that ended the battle either. */
  protected gCanClose: boolean;
  /** The kind and the city of the result, for `sendFightOver`. */
  protected gCityType: number;
  protected gCityId: number;
  /** All that fades in after the title. */
  protected gContentGp: Box;
  /** The art inside the content; a tap on it closes the panel. */
  protected gGroupBg: Box;
  protected gImgLeft: Image;
  protected gImgRight: Image;
  protected gImgTitle: Image;
  protected gAwardScroll: Scroller;
  protected gAwardGroup: Box;
  private awardCells: PropsGrid[];

  constructor(
    skinName = '',
    isSubPanel = true,
    bgType = NONE,
    closeType = NONE,
    showCloseArea = true,
    isAutoClose = true,
    bottomBgType = 1,
  ) {
    super(skinName, isSubPanel, bgType, closeType, showCloseArea, isAutoClose, bottomBgType);
    // Centred on a larger stage, which the backdrop fills.
    this.setSize(Stage.DESIGN_WIDTH, Stage.DESIGN_HEIGHT);
    this.touchEnabled = false;
    this.gBgMask.alpha = MASK_ALPHA;
    this.gContentGp.add(this.gImgCloseTxt, { y: CLOSE_HINT_Y, visible: showCloseArea });
  }

  protected abstract get look(): ResultLook;

  override close(): void {
    this.closeWith(() => this.sendFightOver());
  }

  /** Adds named item cells, five to a row. */
  setAwardList(items: readonly PropsVo[]): void {
    const left = items.length <= AWARDS_PER_ROW ? (AWARDS.width - AWARD_STEP * items.length) / 2 + 16 : 5;
    for (const [index, item] of items.entries()) {
      const x = left + (index % AWARDS_PER_ROW) * AWARD_STEP;
      const y = Math.floor(index / AWARDS_PER_ROW) * AWARD_STEP;
      const cell = this.gAwardGroup.add(PropsGrid.getPropGrid(), { x, y });
      cell.setDataByPropVo(item);
      cell.showNameLabel();
      this.awardCells.push(cell);
    }
    // The names below the last row are no part of their cells' size.
    this.gAwardGroup.height = items.length > 0 ? Math.ceil(items.length / AWARDS_PER_ROW) * AWARD_STEP : 0;
  }

  protected override configUI(): void {
    const { ornament, drum, titleLine } = this.look;
    this.gCanClose = false;
    this.gCityType = this.gCityId = 0;
    this.awardCells = [];
    this.gContentGp = this.add(new Box());
    this.gGroupBg = this.gContentGp.add(new Box());
    this.gImgLeft = this.gGroupBg.add(new Image(ornament), { x: 182, y: 191 });
    this.gImgRight = this.gGroupBg.add(new Image(ornament), { x: 1100, y: 191, scaleX: -1 });
    this.gGroupBg.add(new Image(drum), { x: 251, y: 15 });
    this.gImgTitle = this.gGroupBg.add(new Image(titleLine), { x: 322, y: 156 });
    this.gAwardScroll = this.gContentGp.add(new Scroller(), { ...AWARDS, scrollPolicyH: 'off', touchEnabled: false });
    this.gAwardGroup = this.gAwardScroll.content.add(new Box());
    this.onTap(this.gGroupBg, () => this.onClickCloseHandler());
  }

  protected override deActive(): void {
    this.clean();
  }

  /** The bar and the caption over the awards, for `configUI`. */
  protected addAwardBar(): Box {
    const bar = this.gGroupBg.add(new Box(), { x: 300, y: 440 });
    bar.add(new Image('bgSkin_json.bg_bar_1_png', [120, 0, 16, 0]), { width: 673, height: 44 });
    bar.add(new Image('fightResultSkin_json.fightResult_6_png'), { x: 250 });
    return bar;
  }

  /** Empties the awards. */
  protected clean(): void {
    for (const cell of this.awardCells.splice(0)) cell.dispose();
    this.gAwardScroll.scrollV = 0;
  }

  protected sendFightOver(): void {
    this.announceOver(this.gCityType);
  }

  /** `type` is the battle's kind or the code of a link. */
  protected announceOver(type: number): void {
    GameDispatcher.getInstance().emit(EventName.FIGHT_RESULT_PANEL_OVER, { type, id: this.gCityId });
  }

  /** Closes if it may, and has `announce` tell why before the battle ends. */
  protected closeWith(announce: () => void): void {
    // Taken off its layer by others, it has no choice.
    if (!this.isPop || (!this.gCanClose && this.parent)) return;
    super.close();
    announce();
    this.emit(FightResultBasePanel.EVENT_CLOSE);
  }

  /** The title shows in the middle and rises to `titleY`, the content fades in, and after 1200 ms `done` runs. */
  protected playEntry(title: Image, titleY: number, done: () => void): void {
    // The banner would shine through the backdrop, in the middle of the result.
    FightResult.close();
    for (const part of [title, this.gContentGp]) stopTweens(part);
    this.add(title, { ...TITLE_START, alpha: 0, touchable: false });
    this.startTween(title).to({ alpha: 1 }, 400).wait(400).to({ y: titleY }, 300);
    this.startTween(this.gContentGp)
      .set({ alpha: 0, touchable: false })
      .wait(900)
      .to({ alpha: 1 }, 300)
      .set({ touchable: true })
      .call(done);
  }
}
