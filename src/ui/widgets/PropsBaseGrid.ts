import { GameManager } from '#core/app/GameManager';
import { Image } from '#core/lib/Image';
import { Box, type Size, stopTweens } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { Badges } from '../base/Badges';
import { BaseContainer } from '../base/BaseContainer';
import { StringUtil } from '../util/StringUtil';
import { CellCount } from './cell/CellCount';
import { CellEffects } from './cell/CellEffects';
import { CellExtras } from './cell/CellExtras';
import { CellFace } from './cell/CellFace';
import { CELL_SIZE } from './cell/CellMark';
import { CellMarks } from './cell/CellMarks';
import { CellPools } from './cell/CellPools';
import { flyUpMark, gemLevelMark, inlaidGemsMark, stepMark, strengthenMark } from './cell/growthMarks';
import { generalKindMark, subGeneralMark } from './cell/kindMarks';
import { expiredMark, timeLimitMark } from './cell/timeMarks';
import { Label } from './Label';

const MARKS_BELOW_COUNT = [gemLevelMark, stepMark, strengthenMark, inlaidGemsMark];
const MARKS_ABOVE_COUNT = [generalKindMark, subGeneralMark, flyUpMark];
const TIME_MARKS = [timeLimitMark, expiredMark];
const CLOCK_RETRY_TICKS = 3;
const NAME_WIDTH = 150;

/** The square picture of one item with its decorations. Its size is that of its box, whatever stands out of it. */
export class PropsBaseGrid extends BaseContainer {
  protected static readonly BOX = 'itemSkin_json.item_box_1_png';

  protected gBg: Image;
  /** Made when the cell first shows an item. */
  protected face: CellFace | undefined;
  private gSizeCut: number;
  private gContentGp: Box;
  private gUpGp: Box;
  private marks: CellMarks;
  private countText: CellCount;
  private effects: CellEffects;
  private nameLabel: Label | undefined;
  private nameSize: number;
  private item: PropsVo | null;
  private gMinShowCount: number;
  private gHasReset: boolean;
  private waitsForClock: boolean;

  static getPropBaseGrid(): PropsBaseGrid {
    return CellPools.of(PropsBaseGrid).take();
  }

  get propVo(): PropsVo | null {
    return this.item;
  }

  /** All but the name. Screens that select cells listen for taps on it and take its parent. */
  get contentGp(): Box {
    return this.gContentGp;
  }

  /** The smallest count that is written, from the next item on; 0: none is. */
  set showMinCount(value: number) {
    this.gMinShowCount = value;
  }

  /** How many points smaller a long name is drawn. */
  set sizeCut(value: number) {
    this.gSizeCut = value;
    this.drawName();
  }

  /** Whether a red item has its running light. */
  set showEffect(value: boolean) {
    this.effects.showsRed = value;
    this.drawEffects();
  }

  /** Shows a record, which stays the caller's; none empties the cell. */
  setDataByPropVo(item: PropsVo | null | undefined): void {
    this.item = item ?? null;
    this.gHasReset = false;
    this.draw();
  }

  setData(tid: number, count = 0): void {
    this.setDataByPropVo(new PropsVo(tid, count));
  }

  /** Changes the count of the shown record; the rest is as for `updateTxtRb`. */
  setCount(count: number, needMode = false, owned = 0): void {
    if (this.item) this.item.count = count;
    this.updateTxtRb(needMode, owned);
  }

  /** Redraws the count. In need mode it reads owned/needed, and an `owned` of 0 stands for what the bag holds. */
  updateTxtRb(needMode = false, owned = 0): void {
    if (!this.item) this.countText.clear();
    else if (needMode) this.countText.showNeed(this.item, owned);
    else this.countText.showCount(this.item, this.gMinShowCount);
  }

  /** Any text in place of the count, until the next item. */
  setLabelCount(text: string): void {
    this.countText.setText(text);
  }

  setTxtRbColor(color: number): void {
    this.countText.setColor(color);
  }

  /** Shows the item's name below the box, until the cell is reset. */
  showNameLabel(): void {
    this.nameLabel ??= new Label().set({
      width: NAME_WIDTH,
      anchorOffsetX: NAME_WIDTH / 2,
      textAlign: 'center',
      touchable: false,
    });
    this.addChild(this.nameLabel);
    this.drawName();
  }

  hideNameLabel(): void {
    this.nameLabel?.removeFromParent();
  }

  /** Holds until the next item. */
  hideStrengLabel(): void {
    this.marks.hide(strengthenMark);
  }

