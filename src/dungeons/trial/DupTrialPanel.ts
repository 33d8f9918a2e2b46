/*
 * Draws the trial's main window from `DupTrialManager` and turns its taps into events. `configUI`
 * builds the parts; each opening then subscribes to changes, draws the state with `updateInfo` and
 * runs the entrance, in which both figures fade in and the player walks while the land slides
 * towards him. `deActive` undoes what the entrance moved, so that the next opening starts from the
 * same places. A waiting box takes precedence over the fight on the button, and bars the tap on
 * the enemy.
 */
import { LivethingVo } from '#battle/field/LivethingVo';
import { MasterLivething } from '#battle/shared/MasterLivething';
import { PoseState } from '#battle/shared/PoseState';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { LayerManager } from '#core/app/LayerManager';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { Box, type Point, Rect } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { PrepFightBattleConst } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { Effect } from '#ui/effect/Effect';
import { ColorUtil } from '#ui/util/ColorUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { PropsNameGrid } from '#ui/widgets/PropsNameGrid';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { hearRecords } from '../main/hearRecords';
import { CellGroup } from '../map/CellGroup';
import { DupRankStrip } from '../rank/DupRankStrip';
import { openSelection } from '../stageParts/controls';
import type { DupTrialBaseVo } from './DupTrialBaseVo';
import { DupTrialManager } from './DupTrialManager';
import { DupTrialPointItem } from './DupTrialPointItem';

const word = languageTexts({ progress: 100709, allPassed: 1237 });

const [WIDTH, HEIGHT] = [1280, 680];
const ROW = { x: 410, y: 520, width: 676 };
/**
 * Each face carries its own position, so that a change of picture does not leave the button at
 * another face's place.
 */
const FACES = {
  box: { source: 'dupTrialSkin_json.dupTrial_14_png', x: 550, y: 200 },
  finished: { source: 'dupTrialSkin_json.dupTrial_15_png', x: 550, y: 200 },
  fight: { source: 'dupTrialSkin_json.dupTrial_2_png', x: 540, y: 250 },
};
const APPEARANCE = 70002;
const FADE_MS = 1000;
/** The player's general walks this far, while the land comes as far towards him. */
const WALK = 400;
const WALK_FRAMES = 100;

const manager = () => DupTrialManager.getInstance();
const bus = () => GameDispatcher.getInstance();

/** The trial's window: the player's general walks up to the next enemy, over the chapter's progress. */
export class DupTrialPanel extends PopPanel {
  fightButton: SimpleButton;
  enemyArea: Box;
  progressBar: Image;
  private enemyGroup: Box;
  private points: CellGroup<DupTrialPointItem>;
  private awards: CellGroup<PropsNameGrid>;
  private nameLabel: Label;
  private foreground: Box;
  private figures: MasterLivething[];

  constructor() {
    super('', false, 0, 1, false);
    this.setSize(WIDTH, HEIGHT);
    this.setImgTitle('dupTrail');
  }

  protected override configUI(): void {
    this.figures = [];
    // The land is wider than the window, and a wide stage would show the rest of it.
    this.enemyGroup = this.add(new Box(), { mask: new Rect(0, 0, WIDTH, HEIGHT) }).add(new Box());
    this.enemyGroup.add(new Image(UrlManager.getDupTrialBg('trial_bg')));
    this.enemyArea = this.enemyGroup.add(new Box(), { x: 1130, y: 200, width: 150, height: 200, touchChildren: false });
    // A waiting box ends the tap here: the defenders open only when `hasAward` is false.
    this.onTap(this.enemyArea, () => manager().hasAward || bus().emit(EventName.OPEN_TRIAL_DEFNSE_PANEL));
    this.add(new Image('dupTrialSkin_json.dupTrial_1_png'), { x: 470, y: 44 });
    this.add(new Image('dupTrialSkin_json.dupTrial_8_jpg'), { y: 446, width: WIDTH, height: HEIGHT - 446 });
    this.fightButton = this.add(new SimpleButton());
    this.onTap(this.fightButton, this.onFightTap);
    const shopButton = this.add(new SimpleButton('dupTrialSkin_json.dupTrial_4_png'), { x: 1170, y: 570 });
    this.onTap(shopButton, () => bus().emit(EventName.OPEN_TRIAL_SHOP_PANEL));
    this.addProgress();
    const rankButton = this.add(new SimpleButton('dupSkin_json.rank_btn_png'), { x: 256, y: 570 });
    this.onTap(rankButton, () => manager().emit(DupTrialManager.OPEN_RANK_PANEL));
    this.add(new DupRankStrip(manager()), { x: 10, y: 458 });
    // Added last, so that the player is drawn over the controls as he walks; not touchable, so
    // that he takes no taps from them.
    this.foreground = this.add(new Box(), { touchable: false });
  }

  protected override active(): void {
    this.listen(manager(), DupTrialManager.UPDATE_INFO, this.updateInfo);
    this.whileActive(hearRecords(this.updateInfo, this));
    this.updateInfo();
    this.playEntrance();
  }

