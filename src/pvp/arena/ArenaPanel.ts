/*
 * Builds the arena's main screen and turns taps into bus events or into the opening of other
 * panels. It holds no arena data of its own: each redraw reads ArenaManager afresh. On opening it
 * asks for the info, subscribes to the manager's events and draws at once what the manager already
 * knows. The answer then arrives as an event that redraws the same widgets, and only that event
 * may bring up the arrow at an opponent. The slide of the opponents is a one-time flag, set on
 * opening and used up by the first filled list.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { GameManager } from '#core/app/GameManager';
import { singleton } from '#core/lib/singleton';
import { PrepFightBattleConst } from '#protocol';
import { HelpTipView } from '#ui/base/HelpTipView';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { ZorScroller } from '#ui/base/ZorScroller';
import { ColorUtil } from '#ui/util/ColorUtil';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { HonorShopConst } from '../honorShop/HonorShopConst';
import { ArenaConst } from './ArenaConst';
import { ArenaDefenceStrip } from './ArenaDefenceStrip';
import { ArenaEnemyItem } from './ArenaEnemyItem';
import { ArenaManager } from './ArenaManager';
import { ArenaRankAwardPanel } from './ArenaRankAwardPanel';
import { ArenaRankBoard } from './ArenaRankBoard';
import { ArenaRankPanel } from './ArenaRankPanel';
import { ArenaRankResultPanel } from './ArenaRankResultPanel';
import { ArenaReportPanel } from './ArenaReportPanel';
import { closeEnemyArrow, pointAtEnemy, pointAtShop } from './arenaGuides';
import { ownWord, word } from './arenaTexts';
import { buyChallenge } from './buyChallenge';

const battleType = PrepFightBattleConst.BATTLE_TYPE_ARENA;
/** From row to row. */
const STAGGER_MS = 30;

const bus = () => GameDispatcher.getInstance();

/** The arena's home: the player's rank and defence team on the left, the opponents on offer on the right. */
export class ArenaPanel extends PopPanel {
  enemies: ZorScroller<ArenaEnemyItem>;
  shopButton: SimpleButton;
  buyButton: SimpleButton;
  private board: ArenaRankBoard;
  private defence: ArenaDefenceStrip;
  private challenges: Label;
  /** The next opponents slide in. */
  private slidesIn: boolean;

  constructor() {
    super('', false, 0, 1, true, true, 3);
    this.setSize(PopPanel.FULL_WIDTH, PopPanel.FULL_HEIGHT);
    this.setImgTitle('arena');
    this.openSound = 'click_arena';
  }

