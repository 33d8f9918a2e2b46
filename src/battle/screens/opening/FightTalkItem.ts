/*
 * Reveals a text character by character while on the stage, then waits a little and reports the
 * end. `setData` chooses the layout of the side and rewinds the count, so one item can serve again
 * in a later fight. `characters` and `shownCount` hold the progress: `typeOn` advances the count
 * until the text is complete. A tap and the closing timer both lead to `end`.
 */
import { Image } from '#core/lib/Image';
import { eventType, GameTouch, stage } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { Label } from '#ui/widgets/Label';
import { FightManager } from '../../FightManager';
import type { LivethingVo } from '../../field/LivethingVo';
import { FightViewBase } from '../FightViewBase';

const ATTACKER = { source: 'fightUI_json.talk_b_png', nameX: 172, align: 'left', speechX: 172, headX: 51 } as const;
const DEFENDER = { source: 'fightUI_json.talk_r_png', nameX: 198, align: 'right', speechX: 72, headX: 410 } as const;
const TICKS_PER_CHARACTER = 2;

/** One general's speech, typed out. A tap anywhere cuts it short. */
export class FightTalkItem extends FightViewBase {
  static readonly SHOW_TALK_END = eventType('SHOW_TALK_END');

  private background: Image;
  private nameLabel: Label;
  private speechLabel: Label;
  private head: MasterHeadGrid;
  private characters: string[];
  private shownCount: number;

  setData({ tid, isAttacker }: LivethingVo): void {
    const side = isAttacker ? ATTACKER : DEFENDER;
    const name = FightManager.getInstance().configDataProxy.getMasterConfigVo(tid)?.colorName ?? '';
    this.background.source = side.source;
    this.nameLabel.set({ x: side.nameX, textAlign: side.align, htmlText: name });
    this.speechLabel.set({ x: side.speechX, text: '' });
    this.head.x = side.headX;
    this.head.show(tid, HeadMode.KIND, false);
    // Spreading splits by code point, so a character made of a surrogate pair is not typed in
    // halves.
    this.characters = [...MasterManager.getInstance().getMasterSpeakStr(tid, isAttacker)];
    this.shownCount = 0;
  }

  protected override configUI(): void {
    this.set({ width: 554, height: 200 });
    // Lets an item without data go through as well: the first `typeOn` finds nothing left and
    // starts the closing timer.
    this.characters = [];
    this.shownCount = 0;
    this.background = this.add(new Image());
    this.nameLabel = this.add(new Label(), { y: 51, width: 200, size: 24 });
    this.speechLabel = this.add(new Label(), { y: 86, width: 335, size: 22, lineSpacing: 6, wordWrap: true });
    this.head = this.add(new MasterHeadGrid(), { y: 35 });
  }

  protected override active(): void {
    this.listen(stage, GameTouch.TAP, this.end);
    this.startTicks(TICKS_PER_CHARACTER, this.typeOn);
    // The first character appears at once, so ten characters are complete after 18 ticks, not 20.
    this.typeOn();
  }

  private typeOn(): void {
    this.speechLabel.text = this.characters.slice(0, ++this.shownCount).join('');
    if (this.shownCount < this.characters.length) return;
    this.stopTicks(this.typeOn);
    this.startTimer(1, this.end);
  }

  /**
   * Leaves the item where it is; `FightTalk` removes it on hearing the event.
   */
  private end(): void {
    this.emit(FightTalkItem.SHOW_TALK_END);
  }
}
