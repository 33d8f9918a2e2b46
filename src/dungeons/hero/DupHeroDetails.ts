/*
 * Presents the chosen stage with its star conditions, possible items and cost, and starts a fight
 * or a sweep. updateDupInfoView stores the stage and its chapter and redraws everything from them;
 * the buttons later act on that stored pair. A tap runs through refusalOf, and only when it finds
 * no objection does the selection open. The cost is also redrawn when the player's food changes.
 */
import { PrepFightDupHeroManager } from '#battle/prebattle/kinds/dungeons/PrepFightDupHeroManager';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { DUP_HERO_OPEN } from '#guide/GuideConst';
import { ArrowDir } from '#guide/GuideShowVo';
import { DupConst, PrepFightBattleConst } from '#protocol';
import { BaseContainer } from '#ui/base/BaseContainer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { dupGuides } from '../guides/dupGuides';
import { fightsLeftOf, openSelection } from '../stageParts/controls';
import { dropsOf } from '../stageParts/drops';
import { FightsLeftBar } from '../stageParts/FightsLeftBar';
import { FIGHT_FACE, SWEEP_FACE } from '../stageParts/looks';
import { PooledRow } from '../stageParts/PooledRow';
import { StarLineBase } from '../stageParts/StarLineBase';
import type { DupHeroBaseVo } from './DupHeroBaseVo';
import { DupHeroConst } from './DupHeroConst';
import { DupHeroDropItem } from './DupHeroDropItem';
import { type DupHeroChapterVo, DupHeroManager } from './DupHeroManager';
import { DupHeroStarItem } from './DupHeroStarItem';
import { word } from './heroTexts';

const WIDTH = 400;
const BUTTON = { x: 118, y: 540, width: 164, height: 67 };
/**
 * From this many stars on, the sweep button takes the place of the fight button.
 */
const STARS_TO_SWEEP = 2;
/** From `scrollsFrom` items on the strip has its full width; with fewer it is centred. */
const STRIP = { width: 367, step: 110, margin: 20, scrollsFrom: 4 };

/** The chosen stage of the hero dungeon: its star conditions, items and cost, and the fight or the sweep. */
export class DupHeroDetails extends BaseContainer {
  fightButton: SimpleButton;
  sweepButton: SimpleButton;
  stage: DupHeroBaseVo | undefined;
  drops: ZorScroller<DupHeroDropItem>;
  private chapter: DupHeroChapterVo | undefined;
  private nameLabel: Label;
  private conditions: PooledRow<DupHeroStarItem>;
  private cost: Label;

  updateDupInfoView(stage: DupHeroBaseVo, chapter: DupHeroChapterVo | undefined): void {
    const stars = DupHeroManager.getInstance().getStarsOf(stage.id);
    this.stage = stage;
    this.chapter = chapter;
    PrepFightDupHeroManager.getInstance().costFood = stage.cost_num;
    // The first-win package is passed on only while the stage has no stars, so it drops out of the
    // strip after the first win.
    const drops = dropsOf(stars === 0 ? stage.first_pass : undefined, stage.show_award);
    // Two items need 110 * 2 + 2 * 20 = 260, which puts the strip at x 20 + (367 - 260) / 2 =
    // 73.5. From four items on, the fixed x 13 and width 367 apply and the rest is reached by
    // scrolling.
    const width = STRIP.step * drops.length + 2 * STRIP.margin;
    const centred = { x: STRIP.margin + (STRIP.width - width) / 2, width };
    this.drops.set(drops.length < STRIP.scrollsFrom ? centred : { x: 13, width: STRIP.width }).dataProvider = drops;
    this.nameLabel.text = stage.name;
    this.conditions.fill(stage.star_limit, (line, condition, index) => {
      line.setData(condition);
      // Lines light up from the top by count: with one star, only the line at index 0 is lit.
      line.updateState(index < stars);
    });
    this.sweepButton.visible = stars >= STARS_TO_SWEEP;
    // Both buttons lie on the same spot, so exactly one may be visible. nomalGuide relies on this
    // to tell whether a fight is on offer.
    this.fightButton.visible = !this.sweepButton.visible;
    this.updateCost();
  }

