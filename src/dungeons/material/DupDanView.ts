/*
 * Draws one page of the material hub from the record of its kind and the look in PAGE_LOOKS, and
 * turns taps on its buttons into requests. The chosen stage lives in DupMainManager.selectId,
 * which the stage cells write and this page reads. A record update puts the choice back to the
 * current stage and redraws, while a change of selection just switches between the fight and the
 * sweep button. Both buttons pass the same refusal checks; a fight then goes out on the
 * GameDispatcher, while a sweep asks for its panel through an event of the manager.
 */
import { HallActUtil } from '#activities/ranked/hall/HallActUtil';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { RoleManager } from '#core/role/RoleManager';
import { Box } from '#engine';
import { PropsVo } from '#items/PropsVo';
import { DupConst } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopTabView } from '#ui/base/PopTabView';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { buyFight } from '../main/buyFight';
import { DupMainManager } from '../main/DupMainManager';
import type { DupVo } from '../main/DupVo';
import { helpButton } from '../stageParts/controls';
import { DupExpBaseItem } from './DupExpBaseItem';
import { DupPropItem } from './DupPropItem';
import { openDaysText, word } from './materialTexts';
import { PAGE_LOOKS } from './pageLooks';

/**
 * On opening, the stage column slides from x 868 to its place at 535 and fades in from half
 * opacity.
 */
const COLUMN = { fromX: 868, x: 535, slideMs: 300 };
/** So many drops stand centred on `centerX`; more scroll in the wide row. */
const DROPS = { most: 4, step: 100, centerX: 293, wide: { x: 70, width: 450 } };

/** The page of one material kind: its stages, drops and weekdays, and the buttons to fight, sweep and buy. */
export class DupDanView extends PopTabView {
  /** While set, buying a fight asks first. */
  gIsRemindConsume: boolean;
  fightButton: SimpleButton;
  sweepButton: SimpleButton;
  buyButton: SimpleButton;

  private background: Image;
  private wordPicture: Image;
  private hallPicture: Image;
  private drops: ZorScroller<DupPropItem>;
  private fightsLeft: Label;
  private openDays: Label;
  private column: Box;
  private stages: ZorScroller<DupExpBaseItem>;

  constructor(readonly type: number = DupConst.TYPE_DAN) {
    super();
    // A new page starts out asking; buy hands buyFight this page together with the field's name.
    this.gIsRemindConsume = true;
  }

  private get manager(): DupMainManager {
    return DupMainManager.getInstance();
  }

  /**
   * Looked up on each use, so a replaced record is not held here. It is undefined while the kind
   * has no record, and the callers must allow for that.
   */
  private get dup(): DupVo | undefined {
    return this.manager.getDupVoByType(this.type);
  }

  protected override configUI(): void {
    this.add(stretched('well'), { width: 877, height: 588 });
    this.background = this.add(new Image(), { x: 3, y: 3 });
    this.wordPicture = this.add(new Image(), { x: 143, y: 28 });
    this.hallPicture = this.add(new Image(), { x: 14, y: 108 });
    // It gets no x here because drawDrops sets x and width to fit the number of drops.
    this.drops = this.add(new ZorScroller(DupPropItem, DROPS.wide.width, 115, 10, 0, 'columns'), { y: 372 });
    this.drops.setOrientation('columns', 1);
    this.drops.scrollPolicyV = 'off';
    this.openDays = this.add(new Label(), { x: 70, y: 500, width: 446, size: 22, textAlign: 'center' });
    this.fightsLeft = this.add(new Label(), { x: 200, y: 542, size: 22 });
    this.buyButton = this.add(new SimpleButton('dupSkin_json.jiahao_png'), { x: 350, y: 533 });
    this.onTap(this.buyButton, this.buy);
    const help = helpButton(() => word('help'), { x: 400, y: 300 });
    this.add(help, { x: 18, y: 18 });
    this.addColumn();
  }

  protected override active(): void {
    // Opening the page therefore drops an earlier choice, since update writes selectId before it
    // draws.
    this.update();
    this.listen(this.manager, DupMainManager.DUP_LIST_UPDATE, this.update);
    // It comes after a lost connection, which changes nothing for the player.
    this.listen(this.manager, DupMainManager.DUP_LIST_INIT, this.draw);
    // The drops and weekdays need no redraw here: they follow the record's shownId and not the
    // choice.
    this.listen(this.manager, DupMainManager.SELECTED_CHANGE, this.switchButtons);
    // The guide is called when the slide has ended, so the fight button already stands at its
    // final place.
    this.startTween(this.column.set({ x: COLUMN.fromX, alpha: 0.5 }))
      .to({ x: COLUMN.x, alpha: 1 }, COLUMN.slideMs)
      .call(() => this.nomalGuide());
  }

  /**
   * Points the guide at the fight button if the lesson is at its step index_2. A kind without a
   * lesson leaves at the first check as well, because the negated undefined is true.
   */
  protected nomalGuide(): void {
    const { lesson } = PAGE_LOOKS[this.type];
    if (!lesson?.guide.runs(lesson.steps.index_2)) return;
    // The hole would lie over the sweep button, and the guide waits for a battle.
    if (!this.fightButton.visible) lesson.guide.end();
    else
      lesson.guide.pointAt(this.fightButton, { arrowDir: lesson.arrowDir, showMsg: lesson.says && word(lesson.says) });
  }

  /** Mostly the selection has moved the counter on by now, and its own hole stays. */
  protected closeGuide(): void {
    const { lesson } = PAGE_LOOKS[this.type];
    lesson?.guide.closeMask(lesson.steps.index_3);
  }

