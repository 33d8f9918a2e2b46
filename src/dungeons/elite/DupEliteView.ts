/*
 * Shows the elite dungeon's panel: a row of stages below, and the boss, star conditions, rewards
 * and fight buttons of the chosen one above. Opening it selects the furthest unlocked stage in
 * DupEliteManager, fills the row and draws the details; after that, each SELECTED_CHANGE draws
 * them again. The panel keeps no stage itself but looks it up by the manager's selectedId. Both
 * buttons end in setOut, which checks the conditions before it opens the army selection.
 */
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import type { PropsVo } from '#items/PropsVo';
import { PropsStateGrid } from '#items/shared/PropsStateGrid';
import { DupConst, PrepFightBattleConst } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { buyFight } from '../main/buyFight';
import { fightsLeftOf, openSelection } from '../stageParts/controls';
import { FightsLeftBar } from '../stageParts/FightsLeftBar';
import { FIGHT_FACE, SWEEP_FACE } from '../stageParts/looks';
import { PooledRow } from '../stageParts/PooledRow';
import { StarLineBase } from '../stageParts/StarLineBase';
import type { DupEliteBaseVo } from './DupEliteBaseVo';
import { DupEliteItem } from './DupEliteItem';
import { DupEliteManager } from './DupEliteManager';
import { DupEliteStarItem } from './DupEliteStarItem';
import { ownWord, word } from './eliteTexts';

/**
 * Used for the look of the sweep button and again in setOut; both must go by the same limit.
 */
const STARS_TO_SWEEP = 2;
/** The row scrolls for a stage beyond this one. */
const IN_VIEW = 7;
/**
 * Shared by both reward rows, so that their columns line up.
 */
const ITEM_STEP = 130;

/**
 * Serves both rows: the drops pass it to fill directly, the awards call it and then add their own
 * mark.
 */
function drawItem(cell: PropsNameGrid, item: PropsVo): void {
  cell.setDataByPropVo(item);
  cell.showNameLabel();
}