  protected override deActive(): void {
    // `walk` has moved the land by up to 400; without this the next enemy could start at 780
    // instead of 1180.
    this.enemyGroup.x = 0;
    // `splice(0)` empties the list while handing over its figures. Closing during the fade leaves
    // them half transparent, so alpha is restored before the reset.
    for (const figure of this.figures.splice(0)) figure.set({ alpha: 1 }).reset();
  }

  private addProgress(): void {
    // The bar is 12 high and begins 6 above the row, so its middle lies on the line of the points.
    const bar = { x: ROW.x, y: ROW.y - 6, height: 12 };
    this.add(new Image('dupTrialSkin_json.track_png', [6, 5, 1, 1]), { ...bar, width: ROW.width });
    this.progressBar = this.add(new Image('dupTrialSkin_json.dupTrial_13_png', [6, 5, 1, 1]), { ...bar, width: 0 });
    this.points = this.add(new CellGroup(() => new DupTrialPointItem()), { x: ROW.x, y: ROW.y });
    this.awards = this.add(new CellGroup(() => new PropsNameGrid()), { x: ROW.x - 14, y: 562 });
    const look = { size: 24, textColor: ColorUtil.ORANGE_NUM };
    this.nameLabel = this.add(new Label(), { ...look, x: 470, y: 57, width: 340, textAlign: 'center' });
    this.add(new Label(word('progress')), { ...look, x: 262, y: ROW.y - 12 });
  }

  private updateInfo(): void {
    const { record, shownStage, hasAward } = manager();
    if (!record || !shownStage) return;
    this.nameLabel.htmlText = shownStage.name;
    const usualFace = record.currentId === 0 ? FACES.finished : FACES.fight;
    // The box belongs to the last stage passed, which may end the chapter before the one drawn:
    // the button can show a box over a row that has only begun.
    this.fightButton.set(hasAward ? FACES.box : usualFace);
    this.drawProgress(shownStage);
    this.awards.fill(shownStage.show_award, (cell, item, index) => cell.set({ x: 110 * index }).setDataByPropVo(item));
  }

  private drawProgress(shown: DupTrialBaseVo): void {
    const stages = manager().getListByChapter(shown.chapter);
    // Four stages give 676 / 3, about 225.3 a step, and the fourth fills the bar to 676. A chapter
    // of one stage would divide by zero, so its step is 0.
    const step = stages.length > 1 ? ROW.width / (stages.length - 1) : 0;
    this.progressBar.width = step * stages.indexOf(shown);
    this.points.fill(stages, (point, stage, index) => point.set({ x: step * index }).setData(stage));
  }

  private playEntrance(): void {
    const leader = MasterManager.getInstance().getMasterList().at(0);
    const player = this.addFigure(leader?.tid, true, this.foreground, { x: 100, y: 350 });
    const enemy = this.addFigure(manager().shownStage?.dupGrade.at(0), false, this.enemyArea, { x: 50, y: 150 });
    this.startFrameTimer(1, () => {
      for (const figure of this.figures) figure.step();
    });
    if (enemy) this.startTween(enemy).to({ alpha: 1 }, FADE_MS);
    // Only the player's tween calls `walk`, so without a player the land stays still too, and the
    // enemy just fades in at his place.
    if (player)
      this.startTween(player)
        .to({ alpha: 1 }, FADE_MS)
        .call(() => this.walk(player));
    for (const x of [75, 1200]) {
      this.startEffect(Effect.createEffect(APPEARANCE), x, 350, this.foreground).set({ scaleX: 2, scaleY: 1.5 });
    }
  }

  private addFigure(
    tid: number | undefined,
    isAttacker: boolean,
    parent: Box,
    place: Point,
  ): MasterLivething | undefined {
    // A missing tid is looked up as 0. Where no config is found there is no figure, and the
    // entrance goes on without it.
    const config = MasterManager.getInstance().getMasterConfigVo(tid ?? 0);
    if (!config) return undefined;
    const vo = new LivethingVo();
    vo.isAttacker = isAttacker;
    vo.setMasterBaseData(config);
    const figure = parent.add(MasterLivething.create(vo, false, true), { ...place, alpha: 0 });
    this.figures.push(figure);
    return figure;
  }

  private walk(player: MasterLivething): void {
    // Both tweens take the same time. The player goes from 100 to 500 and the enemy from 1130 + 50
    // = 1180 to 780, so the gap shrinks from 1080 to 280.
    const ms = Math.floor(WALK_FRAMES * LayerManager.frameTime);
    player.poseState = PoseState.MOVE;
    this.startTween(this.enemyGroup).to({ x: -WALK }, ms);
    this.startTween(player)
      .to({ x: player.x + WALK }, ms)
      .call(() => {
        player.poseState = PoseState.STAND;
      });
  }

  private onFightTap(): void {
    const { record, hasAward } = manager();
    if (!record) return;
    // The cases come in the same order as in `updateInfo`, so that a tap does what the button
    // shows. The claim goes by `maxId`, the last stage passed, the fight by `currentId`.
    if (hasAward) bus().emit(EventName.SEND_TRIAL_BOX_AWARD, record.maxId);
    else if (record.currentId === 0) Message.show(word('allPassed'));
    else openSelection(PrepFightBattleConst.BATTLE_TYPE_DUP_TRIAL, record.currentId);
  }
}