  private addColumn(): void {
    const column = this.add(new Box(), { x: COLUMN.x });
    this.column = column;
    column.add(new Image('dupSkin_json.rightBg_png'));
    column.add(new Label(word('chooseStage')), { x: 76, y: 26, width: 220, size: 24, textAlign: 'center' });
    this.stages = column.add(new ZorScroller(DupExpBaseItem, 250, 410, 0, -22, 'rows', 8, 10), { x: 61, y: 76 });
    // Both buttons get the same place in the column, which works because switchButtons shows
    // exactly one of them.
    const addButton = (label: string, onTap: () => void) => {
      const button = new SimpleButton('btnSkin_json.btn_3_png', label);
      this.onTap(button, onTap);
      return column.add(button, { x: 111, y: 506, width: 150, height: 60 });
    };
    this.fightButton = addButton(word('fight'), this.fight);
    this.sweepButton = addButton(word('sweep'), this.sweep);
  }

  /** Chooses the current stage. */
  private update(): void {
    // Without a record the shared choice is left alone, and draw then returns with the page as it
    // was.
    if (this.dup) this.manager.selectId = this.dup.currentId;
    this.draw();
  }

  private draw(): void {
    const { dup, manager, type } = this;
    if (!dup) return;
    const { background, hasWord = false } = PAGE_LOOKS[type];
    this.stages.dataProvider = manager.getListByType(type);
    this.background.source = UrlManager.getDupUrl(background);
    this.wordPicture.visible = hasWord;
    if (hasWord) this.wordPicture.source = UrlManager.getDupStepWordUrl(type);
    this.hallPicture.visible = HallActUtil.isAnyOpen;
    if (HallActUtil.isAnyOpen) this.hallPicture.source = UrlManager.getDupUrl('hallAct');
    this.fightsLeft.htmlText = word('fightsLeft') + dup.passTimes;
    // A greyed button still takes taps, and refusalOf answers them with the reason.
    for (const button of [this.fightButton, this.sweepButton]) ColorUtil.setGray(button, !dup.isOpen);
    // A new record can add a stage to hasPassList while selectId stays the same, so the buttons
    // are switched on a redraw too.
    this.switchButtons();
    // If no stage is found under shownId, the drops and weekdays drawn before remain.
    const stage = manager.getBaseVoById(dup.shownId);
    if (!stage) return;
    this.drawDrops(stage.showDropList);
    this.openDays.htmlText = openDaysText(stage.dayList);
  }

  /**
   * Up to four drops are centred: three take 300 and start at 293 - 150 = 143. Five would need
   * 500, so they get the row at x 70 with width 450 and scroll.
   */
  private drawDrops(tids: readonly number[]): void {
    const width = DROPS.step * tids.length;
    this.drops.set(tids.length > DROPS.most ? DROPS.wide : { x: DROPS.centerX - width / 2, width });
    this.drops.dataProvider = tids.map((tid) => new PropsVo(tid));
  }

  /**
   * A passed stage is offered for sweeping, another one for fighting. If the id finds no stage,
   * the fight button shows, so that a tap can still tell the player why nothing starts.
   */
  private switchButtons(): void {
    const stage = this.manager.getBaseVoById(this.manager.selectId);
    this.sweepButton.visible = Boolean(stage && this.dup?.hasPassList.includes(stage.id));
    this.fightButton.visible = !this.sweepButton.visible;
  }

  /** Why the chosen stage can be neither fought nor swept. */
  private refusalOf(dup: DupVo): string | undefined {
    // The order decides which single reason is named: on a closed day without fights left, the
    // player hears about the closed day.
    if (!dup.isOpen) return word('closedToday');
    if (dup.passTimes <= 0) return word('noFights');
    // This has to come before the level check, where a missing stage counts as level 0 and would
    // pass.
    if (this.manager.selectId === 0) return word('allPassed');
    // A redraw chooses the current stage whatever level it asks.
    const level = this.manager.getBaseVoById(this.manager.selectId)?.enterLv ?? 0;
    // The required level itself is enough: a stage asking 32 is open to a player of level 32 and
    // refused at 31.
    return level > RoleManager.getInstance().roleInfo.playerLvl ? word('levelTooLow') : undefined;
  }

  /** The chosen stage; nothing when that is refused. */
  private checkChoice(): number | undefined {
    // Without a record there is neither a refusal nor a stage, so the tap ends silently with
    // undefined.
    const refusal = this.dup && this.refusalOf(this.dup);
    if (!refusal) return this.dup && this.manager.getBaseVoById(this.manager.selectId)?.id;
    Message.show(refusal);
    // A refused stage brings no battle, and the guide would go on waiting for one.
    PAGE_LOOKS[this.type].lesson?.guide.end();
    return undefined;
  }

  private fight(): void {
    const dupId = this.checkChoice();
    if (!dupId) return;
    GameDispatcher.getInstance().emit(EventName.START_DUP_PRE_FIGHT, { dupId, isSweep: false });
    this.closeGuide();
  }

  private sweep(): void {
    const dupId = this.checkChoice();
    // Nothing is swept yet; the panel asks for the count and sends the request itself.
    if (dupId) this.manager.emit(DupMainManager.OPEN_SWEEP_SELECT_PANEL, { dupId, dupType: this.type });
  }

  private buy(): void {
    // This compares with false on purpose of the missing record: undefined is no refusal, and the
    // tap goes on to buyFight.
    if (this.dup?.isOpen === false) Message.show(word('noPurchaseToday'));
    else buyFight(this.type, this, 'gIsRemindConsume');
  }
}
