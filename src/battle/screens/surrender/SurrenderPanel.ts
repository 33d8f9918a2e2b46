/*
 * Runs the choice over captured generals as a loop between the player and the server. A tap on a
 * choice only emits an event; the captive changes when setState() brings the answer, which redraws
 * the detail and the buttons and, on success, moves on to the next undecided captive. Once none is
 * left, the panel closes after a pause. The list items hold the state, so the panel keeps no
 * second record of it.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Box, Scroller } from '#engine';
import { SurrenderChoice } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { Effect } from '#ui/effect/Effect';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { SurrenderAlert } from './SurrenderAlert';
import { SurrenderDetailView } from './SurrenderDetailView';
import { SurrenderItem } from './SurrenderItem';
import { SurrenderState } from './SurrenderState';

const LIST = { x: 26, y: 79, width: 175, height: 538 };
const ITEMS = { x: 16, top: 6, step: 137, tail: 152 };
const BUTTONS_Y = 530;
const KILL_EFFECT = 10089;
/** For the kill, and for the last general's words. */
const PAUSE_MS = 1000;

/**
 * Holds for successful answers. A choice that is not listed gives undefined, and setState() then
 * ignores the answer.
 */
const STATE_AFTER: Record<number, SurrenderState | undefined> = {
  [SurrenderChoice.RECRUIT]: SurrenderState.SUCC,
  [SurrenderChoice.RELEASE]: SurrenderState.GO,
  [SurrenderChoice.KILL]: SurrenderState.KILL,
};

/** Where the player recruits, releases or kills the generals he has captured, one by one. */
export class SurrenderPanel extends PopPanel {
  private list: Scroller;
  private listContent: Box;
  private items: SurrenderItem[];
  private selected: SurrenderItem | undefined;
  private detail: SurrenderDetailView;
  private choiceButtons: Map<SurrenderChoice, SimpleButton>;

  constructor() {
    super('', true, 2, -1, false);
    this.setSize(1007, 641);
    this.setInnerBg(960, 541);
    this.setImgTitle('surrender');
  }

  /** The two lists go index by index. */
  show(generalIds: readonly number[], tids: readonly number[]): void {
    // Starts afresh, also when it is open with the captives of an earlier battle.
    this.close();
    // Comes before the items are made, since the close() above may still empty the list through
    // deActive().
    this.open();
    this.items = generalIds.map((id, index) => {
      const item = new SurrenderItem(id, tids[index]);
      // A tap on the captive already chosen does nothing, which spares a redraw of the same
      // detail.
      this.onTap(item, () => item !== this.selected && this.select(item));
      return this.listContent.add(item, { x: ITEMS.x, y: ITEMS.top + ITEMS.step * index });
    });
    // The last item takes the tail in place of a step: three captives need 2 * 137 + 6 + 152 =
    // 432.
    this.listContent.height = ITEMS.step * (this.items.length - 1) + ITEMS.top + ITEMS.tail;
    this.selectNext();
  }

  /** The server's answer to a choice. */
  setState(generalId: number, choice: number, isSuccess: boolean): void {
    const item = this.items.find(({ id }) => id === generalId);
    // Only a failed recruitment leaves a mark; a failed release or kill changes nothing.
    const refused = choice === SurrenderChoice.RECRUIT ? SurrenderState.FAIL : undefined;
    const state = isSuccess ? STATE_AFTER[choice] : refused;
    if (!item || state === undefined) return;
    item.state = state;
    // Redraws the selected captive, who need not be the one answered for.
    this.updateView();
    // A kill moves on after its pause, other successes at once. A refusal stays on the captive,
    // who can still be released or killed.
    if (state === SurrenderState.KILL) this.playKill();
    else if (isSuccess) this.selectNext();
  }

  protected override configUI(): void {
    this.items = [];
    this.list = this.add(new Scroller(), { ...LIST, scrollPolicyH: 'off' });
    this.listContent = this.list.content.add(new Box());
    this.detail = this.add(new SurrenderDetailView());
    this.choiceButtons = new Map();
    this.addChoiceButton(SurrenderChoice.KILL, 'surrender_json.btn_1_png', 240);
    this.addChoiceButton(SurrenderChoice.RELEASE, 'surrender_json.btn_2_png', 410);
    this.addChoiceButton(SurrenderChoice.RECRUIT, 'surrender_json.btn_3_png', 580);
    this.onTap(this.add(new SimpleButton('surrender_json.btn_4_png'), { x: 800, y: BUTTONS_Y }), this.finish);
  }

  protected override deActive(): void {
    // splice(0) empties the array and hands over its former items, so each head is reset and none
    // is kept for the next battle.
    for (const item of this.items.splice(0)) item.reset();
    this.listContent.removeChildren();
    this.selected = undefined;
    this.list.scrollV = 0;
    this.detail.clear();
    // A close during the pause after a kill would otherwise leave the panel deaf to taps when it
    // is opened again.
    this.touchChildren = true;
  }

  private addChoiceButton(type: SurrenderChoice, source: string, x: number): void {
    const button = this.add(new SimpleButton(source), { x, y: BUTTONS_Y });
    this.choiceButtons.set(type, button);
    this.onTap(button, () => {
      // Sends a list with one id, the same form that a release of all the rest uses.
      if (this.selected) GameDispatcher.getInstance().emit(EventName.SURRENDER, { ids: [this.selected.id], type });
    });
  }

  private select(item: SurrenderItem): void {
    this.selected = item;
    for (const each of this.items) each.selected = each === item;
    this.updateView();
  }

  private updateView(): void {
    if (!this.selected) return;
    const { tid, state, isUndecided } = this.selected;
    this.detail.show(tid, state);
    for (const [choice, button] of this.choiceButtons) {
      // Recruiting is offered once, as a refusal moves the state from NONE to FAIL; the other two
      // choices stay open after it.
      const enabled = choice === SurrenderChoice.RECRUIT ? state === SurrenderState.NONE : isUndecided;
      button.set({ enabled, gray: !enabled });
    }
  }

  private playKill(): void {
    this.startEffect(Effect.createEffect(KILL_EFFECT).set({ needPlay: true }), 346, 343);
    // Keeps the player from choosing again or changing the selection until the effect has had its
    // second.
    this.touchChildren = false;
    this.startTimeout(PAUSE_MS, () => {
      this.touchChildren = true;
      this.selectNext();
    });
  }

  private selectNext(): void {
    // Searches from the top each time, so a captive skipped earlier comes up again.
    const next = this.items.find((item) => item.isUndecided);
    if (!next) {
      // Leaves the last captive's words readable for a second. An empty list ends here too.
      this.startTimeout(PAUSE_MS, this.close);
      return;
    }
    this.select(next);
    this.list.stopAnimation();
    // Brings the captive to the top as far as the list allows. Six captives make 843, so the limit
    // is 843 - 538 = 305: the third scrolls to 274, the fifth to 305 instead of 548. A list
    // shorter than its window gives a negative limit, which becomes 0.
    this.list.scrollV = Math.max(Math.min(this.listContent.height - LIST.height, next.y - ITEMS.top), 0);
  }

  private finish(): void {
    // Includes those who refused. The panel stays open after asking, and closes through
    // selectNext() once the answers have settled everyone.
    const undecided = this.items.filter((item) => item.isUndecided).map(({ id }) => id);
    if (undecided.length > 0) SurrenderAlert.show(undecided);
    else this.close();
  }
}
