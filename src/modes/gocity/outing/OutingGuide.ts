import { MAP_TYPE } from '#city/MapConst';
import { MainCityBuildId } from '#city/mainCity/MainCityConst';
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import type { DataEventType, Emitter, EventType, GameEvent, Listener } from '#engine';
import { OUTING_OPEN } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { GuideUtil } from '#guide/GuideUtil';
import { OutingState } from '#protocol';
import type { PopPanel } from '#ui/base/PopPanel';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { GoCityMainView } from '../menu/GoCityMainView';
import { OutingManagerBase } from './OutingManagerBase';

/** What sets the guide of an outing apart on the way to its screen. */
interface OutingGuideKind {
  functionId: number;
  /** Its entry in the menu at the city gate. */
  entryType: number;
  story: number;
  /** Opens the screen. */
  opener: DataEventType;
  /** Has the screen point at its first slot. */
  firstSlot: DataEventType;
}

const bus = () => GameDispatcher.getInstance();

/** The guide that shows a new player an outing: a story, the city gate, the menu, the screen and its selection. */
export abstract class OutingGuide {
  /** The screen may close now without ending the guide. */
  protected mayLeave = false;
  private isRunning = false;
  private step: Listener | undefined;
  private watches: Listener[] = [];

  constructor(
    private readonly kind: OutingGuideKind,
    protected readonly manager: OutingManagerBase,
    private readonly screen: () => PopPanel,
  ) {}

  /** For the controller, once. */
  listen(): void {
    GuideManager.getInstance().addEventListener(GuideManager.NOMAL_GUIDE_CHANGE, this.onGuideChange, this);
  }

  /** Gives the guide up, if it runs. */
  end(): void {
    if (this.isRunning) bus().emit(EventName.SEND_NOMAL_GUIDE_ID, { finishId: 0 });
  }

  protected finish(): void {
    bus().emit(EventName.SEND_NOMAL_GUIDE_ID);
  }

  /** The generals are chosen. */
  protected abstract onChosen(): void;

  /** Goes on with the next event of this type. */
  protected when<E extends GameEvent<unknown>>(emitter: Emitter, type: EventType<E>, then: () => void): void {
    this.step?.cancel();
    this.step = emitter.once(type, then, this);
  }

  protected tellStory(index: number, then: () => void): void {
    this.when(bus(), EventName.SHOW_STORY_END, then);
    bus().emit(EventName.SHOW_STORY, { index });
  }

  protected closeMask(): void {
    bus().emit(EventName.CLOSE_GUIDE);
  }

  /** Also when another feature, or the player, has given it up. */
  protected onEnd(): void {
    this.step?.cancel();
    for (const watch of this.watches.splice(0)) watch.cancel();
  }

  private onGuideChange(): void {
    const runs = GuideManager.getInstance().checkGuideByFunId(this.kind.functionId);
    if (runs === this.isRunning) return;
    this.isRunning = runs;
    if (runs) this.begin();
    else this.onEnd();
  }

  private begin(): void {
    this.mayLeave = false;
    this.watches = [
      bus().addEventListener(EventName.SOCKET_CLOSE, this.end, this),
      GuideManager.getInstance().addEventListener(GuideManager.MASK_GAVE_WAY, this.end, this),
      PopPanelManager.getInstance().addEventListener(
        PopPanelManager.PANEL_CLOSE_EVENT,
        ({ data }) => data === this.screen() && !this.mayLeave && this.end(),
        this,
      ),
    ];
    this.tellStory(this.kind.story, this.leadToGate);
  }

  private leadToGate(): void {
    PopPanelManager.getInstance().closeAll();
    GuideManager.getInstance().guideIndex = OUTING_OPEN.index_1;
    bus().emit(EventName.ENTER_NEW_MAP, { mapType: MAP_TYPE.MAIN_CITY });
    this.when(bus(), EventName.OPEN_GO_CITY_PANEL, this.pointAtCard);
    // A city that has only now been entered asks for the arrow itself, once it is there.
    const arrow = { id: MainCityBuildId.CountryWar, uiCode: OpenLinkUtil.CODE_GO_CITY };
    bus().emit(EventName.NOMAL_GUIDE_TO_BUILD, arrow);
  }

  private pointAtCard(): void {
    GuideManager.getInstance().guideIndex = OUTING_OPEN.index_2;
    const card = singleton(GoCityMainView).revealCard(this.kind.entryType);
    if (!card) {
      this.end();
      return;
    }
    this.when(bus(), this.kind.opener, this.onScreen);
    GuideUtil.pointAt(card);
  }

  private onScreen(): void {
    this.closeMask();
    this.when(this.manager, OutingManagerBase.UPDATE_INFO_DATA, () => {
      if (this.manager.state !== OutingState.NONE) {
        this.end();
        return;
      }
      this.when(this.manager, OutingManagerBase.SELECT_MASTER_FINISH, this.onChosen);
      bus().emit(this.kind.firstSlot);
    });
  }
}
