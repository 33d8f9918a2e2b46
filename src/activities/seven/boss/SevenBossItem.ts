/*
 * Draws one boss as a list cell and reports taps as events on `SevenBossManager`, without acting
 * on them itself. `dataChanged` fills in what is fixed for a boss, while `drawState` decides what
 * can be done with it and also runs on a timer, since that depends on the clock. A cell shows
 * exactly one of four things: the claim button, the seal, the fight button, or a shade with a
 * note.
 */
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { ReceiveState } from '#protocol';
import { BaseItemRenderer } from '#ui/base/BaseItemRenderer';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { AwardGrid } from '#welfare/shared/AwardGrid';
import { ownWord } from '../sevenTexts';
import { SevenBossHeads } from './SevenBossHeads';
import { SevenBossManager } from './SevenBossManager';
import type { SevenBossVo } from './SevenBossVo';

/**
 * Both buttons share this place, which works because they are never visible together.
 */
const BUTTON = { right: 36, y: 32, width: 130, height: 61 };

/** The list cell of a boss: its day, its generals and its award, and the way to fight it or to claim. */
export class SevenBossItem extends BaseItemRenderer<SevenBossVo> {
  static readonly SIZE = { width: 883, height: 130 };

  private day: Label;
  private heads: SevenBossHeads;
  private strip: Scroller;
  private awards: AwardGrid;
  private shade: Image;
  private fightButton: SimpleButton;
  private claimButton: SimpleButton;
  private seal: Image;
  private note: Label;

  protected override configUI(): void {
    this.set(SevenBossItem.SIZE);
    const ground = { width: SevenBossItem.SIZE.width, height: SevenBossItem.SIZE.height - 4 };
    this.add(stretched('card'), ground);
    this.day = this.add(new Label(), { x: 8, y: 49, width: 100, size: 26, textAlign: 'center', textColor: 0xf3e4c2 });
    // Scaled by 0.7, the heads stand 91 apart, so three steps end at x 385, just before the award
    // strip at 396.
    this.heads = this.add(new SevenBossHeads(), { x: 112, y: 10, scale: 0.7 });
    this.strip = this.add(new Scroller(), { x: 396, y: 18, width: 276, height: 92, scrollPolicyV: 'off' });
    this.awards = this.strip.content.add(new AwardGrid({ pitch: 92, isSmall: true }), { x: 2, y: 3 });
    // Added after the heads and awards, so it dims them, and before the buttons, seal and note,
    // which stay clear above it.
    this.shade = this.add(stretched('shade'), { ...ground, alpha: 0.5 });
    // Lets taps through to the heads and awards below, so a locked boss can still be looked into.
    this.shade.touchable = false;
    this.fightButton = this.add(new SimpleButton('btnSkin_json.btn_2_png', ownWord('challenge')), BUTTON);
    this.claimButton = this.add(new SimpleButton('btnTxtSkin_json.btn_rec_png'), BUTTON);
    this.seal = this.add(new Image('iconSkin_json.icon_seal_ylq_png'), { right: 33, y: 14 });
    this.note = this.add(new Label(), { right: 8, y: 50, width: 190, size: 20, textAlign: 'center' });
    const manager = SevenBossManager.getInstance();
    this.onTap(this.fightButton, () => manager.emit(SevenBossManager.OPEN_SEVEN_BOSS_INFO, this.data));
    this.onTap(this.claimButton, () => manager.emit(SevenBossManager.REQ_REC_AWARD, { id: this.data.id }));
  }

  protected override active(): void {
    // The boss of the next day opens while the page is shown.
    this.startTimer(1, this.drawState);
  }

  protected override dataChanged(): void {
    const { day, generalList, awardList } = this.data;
    this.day.text = ownWord('day', day);
    this.heads.show(generalList);
    this.awards.show(awardList);
    // A cell can be given another boss, whose awards should be seen from the first one.
    this.strip.scrollH = 0;
    this.drawState();
  }

  private drawState(): void {
    // `isOpen` is worked out from the clock at each read, so it must be read anew on every tick.
    const { id, state, day, isOpen } = this.data;
    // The current challenge is the first boss in state `UnReceive`, so the fight button cannot
    // meet the claim button or the seal.
    const isNext = id === SevenBossManager.getInstance().curChallengeId;
    this.claimButton.visible = state === ReceiveState.CanReceive;
    this.claimButton.setBubble(this.claimButton.visible);
    this.seal.visible = state === ReceiveState.HasReceive;
    this.fightButton.visible = isNext && isOpen;
    // What remains is a boss that is neither beaten nor ready to be fought.
    this.shade.visible = !this.claimButton.visible && !this.seal.visible && !this.fightButton.visible;
    this.note.visible = this.shade.visible;
    // With boss 2 unbeaten, boss 3 shows its opening day until day 3 has come, and after that the
    // hint to beat the former one.
    this.note.text = isOpen ? ownWord('beatFormer') : ownWord('opensOnDay', day);
  }
}
