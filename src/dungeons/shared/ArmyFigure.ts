/*
 * Puts a general and his soldiers on the stage as animated bodies. `show` only remembers the
 * template while the figure is off the stage; `active` then musters the bodies and steps them on
 * each frame, and `deActive` resets them. `muster` dismisses the old bodies first, so it can be
 * called again at any time after `configUI`.
 */
import { LivethingVo } from '#battle/field/LivethingVo';
import { MasterLivething } from '#battle/shared/MasterLivething';
import { SoldierLivething } from '#battle/shared/SoldierLivething';
import type { Point } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { TroopManager } from '#generals/data/troops/TroopManager';
import { BaseContainer } from '#ui/base/BaseContainer';

/**
 * Also marks the general's place: `muster` recognises it by identity, so a soldier's place at 0, 0
 * is not mistaken for it.
 */
const ORIGIN = { x: 0, y: 0 };

/** A defending general with his feet at the origin, and one of his soldiers at each of the given places. */
export class ArmyFigure extends BaseContainer {
  private bodies: (MasterLivething | SoldierLivething)[];
  private generalTid: number;

  constructor(private readonly troopPlaces: readonly Point[] = []) {
    super();
  }

  /** An unknown template leaves it empty. */
  show(generalTid: number): void {
    if (generalTid === this.generalTid) return;
    this.generalTid = generalTid;
    if (this.onStage) this.muster();
  }

  protected override configUI(): void {
    this.touchable = false;
    this.bodies = [];
    this.generalTid = 0;
  }

  protected override active(): void {
    this.muster();
    this.startFrameTimer(1, () => {
      // Reads the field afresh on each frame, so a new muster needs no new timer.
      for (const body of this.bodies) body.step();
    });
  }

  protected override deActive(): void {
    this.dismiss();
  }

  private muster(): void {
    this.dismiss();
    const general = MasterManager.getInstance().getMasterConfigVo(this.generalTid);
    if (!general) return;
    const troop = TroopManager.getInstance().getTroopConfigVo(general.curTroopId);
    // Children added later are drawn in front. With soldiers at y -20 and 30 the order is -20, the
    // general at 0, then 30.
    const backToFront = [ORIGIN, ...this.troopPlaces].sort((a, b) => a.y - b.y);
    this.bodies = backToFront.flatMap((place) => {
      const vo = new LivethingVo();
      if (place === ORIGIN) vo.setMasterBaseData(general);
      else if (troop) vo.setSoldierBaseData(troop);
      else return [];
      const body = (vo.isMaster ? MasterLivething : SoldierLivething).create(vo, false, true);
      this.addChild(body).move(place.x, place.y);
      return body;
    });
  }

  private dismiss(): void {
    // `splice` empties the list as it hands the bodies over, so the timer cannot step a body that
    // has been reset.
    for (const body of this.bodies.splice(0)) body.reset();
  }
}
