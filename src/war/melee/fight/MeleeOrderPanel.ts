/*
 * Asks which generals carry out an order and passes the choice on as an event. ask stores the
 * order before it opens the panel, because active fills the cells by it and makes a first choice.
 * Taps change that choice until confirm checks it, closes the panel and calls send. The choice
 * lives only in the selected flags of the cells. While the panel is open, an update of the fight
 * fills it anew, and it closes itself once nobody can carry the order out.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { BattleSide, MoneyType } from '#protocol';
import { Message } from '#ui/base/Message';
import { PopPanel } from '#ui/base/PopPanel';
import { MoneyUtil } from '#ui/util/MoneyUtil';
import { Label } from '#ui/widgets/Label';
import { MoneyLine } from '#ui/widgets/MoneyLine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { MeleeManager } from '../MeleeManager';
import { ownWord, word } from './fightTexts';
import { MeleeOrderItem } from './MeleeOrderItem';
import { MeleeOrderType, whoCan } from './orders';

const TEAM_SIZE = 8;
const [COLUMNS, STEP_X, STEP_Y] = [3, 270, 128];
/** Without the rows of generals. */
const [WIDTH, HEIGHT] = [874, 184];
const FOOT = { x: 34, bottom: 52 };

/** Where the player picks who carries an order out: one general or, to retreat, any number. */
export class MeleeOrderPanel extends PopPanel {
  okButton: SimpleButton;
  private order: MeleeOrderType;
  private cells: MeleeOrderItem[];
  private freeTimes: Label;
  private cost: MoneyLine;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(WIDTH, HEIGHT);
  }

  ask(order: MeleeOrderType, title: string): void {
    this.order = order;
    this.setTitle(title, true);
    this.open();
  }

  protected override configUI(): void {
    // All eight cells are made here and later only filled, shown or hidden. Cell 4 stands in
    // column 1 of row 1, at x 305 and y 216.
    this.cells = Array.from({ length: TEAM_SIZE }, (_, index) =>
      this.add(new MeleeOrderItem(), {
        x: 35 + STEP_X * (index % COLUMNS),
        y: 88 + STEP_Y * Math.floor(index / COLUMNS),
      }),
    );
    for (const cell of this.cells) this.onTap(cell, () => this.choose(cell));
    this.freeTimes = this.add(new Label(), { ...FOOT, size: 22 });
    this.cost = this.add(new MoneyLine(), FOOT);
    this.okButton = this.add(new SimpleButton('btnSkin_json.btn_3_png', ownWord('giveOrder')), { x: 690, bottom: 32 });
    this.onTap(this.okButton, this.confirm);
  }

  /** The first is chosen; to retreat, all. */
  protected override active(): void {
    const melee = MeleeManager.getInstance();
    this.listen(melee, MeleeManager.EVENT_FIGTH_INFO_UPDATE, this.follow);
    this.listen(melee, MeleeManager.EVENT_PLAYER_INFO_UPDATE, this.writePrice);
    const ids = whoCan(this.order).map(({ generalId }) => generalId);
    this.fill(this.order === MeleeOrderType.RETREAT ? ids : ids.slice(0, 1));
    this.writePrice();
  }

  private get chosen(): number[] {
    // A hidden cell may hold no data, or that of an earlier fill, so it is passed over before its
    // data is read.
    return this.cells.flatMap(({ visible, selected, data }) => (visible && selected ? data.fighter.generalId : []));
  }

  private fill(chosen: readonly number[]): void {
    const fighters = whoCan(this.order);
    // Eight fighters take 3 rows, which makes the height 184 + 3 * 128 = 568; four take 2 rows and
    // 440.
    this.setSize(WIDTH, HEIGHT + STEP_Y * Math.ceil(fighters.length / COLUMNS));
    for (const [index, cell] of this.cells.entries()) {
      const fighter = fighters.at(index);
      cell.visible = fighter !== undefined;
      if (fighter) cell.data = { fighter, side: BattleSide.ATTACK };
      cell.selected = fighter !== undefined && chosen.includes(fighter.generalId);
    }
  }

  /** The fight goes on meanwhile: who could be picked may have to fight now. */
  private follow(): void {
    // The choice is read before fill rewrites the cells. It goes by general id, so it survives a
    // changed order of the line; whoever can no longer be picked drops out, which may leave
    // nothing chosen.
    this.fill(this.chosen);
    if (whoCan(this.order).length > 0) return;
    this.close();
    Message.show(word('nobodyCan'));
  }

  private choose(cell: MeleeOrderItem): void {
    if (this.order === MeleeOrderType.RETREAT) cell.selected = !cell.selected;
    else for (const it of this.cells) it.selected = it === cell;
  }

  /** Only to divide has one. */
  private writePrice(): void {
    const { divideFreeTimes, divideCost } = MeleeManager.getInstance();
    const isDivide = this.order === MeleeOrderType.DIVIDE;
    this.freeTimes.text = isDivide && divideFreeTimes > 0 ? ownWord('freeTimes', divideFreeTimes) : '';
    // Price and free times share one place at the foot, so the price shows only once the text is
    // empty.
    this.cost.visible = isDivide && divideFreeTimes === 0;
    this.cost.setPrice(MoneyUtil.getMoneyTidByType(MoneyType.GOLD_COIN), divideCost, ownWord('cost'));
  }

  private confirm(): void {
    const { chosen, order } = this;
    if (chosen.length === 0) {
      Message.show(ownWord('nobodyChosen'));
      return;
    }
    const { divideFreeTimes, divideCost } = MeleeManager.getInstance();
    const isPaid = order === MeleeOrderType.DIVIDE && divideFreeTimes === 0;
    // If the gold does not suffice, the panel stays open and nothing is sent.
    if (isPaid && !MoneyUtil.judgeNeedMoneyCountByType(MoneyType.GOLD_COIN, divideCost)) return;
    this.close();
    this.send(chosen);
  }

  private send(generals: readonly number[]): void {
    const bus = GameDispatcher.getInstance();
    // Only a retreat sends the whole list. The other orders use its first id, as their cells allow
    // one choice at a time.
    const [general] = generals;
    switch (this.order) {
      case MeleeOrderType.STRIKE: {
        // The event of a strike carries no general. He is left in the manager with strikeState on,
        // both set before the event so that its listeners find them.
        const melee = MeleeManager.getInstance();
        melee.strikeGeneral = general;
        melee.strikeState = true;
        bus.emit(EventName.READY_MELEE_STRIKE_STATE, { state: true, cityId: melee.fightCityId });
        break;
      }
      case MeleeOrderType.SOLO:
        bus.emit(EventName.SEND_MELEE_SOLO, general);
        break;
      case MeleeOrderType.DIVIDE:
        bus.emit(EventName.SEND_MELEE_DIVIDE, general);
        break;
      case MeleeOrderType.RETREAT:
        bus.emit(EventName.SEND_MELEE_RETREAT, generals);
    }
  }
}
