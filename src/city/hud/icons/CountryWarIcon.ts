import { eventType } from '#engine';
import { CountdownIconBase, type IconLook } from './CountdownIconBase';

const LOOK: IconLook = { size: 90, dotY: 5, timeY: 89, timeSize: 18, timeColor: '#dc2323' };

/** An icon of the group that a war map shows. */
export class CountryWarIcon extends CountdownIconBase {
  /** Raised on the icon; the data is its id. */
  static readonly EVENT_TAP = eventType<number>('EVENT_TAP');

  constructor(iconId: number, picture = '') {
    super(iconId, LOOK);
    this.button.set({ width: LOOK.size, height: LOOK.size, source: picture });
  }

  protected onCountdownStart(): void {
    this.tick();
  }

  protected onTapped(): void {
    this.emit(CountryWarIcon.EVENT_TAP, this.sortId);
  }
}