/** The elite dungeon: the chosen boss with his stars and items, over the row of all stages. */
export class DupEliteView extends PopPanel {
  /** While set, buying a fight asks first. */
  isRemindConsume: boolean;
  fightButton: SimpleButton;
  sweepButton: SimpleButton;
  row: ZorScroller<DupEliteItem>;
  private boss: Image;
  private sweepHint: Label;
  private conditions: PooledRow<DupEliteStarItem>;
  private awards: PooledRow<PropsStateGrid>;
  private drops: PooledRow<PropsNameGrid>;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(1035, 680);
    this.setImgTitle('elite');
    // Set at construction and not in active, so opening the same panel again keeps the value it
    // has by then.
    this.isRemindConsume = true;
  }

  private get manager(): DupEliteManager {
    return DupEliteManager.getInstance();
  }

  private get stage(): DupEliteBaseVo | undefined {
    // Undefined while the selected id is 0 or unknown to the config, which is why updateDetails
    // and setOut both test for it.
    return this.manager.getDupBaseVoById(this.manager.selectedId);
  }

  protected override configUI(): void {
    this.add(new Image('dupEliteSkin_json.bg_png'), { x: 23, y: 77 });
    this.boss = this.add(new Image(), { x: 56, y: 94, scale: 0.8 });
    this.conditions = this.add(new PooledRow(() => new DupEliteStarItem(), { y: StarLineBase.STEP }), {
      x: 340,
      y: 104,
    });
    const heading = { x: 344, size: 22, textColor: ColorUtil.ORANGE_NUM };
    this.add(new Label(ownWord('firstAward')), { ...heading, y: 264 });
    this.add(new Label(ownWord('drops')), { ...heading, y: 394 });
    this.awards = this.add(new PooledRow(() => new PropsStateGrid(), { x: ITEM_STEP }), { x: 410, y: 236 });
    this.drops = this.add(new PooledRow(() => new PropsNameGrid(), { x: ITEM_STEP }), { x: 410, y: 366 });
    // The flag is handed over as owner and property name, not as a value, so this string must
    // match the field's name.
    const buy = () => buyFight(DupConst.TYPE_ELITE, this, 'isRemindConsume');
    this.add(new FightsLeftBar(DupConst.TYPE_ELITE, 'fights', buy), { x: 748, y: 100 });
    this.sweepHint = this.add(new Label(word('sweepHint')), { x: 796, y: 290, width: 200, textAlign: 'center' });
    this.sweepHint.set({ size: 20, textColor: ColorUtil.RED_NUM });
    this.sweepButton = this.add(new SimpleButton(SWEEP_FACE), { x: 814, y: 320 });
    this.fightButton = this.add(new SimpleButton(FIGHT_FACE), { x: 814, y: 404 });
    this.onTap(this.sweepButton, () => this.setOut(true));
    this.onTap(this.fightButton, () => this.setOut(false));
    // The height comes from the card class, so the row keeps fitting its cards if their size
    // changes.
    const row = new ZorScroller(DupEliteItem, 940, DupEliteItem.HEIGHT, 0, 0, 'columns');
    this.row = this.add(row, { x: 48, y: 492, scrollPolicyV: 'off' });
    row.setOrientation('columns', 1);
  }

  protected override active(): void {
    const { manager, row } = this;
    const first = manager.firseShowVo;
    // This happens before the listener below is added, so the panel's own details are drawn once,
    // by the direct call. That call is needed, since the setter emits nothing when the id is
    // unchanged.
    manager.selectedId = first?.dupId ?? 0;
    row.dataProvider = manager.baseList;
    row.stopAnimation();
    // For a first stage of sort 9 this is 2, and the row scrolls by 143 * 2 = 286. Up to sort 7 it
    // is 0 or less, and the row is not scrolled.
    const hidden = (first?.sort ?? 0) - IN_VIEW;
    if (hidden > 0)
      this.startTween(row)
        .wait(100)
        .to({ scrollH: DupEliteItem.WIDTH * hidden }, 200);
    this.updateDetails();
    this.listen(manager, DupEliteManager.SELECTED_CHANGE, this.updateDetails);
  }

  private updateDetails(): void {
    const { stage } = this;
    if (!stage) return;
    const stars = this.manager.getStarsOf(stage);
    this.boss.source = UrlManager.getMasterBodyUrl(stage.pic);
    // Conditions count as achieved in list order, by number of stars: with 2 stars, the lines at
    // index 0 and 1 are marked and the one at index 2 is not.
    this.conditions.fill(stage.star_limit, (line, condition, index) => line.setData(condition, index < stars));
    // Below two stars the hint appears and the button turns gray together; setOut still tests the
    // stars, so a tap is answered with a message.
    this.sweepHint.visible = this.sweepButton.gray = stars < STARS_TO_SWEEP;
    this.awards.fill(stage.show_award, (cell, item) => {
      drawItem(cell, item);
      // One star is enough to mark the awards, as they belong to the first win.
      cell.selected = stars > 0;
    });
    this.drops.fill(stage.show_drop, drawItem);
  }

  /**
   * The first obstacle decides the message: no fights left, then too few stars for a sweep, then a
   * closed stage. An unknown number of fights ends the call without any message. With 1 fight and
   * 1 star, a sweep is refused while a normal fight goes on to the selection.
   */
  private setOut(isSweep: boolean): void {
    const { stage, manager } = this;
    const fightsLeft = fightsLeftOf(DupConst.TYPE_ELITE);
    if (!stage || fightsLeft === undefined) return;
    if (fightsLeft <= 0) Message.show(word('noFights'));
    else if (isSweep && manager.getStarsOf(stage) < STARS_TO_SWEEP) Message.show(word('cannotSweep'));
    else if (!manager.canChallenge(stage)) Message.show(word('notOpen'));
    else openSelection(PrepFightBattleConst.BATTLE_TYPE_DUP_ELITE, stage.dupId, isSweep);
  }
}
