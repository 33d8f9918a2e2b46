/*
 * Shows the player's place in the step dungeon and starts its fights and sweeps. The widgets are
 * built in configUI; on opening, active subscribes to record and money changes and then draws
 * everything once. From then on updateInfo redraws from DupStepManager, which stays the source of
 * the progress, so the view keeps no copy of it. Most of the drawing hangs on shownStage, which
 * falls back to the top stage when there is no current one. Tapping fight or sweep reads the
 * progress again before the troop selection is opened.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { RoleVo } from '#core/role/RoleVo';
import { StoreConst } from '#economy/store/StoreConst';
import { Box } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { DUP_STEP_OPEN } from '#guide/GuideConst';
import { ArrowDir } from '#guide/GuideShowVo';
import { DupConst, MoneyType, PrepFightBattleConst } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ZorScroller } from '#ui/base/ZorScroller';
import { Effect } from '#ui/effect/Effect';
import { ColorUtil } from '#ui/util/ColorUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DupEliteManager } from '../elite/DupEliteManager';
import { DupGeneralPartPropGrid } from '../general/DupGeneralPartPropGrid';
import { dupGuides } from '../guides/dupGuides';
import { hearRecords } from '../main/hearRecords';
import { DupRankStrip } from '../rank/DupRankStrip';
import { ArmyFigure } from '../shared/ArmyFigure';
import { fightsLeftOf, helpButton, openSelection } from '../stageParts/controls';
import { dropsOf } from '../stageParts/drops';
import { FightsLeftBar } from '../stageParts/FightsLeftBar';
import { PooledRow } from '../stageParts/PooledRow';
import type { DupStepBaseVo } from './DupStepBaseVo';
import { DupStepManager } from './DupStepManager';
import { DupStepPartItem } from './DupStepPartItem';
import { word } from './stepTexts';

/**
 * The foot is the y of the lowest point of the progress bar, and a rung is the height of one
 * stage; five stages fill the ladder.
 */
const LADDER = { x: 70, foot: 482, rung: 100, stages: 5 };
/**
 * Has no x on purpose: setting it on a button gives the shared row and size and leaves the
 * button's own x alone.
 */
const BUTTON = { y: 596, width: 190, height: 67 };
/**
 * The fight button moves 100 to the left when the sweep button is shown at x 700.
 */
const FIGHT_X = { besideSweep: 500, alone: 600 };
/**
 * Up to six drops widen the list; with more, the width stays and the rest is reached by scrolling.
 */
const DROPS = { most: 6, gap: 14 };
/** From this stage on the elite dungeon is offered. */
const ELITE_SORT = 10;
const SWORD_EFFECT = 10028;
/**
 * Yields eight places, four for each reach, on both sides of the guard. The first, from reach -130
 * and y -40, is x -143.3 and y -40; its counterpart at reach -210 is x -223.3 and y -50, since the
 * second rank stands 10 higher.
 */
const TROOP_PLACES = [130, 210].flatMap((reach, rank) =>
  [-reach, reach].flatMap((x) => [-40, 14].map((y) => ({ x: x + y / 3, y: y - 10 * rank }))),
);

/** The step dungeon: a ladder of stages, the guard of the next one, what it yields, and the ranking. */
export class DupStepView extends PopPanel {
  fightButton: SimpleButton;
  sweepButton: SimpleButton;
  eliteButton: SimpleButton;
  caption: Label;
  progress: Image;
  drops: ZorScroller<DupGeneralPartPropGrid>;
  private tabs: PooledRow<DupStepPartItem>;
  private guardGroup: Box;
  private guard: ArmyFigure;
  private guardName: Label;
  private points: Label;

  constructor() {
    super('', false, 0, 1, false, true, 7);
    this.setSize(1280, 680);
    this.setImgTitle('dupStep');
  }

  private get manager(): DupStepManager {
    return DupStepManager.getInstance();
  }

  private get shownStage(): DupStepBaseVo | undefined {
    // Keeps the view filled after the last stage is passed, when there is no current one. Code
    // that must tell the two cases apart has to ask the manager itself, as fight and updateInfo
    // do.
    return this.manager.currentStage ?? this.manager.topStage;
  }

