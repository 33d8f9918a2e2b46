/*
 * Draws one stage as a card and sends the player into its fight or its sweep. The parts are built
 * first, then filled whenever a stage is set, from the stage itself and from the state and stars
 * that the manager holds for it. A tap on the button asks the manager again instead of relying on
 * what was drawn, so a refusal follows the state at that moment. Touches on the item list are
 * passed on as events of the manager, with a flag that pairs each end with its begin.
 */
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { captured, GameTouch } from '#engine';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { DupConst, PrepFightBattleConst } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { dupGuides } from '../guides/dupGuides';
import { fightsLeftOf, openSelection } from '../stageParts/controls';
import { dropsOf } from '../stageParts/drops';
import { FIGHT_FACE, SWEEP_FACE } from '../stageParts/looks';
import { PooledRow } from '../stageParts/PooledRow';
import { StarLineBase } from '../stageParts/StarLineBase';
import type { DupGeneralBaseVo } from './DupGeneralBaseVo';
import { DupGeneralManager } from './DupGeneralManager';
import { DupGeneralPartPropGrid } from './DupGeneralPartPropGrid';
import { DupGeneralPartStarItem } from './DupGeneralPartStarItem';
import { ownWord, word } from './generalTexts';

const ITEMS = { most: 3, gap: 6 };

/** The card of one stage: its first defender, its star conditions, its items, and the fight or the sweep. */
export class DupGeneralPartItem extends BaseItemRenderer<DupGeneralBaseVo> {
  static readonly WIDTH = 318;
  static readonly HEIGHT = 560;
  static readonly BUTTON = { x: 77, y: 476, width: 164, height: 67 };

  button: SimpleButton;
  private title: Label;
  private guard: MasterHeadGrid;
  private passedStamp: Image;
  private levelNote: Label;
  private conditions: PooledRow<DupGeneralPartStarItem>;
  private items: ZorScroller<DupGeneralPartPropGrid>;
  private isItemHeld: boolean;

  private get manager(): DupGeneralManager {
    return DupGeneralManager.getInstance();
  }

  private get offersSweep(): boolean {
    // A sweep needs every star. The floor of 1 is for a stage without conditions: 0 stars would
    // otherwise satisfy 0 conditions and offer the sweep before any win. Three conditions need 3
    // stars, none needs 1.
    return this.manager.getStarsOf(this.data) >= Math.max(this.data.starLimit.length, 1);
  }

  private get isLevelTooLow(): boolean {
    return RoleManager.getInstance().roleInfo.playerLvl < this.data.enterLv;
  }

  protected override configUI(): void {
    const { WIDTH: width, HEIGHT: height, BUTTON } = DupGeneralPartItem;
    const centred = { width, textAlign: 'center' } as const;
    this.set({ width, height });
    this.add(new Image('dupSkin_json.general_partBg_png'));
    this.title = this.add(new Label(), { ...centred, y: 25, size: 24, textColor: ColorUtil.ORANGE_NUM });
    this.guard = this.add(new MasterHeadGrid(), { x: 103, y: 70, touchable: false });
    this.passedStamp = this.add(new Image('dupSkin_json.haspass_png'), { x: 218, y: 70 });
    this.conditions = this.add(new PooledRow(() => new DupGeneralPartStarItem(), { y: StarLineBase.STEP }));
    this.conditions.move(26, 222);
    const items = new ZorScroller(DupGeneralPartPropGrid, 0, DupGeneralPartPropGrid.HEIGHT, ITEMS.gap, 0, 'columns');
    this.items = this.add(items, { y: 340, horizontalCenter: 0, scrollPolicyV: 'off' });
    items.setOrientation('columns', 1);
    this.levelNote = this.add(new Label(), { ...centred, y: 456, size: 18, textColor: ColorUtil.RED_NUM });
    this.button = this.add(new SimpleButton(), BUTTON);
    this.onTap(this.button, this.setOut);
  }

  protected override active(): void {
    this.listen(this.items, GameTouch.BEGIN, () => this.holdItems(true));
    // A touch can finish in each of these ways. If one were left out, the hold would stay set
    // after it and the manager would get a begin without an end.
    for (const end of [GameTouch.END, GameTouch.RELEASE_OUTSIDE, GameTouch.CANCEL]) {
      this.listen(this.items, captured(end), () => this.holdItems(false));
    }
  }

  protected override deActive(): void {
    // A card that goes away under the finger may not hear the touch finish, so it reports the end
    // itself. The flag keeps it from reporting one that never began.
    if (this.isItemHeld) this.holdItems(false);
  }

  protected override dataChanged(): void {
    const stage = this.data;
    const [state, stars] = [this.manager.getStateOf(stage), this.manager.getStarsOf(stage)];
    this.title.text = word('stage', stage.sort);
    this.guard.show(stage.dupGrade.at(0) ?? 0, HeadMode.KIND);
    this.passedStamp.visible = state === 'passed';
    // Only the number of stars counts, so ticks run from the first condition: 2 stars of 3 tick
    // indexes 0 and 1 and leave 2 open.
    this.conditions.fill(stage.starLimit, (line, condition, index) => line.setData(condition, index < stars));
    const drops = dropsOf(state === 'passed' ? undefined : stage.firseAward, stage.showDrop);
    // As wide as the items shown, three at most, without the gap after the last one; five drops
    // give three cells and two gaps, and the rest is reached by scrolling.
    this.items.width = Math.min(drops.length, ITEMS.most) * (DupGeneralPartPropGrid.WIDTH + ITEMS.gap) - ITEMS.gap;
    this.items.dataProvider = drops;
    this.levelNote.text = this.isLevelTooLow ? ownWord('needsLevel', stage.enterLv) : '';
    // Only a locked stage turns the button gray. A level that is too low shows in the note above
    // it, so the tap has to check both again.
    this.button.set({ source: this.offersSweep ? SWEEP_FACE : FIGHT_FACE, gray: state === 'locked' });
  }

  private holdItems(isHeld: boolean): void {
    this.isItemHeld = isHeld;
    this.manager.emit(isHeld ? DupGeneralManager.PROP_BEGIN_TOUCH : DupGeneralManager.PROP_BEGIN_END);
  }

  private setOut(): void {
    // An unknown number of fights counts as none. The checks run in order and the first that fails
    // gives the reason, so a locked stage is never refused for its level.
    const [guide, fightsLeft] = [dupGuides.general, fightsLeftOf(DupConst.TYPE_GENERAL) ?? 0];
    if (this.manager.getStateOf(this.data) === 'locked') guide.refuse(word('stageLocked'));
    else if (this.isLevelTooLow) guide.refuse(word('levelTooLow'));
    else if (fightsLeft <= 0) guide.refuse(word('noFights'));
    else openSelection(PrepFightBattleConst.BATTLE_TYPE_GENERAL, this.data.tid, this.offersSweep);
  }
}
