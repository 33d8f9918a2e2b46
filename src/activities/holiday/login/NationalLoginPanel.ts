/*
 * Shows a holiday's login days as a strip of cards and, below it, the awards, the general and the
 * button of the selected day. The manager owns the days and the claims; the page keeps the
 * selection and the cards on show. Both events of the manager lead to `draw`, which rebuilds the
 * strip and ends in `select`, and that fills the lower part. The button sends a claim through the
 * manager and changes nothing itself: the page follows when the claim is reported back.
 */
import { forCopy } from '#core/lib/forCopy';
import { GameTouch, type Listener, Scroller } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { ReceiveState } from '#protocol';
import { Message } from '#ui/base/Message';
import { CountdownLabel } from '#ui/widgets/CountdownLabel';
import { CellPools } from '#ui/widgets/cell/CellPools';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AwardGrid } from '#welfare/shared/AwardGrid';
import { word as activityWord, TIME_LEFT } from '../../activityTexts';
import { HubPageBase } from '../../HubPageBase';
import type { LoginCopy } from './LoginRow';
import { NationalLoginBaseManager } from './NationalLoginBaseManager';
import { NationalLoginItem } from './NationalLoginItem';

/** From one card to the next: they overlap by their margins. */
const CARD_STEP = 137;
/**
 * Also the room that the awards gain when no general is shown: the left edge of their strip then
 * moves from 130 to 26.
 */
const AWARD_STEP = 104;
const HEAD = { x: 40, y: 552, scale: 0.72 };

/**
 * The button doubles as the seal of a claimed day. It still takes taps then, and `onButton`
 * answers them with a message.
 */
const BUTTONS: Record<ReceiveState, { source: string; gray: boolean }> = {
  [ReceiveState.CanReceive]: { source: 'btnTxtSkin_json.btn_rec_png', gray: false },
  [ReceiveState.UnReceive]: { source: 'btnTxtSkin_json.btn_rec_gray_png', gray: true },
  [ReceiveState.HasReceive]: { source: 'iconSkin_json.icon_seal_ylq_png', gray: false },
};

/** The page of a holiday's login days: their cards, and below them the awards of the selected one. */
export class NationalLoginPanel extends HubPageBase {
  declare readonly copy: LoginCopy;
  private strip: Scroller;
  /**
   * Each card is kept with its day, which `select` compares, and with its tap listener, which
   * `releaseCards` has to cancel.
   */
  private cards: { day: number; card: NationalLoginItem; tap: Listener }[];
  private selectedDay: number;
  private head: MasterHeadGrid;
  private awardStrip: Scroller;
  private awards: AwardGrid;
  private button: SimpleButton;

  private get manager(): NationalLoginBaseManager {
    return this.copy.Manager.getInstance();
  }

  protected override configUI(): void {
    super.configUI();
    this.cards = [];
    this.selectedDay = 0;
    this.add(new CountdownLabel(() => this.manager.remainTime, TIME_LEFT), { right: 60, y: 220 });
    this.strip = this.add(new Scroller(), { x: 18, y: 248, width: 874, height: 300, scrollPolicyV: 'off' });
    this.head = this.add(new MasterHeadGrid(), HEAD);
    this.awardStrip = this.add(new Scroller(), { right: 190, y: 552, height: 110, scrollPolicyV: 'off' });
    const look = { pitch: AWARD_STEP, isSmall: true, hasNames: true, hasLight: true };
    this.awards = this.awardStrip.content.add(new AwardGrid(look), { x: 14, y: 2 });
    this.button = this.add(new SimpleButton(), { x: 752, y: 566 });
    this.onTap(this.button, this.onButton);
  }

