/*
 * A popup with the activeness, the kills, a bar that carries the boxes at their thresholds, and
 * one chest to claim with. The parts are built in `configUI`; `active` then subscribes to the
 * manager and settles the chest's picture, and `draw` refreshes the figures at each update. The
 * chest's picture also serves as state, since `draw` looks at it to decide whether it must go back
 * to pending.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { UrlManager } from '#core/app/UrlManager';
import { Image } from '#core/lib/Image';
import { PopPanel } from '#ui/base/PopPanel';
import { Effect } from '#ui/effect/Effect';
import { Label } from '#ui/widgets/Label';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { stretched } from '#ui/widgets/stretched';
import { UIProgressBar } from '#ui/widgets/UIProgressBar';
import { MeleeManager } from '../MeleeManager';
import { word } from './activityTexts';
import { CHEST } from './boxPictures';
import { MeleeActiveBoxItem } from './MeleeActiveBoxItem';

const WIDTH = 833;
const TRACK = { x: 54, y: 376, width: 724, height: 25 };
/**
 * The line on which the boxes stand: 8 px in from both ends of the track, as 724 - 2 × 8 = 708,
 * and at half its height, 376 + 12.5 = 388.5.
 */
const BAR = { x: TRACK.x + 8, y: TRACK.y + TRACK.height / 2, length: 708 };
const CHEST_SIZE = 130;
const CHEST_PLACE = { x: WIDTH / 2, y: 236 };
const GLOW_EFFECT = 10019;

/** The player's activeness in the melee, the boxes that it reaches, and the chest that claims them. */
export class MeleeActiveBoxPanel extends PopPanel {
  chest: SimpleButton;
  private bar: UIProgressBar;
  private activeness: Label;
  private kills: Label;
  private glow: Effect | undefined;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(WIDTH, 591);
    this.setImgTitle('meleeActiveBox');
  }

  protected override configUI(): void {
    this.add(new Image(UrlManager.getMeleeBgUrl('activeBoxBg')), { x: 23, y: 77 });
    this.add(new Label(word('activenessNote')), { right: 44, y: 96, size: 20, textColor: 0x8799b4 });
    this.addBar();
    const line = { x: BAR.x, width: 240, size: 22, textAlign: 'center', textColor: 0xdcdcdc } as const;
    this.activeness = this.add(new Label(), { ...line, y: 482 });
    this.kills = this.add(new Label(), { ...line, y: 516 });
    const middle = { anchorOffsetX: CHEST_SIZE / 2, anchorOffsetY: CHEST_SIZE / 2 };
    this.chest = this.add(new SimpleButton(CHEST.pending), { ...CHEST_PLACE, ...middle });
    this.chest.set({ width: CHEST_SIZE, height: CHEST_SIZE });
    this.onTap(this.chest, this.claim);
  }

  protected override active(): void {
    const melee = MeleeManager.getInstance();
    this.listen(melee, MeleeManager.EVENT_ACTIVE_INFO_UPDATE, this.draw);
    this.draw();
    if (melee.activeBoxHasAward) return;
    // Reached only with nothing to claim; otherwise `draw` has already set the chest. With boxes 1
    // to 4, a `maxBox` of 4 gives the claimed picture and 3 the pending one.
    const hasAll = melee.activeBoxList.every(({ id }) => id <= melee.maxBox);
    this.chest.source = hasAll ? CHEST.claimed : CHEST.pending;
  }

  private addBar(): void {
    // Read while the panel is being built, so the boxes must be known by then; `draw` neither adds
    // nor moves them.
    const { activeBoxList, maxLimit } = MeleeManager.getInstance();
    const { x, y, ...size } = TRACK;
    const track = stretched('barTrack').set(size);
    const fill = new Image('progress_json.bar_2_png', [10, 8, 10, 8]).set({ x: 8, y: 3, height: size.height - 6 });
    this.bar = this.add(new UIProgressBar(fill, track), { x, y });
    for (const box of activeBoxList) {
      // A box stands at its share of the highest limit: with limit 50 of 200 it is at 62 + 708 ×
      // 50 / 200 = 239.
      const item = this.add(new MeleeActiveBoxItem(), { x: BAR.x + (BAR.length * box.limit) / maxLimit, y: BAR.y });
      item.setData(box);
    }
  }

  private draw(): void {
    const { curlVal, killVal, maxLimit, activeBoxHasAward } = MeleeManager.getInstance();
    this.activeness.text = word('activeness', curlVal);
    this.kills.text = word('kills', killVal);
    this.bar.setValue(curlVal, maxLimit);
    // The old glow ends before another may start, or each update would lay one more effect over
    // the chest.
    this.glow?.reset();
    if (activeBoxHasAward) {
      this.chest.source = CHEST.reached;
      this.glow = this.startEffect(Effect.createEffect(GLOW_EFFECT), CHEST_PLACE.x, CHEST_PLACE.y);
      // A new day takes what nobody has claimed.
    } else if (this.chest.source === CHEST.reached) this.chest.source = CHEST.pending;
  }

  /** The chest shows as claimed without waiting for the answer. */
  private claim(): void {
    // The chest can be tapped in any picture, so the manager decides whether there is something to
    // ask for.
    if (!MeleeManager.getInstance().activeBoxHasAward) return;
    GameDispatcher.getInstance().emit(EventName.SEND_GET_MELEE_ACTIVE_BOX);
    this.chest.source = CHEST.claimed;
    this.glow?.reset();
  }
}
