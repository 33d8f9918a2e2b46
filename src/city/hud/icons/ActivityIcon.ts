import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Effect } from '#ui/effect/Effect';
import { CountdownIconBase, type IconLook } from './CountdownIconBase';

const SIZE = 84;
const LOOK: IconLook = { size: SIZE, dotY: -2, timeY: 80, timeSize: 16, timeColor: '#ffe9a8' };
const GLOW_EFFECT = 5201;

/** The icon of an activity at the top right. `ActivityIconManager` makes it; a feature may lay its own labels over it. */
export class ActivityIcon extends CountdownIconBase {
  private gResId: number;

  constructor(
    resId: number,
    sortId: number,
    private readonly showEffect = false,
  ) {
    super(sortId, LOOK);
    this.button.set({ width: 78, height: SIZE });
    this.resId = resId;
  }

  /** The picture's id. */
  get resId(): number {
    return this.gResId;
  }

  set resId(value: number) {
    this.gResId = value;
    this.button.source = `activityIcon_json.icon_${value}_png`;
  }

  protected override active(): void {
    super.active();
    if (!this.showEffect) return;
    this.startEffect(Effect.createEffect(GLOW_EFFECT).set({ randomStartFrame: true }), SIZE / 2, 34, this, 1);
  }

  /** An end that is past is told on the next tick: its activity answers by setting the time again. */
  protected onCountdownStart(): void {
    this.showTimeLeft();
  }

  protected onTapped(): void {
    GameDispatcher.getInstance().emit(EventName.ACTIVITY_ICON_TAP, this.sortId);
  }
}