  /** Holds until the next item. */
  hideStepLabel(): void {
    this.marks.hide(stepMark);
  }

  /** Makes this an award cell until it is reset: orange items get a running light, as red ones have anyway. */
  setOrangeEffect(): void {
    this.effects.showsOrange = true;
    this.drawEffects();
  }

  /** Empties the cell and undoes its options, scale, turn, fade and constraints. On a clean cell it does nothing. */
  reset(): void {
    if (this.gHasReset) return;
    this.hideNameLabel();
    this.setDefaults();
    this.draw();
    this.set({ alpha: 1, scaleX: 1, scaleY: 1, rotation: 0, anchorOffsetX: 0, anchorOffsetY: 0 });
    this.clearLayout();
    this.gHasReset = true;
  }

  /** Takes the cell off its parent and puts it, as new, into the pool of its class. Its owner must forget it. */
  override dispose(): void {
    this.removeFromParent();
    stopTweens(this);
    // A cell that never showed an item may have been scaled or faded all the same.
    this.gHasReset = false;
    this.reset();
    this.resetLook();
    Badges.getInstance().hide(this);
    this.gBg.source = PropsBaseGrid.BOX;
    CellPools.release(this);
  }

  /** Ends the cell for good. */
  destroy(): void {
    this.reset();
    this.marks.destroy();
    this.gContentGp.removeChildren();
    this.removeChildren();
    super.dispose();
  }

  protected override configUI(): void {
    this.gContentGp = this.add(new Box(), { touchEnabled: false });
    this.gBg = this.gContentGp.add(new Image(PropsBaseGrid.BOX), { width: CELL_SIZE, height: CELL_SIZE });
    this.gUpGp = this.gContentGp.add(new Box(), { touchable: false, inLayout: false });
    this.marks = new CellMarks(this.gUpGp);
    this.countText = new CellCount(this.gUpGp);
    this.effects = new CellEffects(this.gContentGp, this.gUpGp);
    this.setDefaults();
  }

  protected override active(): void {
    this.drawEffects();
    if (this.waitsForClock) this.drawTimeLimit();
  }

  protected override deActive(): void {
    this.effects.show(null);
  }

  protected override measure(): Size {
    const side = CELL_SIZE * this.gContentGp.scaleX;
    return { width: side, height: side };
  }

  /** Scales the box; the name is not scaled but set in a size of its own. */
  protected setContentScale(scale: number, nameSize: number): void {
    this.gContentGp.set({ scaleX: scale, scaleY: scale });
    this.nameSize = nameSize;
    this.invalidateLayout();
    this.drawName();
  }

  protected nameMarkup(colorName: string, size: number): string {
    return StringUtil.getPropsName(colorName, size, this.gSizeCut);
  }

  private setDefaults(): void {
    this.item = null;
    this.gMinShowCount = 2;
    this.gSizeCut = 4;
    this.effects.showsRed = true;
    this.effects.showsOrange = false;
    this.setContentScale(1, 20);
  }

  private draw(): void {
    if (this.item) this.face ??= this.gContentGp.addChildAt(new CellFace(), 1);
    this.face?.show(this.item);
    this.marks.draw(MARKS_BELOW_COUNT, this.item);
    this.updateTxtRb();
    this.marks.draw(MARKS_ABOVE_COUNT, this.item);
    this.marks.draw(CellExtras.getInstance().marks, this.item);
    this.drawTimeLimit();
    this.drawName();
    this.drawEffects();
  }

  private drawName(): void {
    if (!this.nameLabel?.parent) return;
    const scale = this.gContentGp.scaleX;
    this.nameLabel.set({
      x: Math.floor((CELL_SIZE * scale) / 2),
      y: Math.floor((CELL_SIZE - 2) * scale),
      size: this.nameSize,
      htmlText: this.item ? this.nameMarkup(this.item.colorName, this.nameSize) : '',
    });
  }

  private drawEffects(): void {
    this.effects.show(this.onStage ? this.item : null);
  }

  /** The cell does not watch the clock: an item that runs out looks so from its next drawing on. */
  private drawTimeLimit(): void {
    this.marks.draw(TIME_MARKS, this.item);
    if (this.waitsForClock) this.stopTimer(this.drawTimeLimit);
    this.waitsForClock = (this.item?.expiredTime ?? 0) > 0 && Number.isNaN(GameManager.getInstance().clientTime);
    if (this.waitsForClock && this.onStage) this.startTimer(CLOCK_RETRY_TICKS, this.drawTimeLimit);
  }
}