  protected override configUI(): void {
    this.addLadder();
    this.add(new Image(UrlManager.getDupUrl('step_bg')), { x: 375, y: 40 });
    this.guardGroup = this.add(new Box(), { x: 605, y: 170, touchable: false });
    this.guard = this.guardGroup.add(new ArmyFigure(TROOP_PLACES), { x: 90, y: 200 });
    this.guardName = this.add(new Label(), { x: 595, y: 402, width: 200, size: 24, textAlign: 'center' });
    const { HEIGHT } = DupGeneralPartPropGrid;
    const drops = new ZorScroller(DupGeneralPartPropGrid, 0, HEIGHT, DROPS.gap, 0, 'columns', DROPS.gap);
    this.drops = this.add(drops, { y: 464, horizontalCenter: 55, scrollPolicyV: 'off' });
    drops.setOrientation('columns', 1);
    this.fightButton = this.addButton('dupSkin_json.step_fight_png', FIGHT_X.alone, BUTTON.y, this.fight).set(BUTTON);
    this.sweepButton = this.addButton('dupSkin_json.step_sweep_png', 700, BUTTON.y, this.sweep).set(BUTTON);
    this.add(new FightsLeftBar(DupConst.TYPE_STEP, 'times'), { x: 910, y: 610 });
    this.addSideColumn();
  }

  protected override active(): void {
    // Subscribing comes before the first drawing, and both are done on every opening, because
    // changes that arrive while the panel is closed are not heard here.
    this.whileActive(hearRecords(this.updateInfo, this));
    this.listen(RoleManager.getInstance().roleInfo, RoleVo.CHANGE_MONEY, this.updatePoints);
    this.updateInfo();
    this.updatePoints();
    this.startEffect(Effect.createEffect(SWORD_EFFECT), 90, 30, this.guardGroup);
    this.nomalGuideIcon();
  }

  private addButton(source: string, x: number, y: number, onTap: () => void): SimpleButton {
    const button = this.add(new SimpleButton(source), { x, y });
    this.onTap(button, onTap);
    return button;
  }

  private addLadder(): void {
    const { x, foot, rung } = LADDER;
    this.add(new Image('dupSkin_json.step_ladder_png'), { x: x - 12, y: 62 });
    this.progress = this.add(new Image('dupSkin_json.step_progress_png'), { x, width: 8 });
    // The step between tabs is negative, so the first stage of a chapter stands at the foot and
    // later ones go up, in the same direction as the progress bar.
    this.tabs = this.add(new PooledRow(() => new DupStepPartItem(), { y: -rung }), { x: x + 30, y: foot - 22 });
    this.caption = this.add(new Label(), { x: 58, y: 540, size: 26, textColor: ColorUtil.ORANGE_NUM });
    this.add(
      helpButton(() => word('help')),
      { x: 310, y: 44 },
    );
  }

  private addSideColumn(): void {
    const { manager } = this;
    const bus = GameDispatcher.getInstance();
    const openStore = () => bus.emit(EventName.OPEN_STORE_PANEL, { index: StoreConst.VIEW_INDEX_TUPO });
    const openElite = () => bus.emit(EventName.OPEN_DUP_ELITE_PANEL);
    this.add(new DupRankStrip(manager), { x: 1034, y: 40 });
    // The panel does not open the ranking itself; it emits the request on the manager, while the
    // store and the elite dungeon are asked for on the global dispatcher.
    this.addButton('dupSkin_json.rank_btn_png', 1060, 270, () => manager.emit(DupStepManager.OPEN_TUPO_RANK_PANEL));
    this.addButton('dupSkin_json.rank_award_png', 1164, 270, () => manager.emit(DupStepManager.OPEN_RANK_AWARD_PANEL));
    this.addButton('dupSkin_json.step_store_png', 1060, 380, openStore);
    this.eliteButton = this.addButton('dupSkin_json.step_elite_png', 1164, 380, openElite);
    this.add(new Image('dupSkin_json.general_lastBg_png'), { x: 1086, y: 500, width: 150, height: 32 });
    this.add(new Image(MoneyUtil.getMoneyIconUrlByType(MoneyType.TUPO)), { x: 1062, y: 496, width: 40, height: 40 });
    this.points = this.add(new Label(), { x: 1100, y: 505, width: 130, size: 22, textAlign: 'center' });
  }

  private updatePoints(): void {
    this.points.text = String(RoleManager.getInstance().roleInfo.tuPo);
  }

