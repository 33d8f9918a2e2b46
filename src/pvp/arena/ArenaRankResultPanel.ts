/*
 * Celebrates a new best rank with the places gained and the items earned. Callers go through the
 * static show, which keeps their callback, fills the single instance from ArenaManager and opens
 * it. Closing it ends the celebration: deActive may set the special guide, clears the pending rise
 * and then runs the callback. That order matters, because the callback may depend on the guide
 * already being set.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { SoundUtil } from '#core/lib/SoundUtil';
import { singleton } from '#core/lib/singleton';
import { Scroller } from '#engine';
import { GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import type { PropsVo } from '#items/PropsVo';
import { SucBasePanel } from '#ui/base/SucBasePanel';
import { Effect } from '#ui/effect/Effect';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { PropsGrid } from '#ui/widgets/PropsGrid';
import { ArenaManager } from './ArenaManager';
import { word } from './arenaTexts';

const WIDTH = 993;
/** What the base draws is wider. */
const GROUND_X = (WIDTH - 1064) / 2;
/**
 * From the left edge of one award to the next: the cells stand at 6, 136, 266 and so on.
 */
const CELL_STEP = 130;
const LIGHT_EFFECT = 10047;
const STARS_EFFECT = 10048;
const EFFECT_X = 496;
/** Whoever enters the ranking comes in here; with that the way to the honour shop begins. */
const LAST_RANK = 5001;

/** Celebrates a new best rank. Its closing may start the guide to the honour shop. */
export class ArenaRankResultPanel extends SucBasePanel {
  private bestRank: Label;
  private rise: Label;
  private awards: Scroller;
  private cells: PropsGrid[];
  private onClosed: (() => void) | undefined;

  constructor() {
    super('', true, -1, -1);
    this.setSize(WIDTH, 330);
    this.gImgCloseTxt.y = 380;
  }

  static getInstance(): ArenaRankResultPanel {
    return singleton(ArenaRankResultPanel);
  }

  /** The callback runs when the panel has closed; without one, that of the last call does. */
  static show<O>(callback?: (this: O) => void, owner?: O): void {
    const panel = ArenaRankResultPanel.getInstance();
    // Both are needed: a callback given without an owner is ignored, and the one kept from an
    // earlier call stays in force.
    if (callback && owner) panel.onClosed = () => callback.call(owner);
    panel.fill();
    panel.open();
  }

  protected override get titleRes(): string {
    return 'arena_best';
  }

  protected override configUI(): void {
    super.configUI();
    this.cells = [];
    // (993 - 1064) / 2 = -35.5, which centres the wider ground on the panel.
    this.gBgGp.x = GROUND_X;
    const caption = (name: string, y: number) =>
      this.gContentGp.add(new Image(`arenaResult_json.${name}_png`), { x: 190, y });
    caption('historyRank', 52);
    caption('rankUp', 106);
    caption('getAward', 196);
    const look = { x: 390, size: 28, textColor: ColorUtil.ORANGE_NUM };
    this.bestRank = this.gContentGp.add(new Label(), { ...look, y: 58 });
    this.rise = this.gContentGp.add(new Label(), { ...look, y: 112, textColor: ColorUtil.GREEN_NUM });
    this.awards = this.add(new Scroller(), { x: 384, y: 160, width: 400, height: 150, scrollPolicyV: 'off' });
    // The scroller covers a good part of the panel; with this a tap on the awards closes it too.
    this.onTap(this.awards, this.onClickCloseHandler);
  }

  protected override active(): void {
    this.setCloseTime();
    this.playEffect();
    SoundUtil.playEffectSound('10008');
  }

  protected override deActive(): void {
    super.deActive();
    const arena = ArenaManager.getInstance();
    // True for a player who has just entered the ranking: a rise of one place that ends at 5001.
    // It must be read before the rise is cleared below.
    if (arena.resultUpRank === 1 && arena.resultRank === LAST_RANK) {
      GuideManager.getInstance().setSpecialGuide(GuideConst.GUIDE_HONOR_SHOP);
    }
    // ArenaPanel opens this panel whenever the rise is above 0, so without the reset the same
    // result would come up again at its next opening.
    arena.resultUpRank = 0;
    // Last, so that the callback finds the guide set and the rise cleared. It is kept afterwards
    // and runs at the next closing too, unless show replaces it.
    this.onClosed?.();
  }

  protected override playEffect(): void {
    this.resetEffect();
    this.gImgTitle.loadByURL(UrlManager.getAwardShowTitleUrl(this.titleRes));
    // The ground is shifted by -35.5, so the first effect is placed at 496 + 35.5 = 531.5 inside
    // it to end up at 496 after the shift.
    this.titleEffects = [
      this.startEffect(Effect.createEffect(LIGHT_EFFECT), EFFECT_X - GROUND_X, 0, this.gBgGp, 1),
      this.startEffect(Effect.createEffect(STARS_EFFECT), EFFECT_X, 0, this.gContentGp),
    ];
  }

  private fill(): void {
    const { resultRank, resultUpRank, resultAward } = ArenaManager.getInstance();
    this.bestRank.htmlText = word('bestRank', resultRank);
    this.rise.text = `${resultUpRank}${word('places')}`;
    // splice(0) empties the array and hands back the old cells in one step, so none is disposed of
    // twice when the panel is filled again.
    for (const cell of this.cells.splice(0)) cell.dispose();
    // The single instance keeps its scroll position between results; the new awards start at the
    // left.
    this.awards.scrollH = 0;
    for (const [index, item] of resultAward.entries()) this.addAward(item, 6 + CELL_STEP * index);
  }

  /**
   * Each cell is recorded in cells, because fill finds there what it has to dispose of next time.
   */
  private addAward(item: PropsVo, x: number): void {
    const cell = this.awards.content.add(PropsGrid.getPropGrid(), { x });
    cell.showMinCount = 1;
    cell.setDataByPropVo(item);
    cell.showNameLabel();
    this.cells.push(cell);
  }
}
