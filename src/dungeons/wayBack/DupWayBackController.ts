import { ReviewSide } from '#battle/FightConst';
import { MainUIManager } from '#city/MainUIManager';
import type { MAP_TYPE } from '#city/MapConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { singleton } from '#core/lib/singleton';
import { Clock, clock } from '#engine';
import { GuideType } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { WAYS_BACK } from './waysBack';

/** The battle that the player has last set out for. */
interface Outing {
  battleType: number;
  stageId: number;
  mapType: MAP_TYPE;
  isOver: boolean;
}

/** A battle closes every panel; after a dungeon's, this opens the dungeon's screen again. */
export class DupWayBackController extends Controller {
  private readonly hud = MainUIManager.getInstance();
  private outing: Outing | undefined;

  static getInstance(): DupWayBackController {
    return singleton(DupWayBackController);
  }

  protected override listNotification(): void {
    this.on(EventName.PREP_FIGHT_SELECT_OVER, ({ data: { battleType, cityId } }) => {
      this.outing = { battleType, stageId: cityId, mapType: this.hud.curMapType, isOver: false };
    });
    // A fight whose request was lost or refused never begins: the next battle is not its own.
    this.on(EventName.FIGHT_DATA_COMPLETE, ({ data: { cityType, isReview } }) => {
      if (isReview.value !== ReviewSide.NONE || cityType.value !== this.outing?.battleType) this.outing = undefined;
    });
    // Another type is the link to a way of growing stronger, whose screen is to stay on top.
    this.on(EventName.FIGHT_RESULT_PANEL_OVER, ({ data }) => {
      if (data.type !== this.outing?.battleType) this.outing = undefined;
    });
    this.on(EventName.FIGHT_RESULT_OVER, () => {
      if (this.outing) this.outing.isOver = true;
      this.lookNextFrame();
    });
    this.on(EventName.CLOSE_LEVEL_UP_PANEL, this.lookNextFrame);
  }

  /** Not at once: a guide may yet take the screen on the same event. */
  private lookNextFrame(): void {
    if (this.outing?.isOver) clock.once(Clock.FRAME, this.goBack, this);
  }

  private goBack(): void {
    const { outing, hud } = this;
    if (!outing?.isOver || hud.lvUpAwardList) return;
    this.outing = undefined;
    const { nomalGuideId, guideType } = GuideManager.getInstance();
    if (hud.curMapType !== outing.mapType || nomalGuideId !== 0 || guideType !== GuideType.NoGuide) return;
    WAYS_BACK[outing.battleType]?.(outing.stageId);
  }
}
