/*
 * Shows the military dungeon: a tower of four chapters on the left, three enemy cards on the
 * right, and the refresh control below. The parts are built once, and updateInfo derives the whole
 * state from the manager whenever the dungeon record or the enemy list changes. Taps on the
 * ranking, the shop and the refresh only emit events. The controller sends the refresh request and
 * calls playEffect when it succeeds.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { MoneyType } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ColorUtil } from '#ui/util/ColorUtil';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DreamShopManager } from '../dreamShop/DreamShopManager';
import { hearRecords } from '../main/hearRecords';
import { helpButton } from '../stageParts/controls';
import { CAPTION } from '../stageParts/looks';
import { DupMilitaryChapterItem } from './DupMilitaryChapterItem';
import { DupMilitaryItem } from './DupMilitaryItem';
import { DupMilitaryManager } from './DupMilitaryManager';
import { word } from './militaryTexts';

/** The place of the lowest chapter; the others stand on it. */
const TOWER = { x: 30, y: 498, step: 107 };
/**
 * Cards stand at 297, 617 and 937. Each is 300 wide, so the last ends at 1237.
 */
const ENEMIES = { count: 3, x: 297, y: 166, step: 320 };
/**
 * Covers the cards exactly: it starts at the same corner, and 297 + 940 = 1237.
 */
const OVERLAY = { x: 297, y: 166, width: 940, height: 470 };

const manager = () => DupMilitaryManager.getInstance();

/** The military dungeon: the tower of chapters, and the three enemies of the player's. */
export class DupMilitaryView extends PopPanel {
  refreshButton: SimpleButton;
  shopButton: SimpleButton;
  rankButton: SimpleButton;
  private chapters: DupMilitaryChapterItem[];
  private enemies: DupMilitaryItem[];
  private towerTop: Image;
  private refreshControl: Box;
  private price: MoneyLine;
  private closedOverlay: Box;
  private finishedOverlay: Box;

  constructor() {
    super('', false, 0, 1, true, true, 9);
    this.setSize(1280, 720);
    this.setImgTitle('military');
  }

  playEffect(): void {
    for (const enemy of this.enemies) enemy.flip();
  }

  protected override configUI(): void {
    const { count, x, y, step } = ENEMIES;
    this.buildTower();
    this.enemies = Array.from({ length: count }, (_, k) => this.add(new DupMilitaryItem(), { x: x + step * k, y }));
    const line = { x, y: 106, width: OVERLAY.width, textAlign: 'center' } as const;
    this.add(new Label(word('closesAtMidnight')), { ...line, size: 24, ...Label.OUTLINED });
    // Both overlays are added after the cards and so lie above them.
    this.closedOverlay = this.addOverlay('dupMilitarySkin_json.bg_1_png', word('opensOnMonday'));
    this.finishedOverlay = this.addOverlay('dupMilitarySkin_json.over_png', word('finished'));
    this.buildRefreshControl();
    this.rankButton = this.add(new SimpleButton('dupMilitarySkin_json.rank_png'), { x: 1166, y: 70 });
    this.onTap(this.rankButton, () => manager().emit(DupMilitaryManager.OPEN_RANK_PANEL));
    const help = helpButton(() => word('rules'), { x: 50, y: 100 });
    this.add(help, { x: 14, y: 74, source: 'btnSkin_json.btn_18_png' });
  }

  protected override active(): void {
    this.whileActive(hearRecords(this.updateInfo, this));
    this.listen(manager(), DupMilitaryManager.DUP_INFO_UPDATE, this.updateInfo);
    this.listen(DreamShopManager.getInstance(), DreamShopManager.FLAG_VALUE_CHANGE, this.updateShopDot);
    // The setter also reports the dungeon's dot again, so the mark for an unseen stage goes out on
    // opening. With no stage left the getter is false, and the unseen state is kept for later.
    if (manager().isFirstShowRed) manager().isFirstShowRed = false;
    this.updateInfo();
    // The listener above hears changes only, so the present state has to be drawn once here.
    this.updateShopDot();
  }