  private updateInfo(): void {
    const { currentStage, topStage } = this.manager;
    const [dup, stage] = [this.manager.getProgress(), this.shownStage];
    // Offered when elite data is there already, or else once the highest passed stage has reached
    // sort 10; with nothing passed the sort counts as 0.
    this.eliteButton.visible = DupEliteManager.getInstance().hasData || (topStage?.sort ?? 0) >= ELITE_SORT;
    ThingTipManager.setTipIcon(this.eliteButton, (fightsLeftOf(DupConst.TYPE_ELITE) ?? 0) > 0, 60, 0);
    // Stands after the elite button, which does not depend on a record of this dungeon; what
    // follows needs both the record and a stage.
    if (!dup || !stage) return;
    this.caption.text = currentStage ? word('currentStage', currentStage.sort) : word('topReached');
    this.fightButton.x = dup.maxId > 0 ? FIGHT_X.besideSweep : FIGHT_X.alone;
    // Gray is a look here and no lock: a tap still reaches sweep, which explains that no sweeps
    // are left.
    this.sweepButton.set({ visible: dup.maxId > 0, gray: dup.passTimes <= 0 });
    // Counts the rungs below the shown stage within its group of five: sort 8 gives (8 - 1) % 5 =
    // 2, a height of 200 and a y of 282. Sort 6 starts again at 0, so this relies on sorts running
    // from 1 in fives, in step with the chapters.
    const height = LADDER.rung * ((stage.sort - 1) % LADDER.stages);
    // The image hangs from its top edge, so y has to rise by as much as the height grows for the
    // lower end to stay at the foot.
    this.progress.set({ y: LADDER.foot - height, height });
    const chapter = this.manager.getCurChapterList(stage.chapter).slice(0, LADDER.stages);
    this.tabs.fill(chapter, (tab, part) => tab.setData(part));
    // When the shown stage is the top one, its sort is not above the top sort, so the first-time
    // award is left out.
    this.updatePropList(stage, stage.sort > (topStage?.sort ?? 0));
    this.guard.show(stage.masterId);
    this.guardName.text = MasterManager.getInstance().getMasterConfigVo(stage.masterId)?.name ?? '';
  }

  private updatePropList(stage: DupStepBaseVo, isUnbeaten: boolean): void {
    const tids = stage.showDrop.map(({ tid }) => tid);
    const drops = dropsOf(isUnbeaten ? stage.firstAward : undefined, tids);
    // Three drops take three cells with their gaps plus one more gap. The list is centred
    // horizontally, so fitting the width to the count keeps a short row in the middle.
    this.drops.width = Math.min(drops.length, DROPS.most) * (DupGeneralPartPropGrid.WIDTH + DROPS.gap) + DROPS.gap;
    this.drops.dataProvider = drops;
    this.drops.stopAnimation();
  }

  private nomalGuideIcon(): void {
    // The pointer to the fight button is drawn only while the guide is at one of these two steps.
    if (!dupGuides.step.runs(DUP_STEP_OPEN.index_3, DUP_STEP_OPEN.index_12)) return;
    dupGuides.step.pointAt(this.fightButton, { arrowDir: ArrowDir.RIGHT_UP, showMsg: word('guideFight') });
  }

  private fight(): void {
    const [guide, stage] = [dupGuides.step, this.shownStage];
    // Must be asked before the stage: shownStage falls back to the top one, so without this check
    // a player with a currentId of 0 would be sent to fight a stage already passed. A missing
    // record is not equal to 0 and goes on to the next branch.
    if (this.manager.getProgress()?.currentId === 0) guide.refuse(word('allPassed'));
    else if (!stage) guide.end();
    else {
      guide.closeMask(DUP_STEP_OPEN.index_4, DUP_STEP_OPEN.index_13);
      openSelection(PrepFightBattleConst.BATTLE_TYPE_DUP_STEP, stage.id);
    }
  }

  private sweep(): void {
    const dup = this.manager.getProgress();
    if (!dup) return;
    // The stage swept is the highest one passed, not the one shown, which is usually the next to
    // fight.
    if (dup.passTimes <= 0) Message.show(word('noSweeps'));
    else openSelection(PrepFightBattleConst.BATTLE_TYPE_DUP_STEP, dup.maxId, true);
  }
}