  nomalGuide(): void {
    const guide = dupGuides.hero;
    if (!guide.runs(DUP_HERO_OPEN.index_2)) return;
    // The guide waits for a battle, which a sweep is not.
    if (this.stage && this.fightButton.visible) guide.pointAt(this.fightButton, { arrowDir: ArrowDir.LEFT });
    else guide.end();
  }

  protected override configUI(): void {
    const centred = { width: WIDTH, textAlign: 'center' } as const;
    this.add(new Image('dupHeroSkin_json.detailBg_png'));
    this.nameLabel = this.add(new Label(), { ...centred, y: 31, size: 26, textColor: ColorUtil.ORANGE_NUM });
    this.conditions = this.add(new PooledRow(() => new DupHeroStarItem(), { y: StarLineBase.STEP }), { x: 60, y: 140 });
    // The gap is what remains of a step after the item's own width, so items start 110 apart, as
    // the width computed in updateDupInfoView assumes.
    const gap = STRIP.step - DupHeroDropItem.WIDTH;
    const drops = new ZorScroller(DupHeroDropItem, 0, DupHeroDropItem.HEIGHT, gap, 0, 'columns', STRIP.margin);
    this.drops = this.add(drops, { y: 300, scrollPolicyV: 'off' });
    drops.setOrientation('columns', 1);
    this.add(new FightsLeftBar(DupConst.TYPE_HERO, 'fights'), { x: 100, y: 450 });
    this.cost = this.add(new Label(), { ...centred, y: 502, size: 22 });
    this.fightButton = this.add(new SimpleButton(FIGHT_FACE), BUTTON);
    this.sweepButton = this.add(new SimpleButton(SWEEP_FACE), { ...BUTTON, visible: false });
    this.onTap(this.fightButton, () => this.setOut(false));
    this.onTap(this.sweepButton, () => this.setOut(true));
  }

  protected override active(): void {
    // The price colour depends on what the player owns, so it has to follow changes made while the
    // stage stays on display.
    this.listen(RoleManager.getInstance().roleInfo, RoleVo.CHANGE_FOOD_GRASS, this.updateCost);
  }

  private updateCost(): void {
    // The panel can become active before a stage has been chosen; then there is no cost to show.
    if (!this.stage) return;
    const { cost_id, cost_num } = this.stage;
    const color = ColorUtil.getConditionColorStr(MoneyUtil.getMoneyCountByTid(cost_id), cost_num);
    this.cost.htmlText = word('cost', color, cost_num);
  }

  private setOut(isSweep: boolean): void {
    const { stage, chapter } = this;
    // Without a chapter the level and difficulty can't be checked, so a tap does nothing.
    if (!stage || !chapter) return;
    const refusal = refusalOf(stage, chapter);
    if (refusal) {
      // A refusal ends here: neither the guide's mask is closed nor the selection opened.
      dupGuides.hero.refuse(refusal);
      return;
    }
    dupGuides.hero.closeMask(DUP_HERO_OPEN.index_3);
    openSelection(PrepFightBattleConst.BATTLE_TYPE_HERO, stage.id, isSweep);
  }
}

/**
 * Returns the text of the first condition that fails, or undefined when the stage may be entered.
 * The order decides which reason the player reads: level, progress, easy twin, cost, then fights
 * left.
 */
function refusalOf(stage: DupHeroBaseVo, { type, enter_lv }: DupHeroChapterVo): string | undefined {
  const manager = DupHeroManager.getInstance();
  if (RoleManager.getInstance().roleInfo.playerLvl < enter_lv) return word('needsLevel', enter_lv);
  // A stage is open if it has a star record, meaning it was passed, or if it is the next one to
  // fight.
  if (!manager.getStarInfoByDupId(stage.id) && !manager.getDupIdIsShow(stage.id)) return word('notOpen');
  // The twin's id is 399 lower, so hard stage 503 requires a star record for easy stage 104.
  if (type === DupHeroConst.TYPE_HARD && !manager.getStarInfoByDupId(stage.easyTwinId)) return word('easyTwinFirst');
  if (MoneyUtil.getMoneyCountByTid(stage.cost_id) < stage.cost_num) return word('cannotPay');
  // An unknown number of fights counts as none and refuses.
  return (fightsLeftOf(DupConst.TYPE_HERO) ?? 0) > 0 ? undefined : word('noFights');
}