  protected override configUI(): void {
    this.slidesIn = false;
    this.board = this.add(new ArenaRankBoard(), { x: 22, y: 12 });
    this.defence = this.add(new ArenaDefenceStrip(), { x: 22, y: 284 });
    this.addButton('arena_report', 40, 410, () => singleton(ArenaReportPanel).open());
    this.addButton('arena_ranking', 187, 410, () => singleton(ArenaRankPanel).open());
    this.addButton('arena_awards', 334, 410, () => singleton(ArenaRankAwardPanel).open());
    this.shopButton = this.addButton('arena_shop', 40, 530, () =>
      OpenLinkUtil.openByEvent(EventName.OPEN_HONOR_SHOP_PANEL, { index: HonorShopConst.VIEW_INDEX_ARENA }),
    );
    // With cityId 0 and no playerId the selection panel edits the defence team. A tap on an
    // opponent sends the same event, but with the opponent's rank and id.
    this.addButton('arena_defence', 252, 530, () =>
      bus().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { cityId: 0, battleType }),
    );
    this.onTap(this.add(new SimpleButton('btnSkin_json.btn_18_png'), { x: 26, y: 16 }), () =>
      HelpTipView.show(ownWord('rules')),
    );
    this.addEnemies();
  }

  protected override active(): void {
    const manager = ArenaManager.getInstance();
    // Set before draw() below, because updateEnemyList reads the flag there and clears it once
    // there are rows to slide.
    if (this.isPlayerClose) this.slidesIn = true;
    this.askForInfo();
    // A new day asks again, so a panel left open over the change of day does not keep the old
    // figures.
    this.listenBus(GameManager.CROSS_NEXT_DAY, this.askForInfo);
    this.listen(manager, ArenaManager.EVENT_INFO_UPDATE, this.onUpdatePanel);
    this.listen(manager, ArenaManager.EVENT_MASTER_UPDATE, () => this.defence.updateMasterList());
    this.listen(manager, ArenaManager.EVENT_ENEMY_UPDATE, this.updateEnemyList);
    this.listen(manager, ArenaManager.FLAG_VALUE_CHANGE, this.onFlagValuChangeHandler);
    // The arrow goes with any other mask.
    this.listenBus(EventName.SHOW_GUIDE, this.forgetArrow);
    this.listenBus(EventName.CLOSE_GUIDE, this.forgetArrow);
    this.onFlagValuChangeHandler();
    // Calls draw and not onUpdatePanel: what is known may be out of date, and the arrow must wait
    // for the answer to the request above.
    this.draw();
    // A rise above 0 is a result not yet celebrated. The result panel sets it back to 0 on
    // closing, so the next opening does not show it again; showGuide runs after that closing.
    if (manager.resultUpRank > 0) ArenaRankResultPanel.show(this.showGuide, this);
  }

  protected override deActive(): void {
    this.forgetArrow();
  }

  private addButton(name: string, x: number, y: number, handler: () => void): SimpleButton {
    const button = this.add(new SimpleButton(`arenaSkin_json.${name}_png`), { x, y });
    this.onTap(button, handler);
    return button;
  }

  private addEnemies(): void {
    const [x, width] = [478, 761];
    this.enemies = this.add(new ZorScroller(ArenaEnemyItem, width, 518, 0, 3), { x, y: 12 });
    this.enemies.setClickItemCall(this, this.onItemTapHanler);
    this.challenges = this.add(new Label(), { x, y: 570, width, size: 24, textAlign: 'center' });
    // The plus button stands 120 right of the middle of the centred label: 478 + 761 / 2 + 120 =
    // 978.5.
    this.buyButton = this.add(new SimpleButton('btnSkin_json.btn_add_png'), { x: x + width / 2 + 120, y: 560 });
    this.onTap(this.buyButton, buyChallenge);
    const refresh = new SimpleButton('btnSkin_json.btn_2_png', word('refresh'));
    this.onTap(this.add(refresh, { x: x + width - 160, y: 552 }), () => bus().emit(EventName.SEND_ARENA_CHANGE_ENEMY));
  }

  private forgetArrow(): void {
    ArenaManager.getInstance().isGuideIng = false;
  }

  private askForInfo(): void {
    bus().emit(EventName.SEND_ARENA_INFO);
  }

  /**
   * Runs on the answer to the info request. The draw comes first because it fills the cells from
   * which the last one is then taken. The arrow needs a player without a rank (0) who has a
   * challenge left; on an empty list at(-1) gives undefined and no arrow appears.
   */
  private onUpdatePanel(): void {
    this.draw();
    const { myRank, leftChallenge } = ArenaManager.getInstance();
    const weakest = this.enemies.cells.at(-1);
    if (myRank === 0 && leftChallenge > 0 && weakest) pointAtEnemy(weakest, this);
  }

  private draw(): void {
    const { leftChallenge, maxChallengeTime } = ArenaManager.getInstance();
    const color = leftChallenge > 0 ? ColorUtil.GREEN_STR : ColorUtil.RED_STR;
    this.challenges.htmlText = word('challenges', color, leftChallenge, maxChallengeTime);
    this.board.update();
    this.updateEnemyList();
    this.defence.updateMasterList();
  }

  /**
   * Reached from draw as well as from the manager's own event for a new offer, so it must bear
   * being called several times in a row.
   */
  private updateEnemyList(): void {
    // In place, so that the answer does not cut the slide short.
    this.enemies.replaceAllDataProvider(ArenaManager.getInstance().enemyList);
    const { cells } = this.enemies;
    // While there are no cells the flag stays set, so the slide is kept for the first list that
    // has any.
    if (!this.slidesIn || cells.length === 0) return;
    this.slidesIn = false;
    // The delays grow with the place in the list: four rows get 0, 30, 60 and 90 ms.
    for (const [index, cell] of cells.entries()) cell.tween(STAGGER_MS * index);
  }

  /**
   * Checks the remaining challenges first: with none left a message appears, and neither the
   * selection nor the arrow changes.
   */
  private onItemTapHanler(index: number): void {
    const { enemies } = this;
    const { rank, playerId } = enemies.items[index];
    if (ArenaManager.getInstance().leftChallenge <= 0) {
      Message.show(word('noChallenges'));
      return;
    }
    // Compares the item's index and not the cell's place in the array, and sets every cell, so
    // that the former choice loses its mark.
    for (const cell of enemies.cells) cell.select = cell.itemIndex === index;
    closeEnemyArrow();
    // The opponent's rank travels as cityId; the playerId beside it says who held that rank when
    // the offer was made.
    bus().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { cityId: rank, battleType, playerId });
  }

  private onFlagValuChangeHandler(): void {
    this.shopButton.setBubble(ArenaManager.getInstance().getFlagValue(ArenaConst.FLAG_RANK_SHOP) === 1);
  }

  private showGuide(): void {
    pointAtShop(this.shopButton);
  }
}