  private buildTower(): void {
    const { x, y, step } = TOWER;
    const { CHAPTERS_SHOWN } = DupMilitaryManager;
    this.add(new Image('dupMilitarySkin_json.bottom_png'), { x: x - 15, y: y + step });
    // Built from the bottom up, at y 498, 391, 284 and 177. Index 0 is the lowest storey, which
    // updateInfo relies on when it adds the index to the lowest chapter.
    this.chapters = Array.from({ length: CHAPTERS_SHOWN }, (_, k) =>
      this.add(new DupMilitaryChapterItem(), { x, y: y - step * k }),
    );
    this.towerTop = this.add(new Image(), { x, y: y - step * CHAPTERS_SHOWN });
    // The cloud lies over the tower and must not catch touches.
    this.add(new Image('dupMilitarySkin_json.cloud_png'), { y: 64, touchable: false });
    this.shopButton = this.add(new SimpleButton('dupMilitarySkin_json.mall_png'), { x: 112, y: 620 });
    this.onTap(this.shopButton, () => GameDispatcher.getInstance().emit(EventName.OPEN_DREAM_SHOP_PANEL));
  }

  private buildRefreshControl(): void {
    const control = this.add(new Box(), { x: 590, y: 652 });
    // Price and button share one box so that updateInfo can grey them together.
    this.refreshControl = control;
    control.add(new Label(word('refreshCost')), { y: 14, ...CAPTION });
    this.price = control.add(new MoneyLine(), { x: 112, y: 7 });
    this.refreshButton = control.add(new SimpleButton('btnSkin_json.btn_20_png', word('refresh')), { x: 226 });
    this.onSpendingTap(this.refreshButton, this.refresh);
  }

  private addOverlay(picture: string, text: string): Box {
    const overlay = this.add(new Box(), { ...OVERLAY, visible: false });
    overlay.add(new Image(picture));
    overlay.add(new Label(text), { y: 380, horizontalCenter: 0, size: 30, ...Label.OUTLINED });
    return overlay;
  }

  private updateInfo(): void {
    const { enemyList, dupVo, allChapter, isCanFight } = manager();
    const shown = dupVo && manager().getDupBaseVoById(dupVo.shownId);
    // Until both the enemy list and the shown stage are known, the screen stays as it was.
    if (!enemyList || !shown) return;
    this.price.setPrice(MoneyUtil.getMoneyTidByType(MoneyType.GOLD_COIN), dupVo.buyGold);

    // The hours do not hold in the highest chapter.
    const isHighest = shown.chapter >= allChapter;
    // Closed and finished exclude each other, since one needs a lower chapter and the other the
    // highest. With five chapters, a Tuesday closes chapter 2 but leaves chapter 5 open.
    const isClosed = !isHighest && !isCanFight;
    const isFinished = isHighest && dupVo.currentId === 0;
    // An empty list gives every card an undefined stage, which hides it.
    const stages = isClosed || isFinished ? [] : manager().getDupBaseVoListById(shown.dupId);
    // Stages and enemies are paired by position, so an enemy list of two hides the third card.
    for (const [k, enemy] of this.enemies.entries()) enemy.setData(stages.at(k), enemyList.at(k));
    // With chapter 5 current the lowest is 2, and the storeys read 2, 3, 4 and 5.
    for (const [k, chapter] of this.chapters.entries()) chapter.setData(manager().getCurShowMinChapter() + k);
    // The tower gets its roof only in the highest chapter; below that another plain storey
    // suggests that it goes on.
    this.towerTop.source = isHighest ? 'dupMilitarySkin_json.top_png' : 'dupMilitarySkin_json.item_png';
    this.closedOverlay.visible = isClosed;
    this.finishedOverlay.visible = isFinished;
    ColorUtil.setGray(this.refreshControl, isClosed || isFinished);
  }

  private updateShopDot(): void {
    this.shopButton.setBubble(DreamShopManager.getInstance().isFlag);
  }

  private refresh(): void {
    const { dupVo, enemyList } = manager();
    if (!dupVo) return;
    // The order decides which refusal is shown: nothing left comes first, then an empty enemy
    // list, and the price is judged last. The hours themselves are not consulted here.
    if (dupVo.currentId === 0) Message.show(word('nothingToRefresh'));
    else if (enemyList?.length === 0) Message.show(`${word('opensOnMonday')}，${word('closesAtMidnight')}`);
    else if (MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, dupVo.buyGold))
      manager().emit(DupMilitaryManager.REQ_REFRESH);
  }
}
