import { clock, type Timeout } from '#engine';
import type { M_WUDAO_CHALLENGE_START } from '#protocol';
import { BiWuConst } from '../BiWuConst';
import { BiWuManager } from '../BiWuManager';
import { BiWuFightState } from './BiWuFightState';

/** How often it is looked who is due to strike. */
const EXCHANGE_MS = 200;
/** From the fall that decides the fight to the result. */
const END_MS = 1200;

/** Takes the fight at hand from the drum to its end, whether the verdict comes before or after the armies have met. */
export class BiWuFightCourse {
  private readonly manager = BiWuManager.getInstance();
  private struck = false;
  private gIsResult = false;
  private gIsMoveEnd = false;
  private exchanges: Timeout | undefined;
  private waits: Timeout[] = [];

  constructor() {
    this.manager.addEventListener(BiWuManager.UPDATE_FIGHT_STATE, this.onUpdateState, this);
  }

  /** The drum has been struck, and the fight is not left yet. */
  get isStruck(): boolean {
    return this.struck;
  }

  get awaitsVerdict(): boolean {
    return this.struck && !this.gIsResult;
  }

  begin(): void {
    this.struck = true;
    this.gIsResult = this.gIsMoveEnd = false;
  }

  takeVerdict(message: M_WUDAO_CHALLENGE_START): void {
    this.manager.fightVo.resultUpdate(message);
    this.gIsResult = true;
    this.fightIfReady();
  }

  /** The player has left: nothing of this fight may reach into the next. */
  cancel(): void {
    this.struck = this.gIsResult = this.gIsMoveEnd = false;
    this.exchanges?.cancel();
    for (const wait of this.waits.splice(0)) wait.cancel();
  }

  private onUpdateState(): void {
    const { fightState, fightVo } = this.manager;
    this.exchanges?.cancel();
    if (fightState === BiWuFightState.MOVE) {
      this.after(BiWuConst.MOVE_TIME, () => {
        this.gIsMoveEnd = true;
        this.fightIfReady();
      });
    } else if (fightState === BiWuFightState.FIGHT) {
      fightVo.engage();
      this.exchanges = clock.setInterval(() => this.exchange(), EXCHANGE_MS);
    }
  }

  private exchange(): void {
    if (!this.manager.fightVo.updateHurt()) return;
    this.after(END_MS, () => {
      this.manager.fightState = BiWuFightState.END;
    });
  }

  private fightIfReady(): void {
    if (this.gIsResult && this.gIsMoveEnd) this.manager.fightState = BiWuFightState.FIGHT;
  }

  private after(ms: number, then: () => void): void {
    this.waits.push(clock.setTimeout(then, ms));
  }
}