  protected override active(): void {
    const { UPDATE_LOGIN_PANEL, RES_REC_LOGIN_AWARD } = NationalLoginBaseManager;
    this.listen(this.manager, UPDATE_LOGIN_PANEL, this.draw);
    this.listen(this.manager, RES_REC_LOGIN_AWARD, this.draw);
    // Chosen anew each time the page is shown, and before `draw`, which would otherwise keep the
    // day selected last time as long as it is listed.
    this.selectedDay = this.dayToShow;
    this.draw();
    // Puts the selected card in the third place where the strip allows it. The card of day 5 lies
    // at 548 and the strip scrolls by 274; day 2 would give -137 and stays at 0. This follows
    // `draw`, since the furthest scroll position depends on the cards in the strip, and it counts
    // on days numbered from 1 without gaps.
    this.strip.scrollH = Math.min(Math.max(0, CARD_STEP * (this.selectedDay - 3)), this.strip.maxScrollH);
  }

  protected override deActive(): void {
    this.releaseCards();
  }

  /** The first that can be claimed, else the last that is reached. */
  private get dayToShow(): number {
    // The manager sorts its days, so the first hit is the lowest. With three login days of which 1
    // and 3 are claimed this gives 2; with all three claimed it gives 3. Before any login it is
    // the first listed day, and 0 if none is listed.
    const { manager } = this;
    const days = manager.dayList.map(({ day }) => day);
    const claimable = days.find((day) => manager.getRecStateByDay(day) === ReceiveState.CanReceive);
    return claimable ?? days.findLast((day) => day <= manager.loginDays) ?? days.at(0) ?? 0;
  }

  private draw(): void {
    this.releaseCards();
    const pool = CellPools.of(forCopy(NationalLoginItem, this.copy));
    for (const [index, { day }] of this.manager.dayList.entries()) {
      const card = this.strip.content.add(pool.take(), { x: CARD_STEP * index });
      card.setData(day);
      this.cards.push({ day, card, tap: this.listen(card, GameTouch.TAP, () => this.select(day)) });
    }
    // A redraw after a claim stays on the same day, which now shows its seal. Only a day that has
    // left the list gives way to a new choice.
    this.select(this.manager.getDayVoByDay(this.selectedDay) ? this.selectedDay : this.dayToShow);
  }

  /**
   * `splice(0)` empties the list while handing out its cards, so no card is released twice when
   * `draw` follows `deActive`. The listener goes before the card does, so no tap can reach a day
   * that is no longer drawn.
   */
  private releaseCards(): void {
    for (const { card, tap } of this.cards.splice(0)) {
      tap.cancel();
      card.dispose();
    }
  }

  private select(selected: number): void {
    const vo = this.manager.getDayVoByDay(selected);
    this.selectedDay = selected;
    for (const { day, card } of this.cards) card.setSelect(day === selected);
    this.awards.show(vo?.awardList ?? []);
    this.drawHead(vo?.generalId ?? 0);
    const state = this.manager.getRecStateByDay(selected);
    // Visibility hangs on the listed day and not on the state: with no days listed the selection
    // is 0, which is not above `loginDays` and so would count as claimable.
    this.button.set({ ...BUTTONS[state], visible: vo !== undefined });
    this.button.setBubble(state === ReceiveState.CanReceive);
  }

  /** A general that the table lacks is left out. */
  private drawHead(tid: number): void {
    this.head.visible = MasterManager.getInstance().getMasterConfigVo(tid) !== undefined;
    if (this.head.visible) this.head.show(tid, HeadMode.PLAIN, false);
    // The right edge is fixed, so the strip fills the space of a missing head. Scrolling back to 0
    // shows the first award of a newly selected day.
    this.awardStrip.set({ left: this.head.visible ? 130 : 26, scrollH: 0 });
  }

  /**
   * The end of the event is checked first, so a day that was never claimed reports that the event
   * is over. The request carries only the day; the state changes when the server grants it.
   */
  private onButton(): void {
    const { manager, selectedDay: day } = this;
    const state = manager.getRecStateByDay(day);
    if (!manager.isOpen) Message.show(activityWord('hasEnded'));
    else if (state === ReceiveState.CanReceive) manager.emit(NationalLoginBaseManager.REQ_REC_LOGIN_AWARD, { day });
    else Message.show(activityWord(state === ReceiveState.HasReceive ? 'claimed' : 'notEarned'));
  }
}
