/*
 * Holds back the announcement of a new team slot until the screen is free for it. The city map's
 * hook only raises a flag; several events then retry the show, and it goes ahead when no result,
 * award list, conquest show or story is in the way. Closing the view reports the end, then may
 * hand over to the tutorial's general panel or to a special guide. From the queued flag to the
 * general panel's callback, a screen holder tells the function openings to wait.
 */
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { MainUIManager } from '#city/MainUIManager';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { ConquerTargetManager } from '#guide/conquest/ConquerTargetManager';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { EXPE_THIRD_OPEN, GuideConst } from '#guide/GuideConst';
import { GuideManager } from '#guide/GuideManager';
import { StoryManager } from '#guide/story/StoryManager';
import { PubGetDebrisPanel } from '#recruit/shared/PubGetDebrisPanel';
import { FightManager } from '../../FightManager';
import { slotCities } from '../slotCities';
import { ExpeOpenView } from './ExpeOpenView';

/** Shows a newly opened team slot, once the battle's result and the awards after it have left the screen. */
export class ExpeOpenController extends Controller {
  /** A show waits for its turn. */
  isShow = false;
  private view: ExpeOpenView | undefined;
  private generalPanel: PubGetDebrisPanel | undefined;
  /** Until the panel calls back, a moment after it has closed: a step begun in between would lose its mask then. */
  private isPresentingGeneral = false;

  static getInstance(): ExpeOpenController {
    return singleton(ExpeOpenController);
  }

  override init(): void {
    super.init();
    // The hook shows nothing by itself: the view appears at the next of the events below that
    // finds the screen free.
    CityMapManager.getInstance().queueExpeOpenShow = () => {
      this.isShow = true;
    };
    // Asked anew each time, so it covers all three stages: waiting for a turn, the view on the
    // stage and the general's panel. Before the first show there is no view, which counts as not
    // on stage.
    FunctionOpenManager.getInstance().screenHolders.push(
      () => this.isShow || this.isPresentingGeneral || Boolean(this.view?.onStage),
    );
  }

  show(): void {
    if (!this.view) {
      this.view = new ExpeOpenView();
      this.view.addEventListener(ExpeOpenView.CLOSE, this.onClosed, this);
    }
    LayerManager.alertLayer.addChild(this.view);
    // Cleared here so that the events still to come don't show the same opening twice.
    this.isShow = false;
  }

  protected override listNotification(): void {
    this.on(EventName.UPDATE_CITY_MAP, this.tryToShow);
    this.on(EventName.FIGHT_RESULT_OVER, this.tryToShow);
    this.on(EventName.CLOSE_CONQUER_SHOW_FUN_OPEN, this.tryToShow);
    // Function openings wait for this show, so it must not be left waiting after a story.
    this.on(EventName.SHOW_STORY_END, this.tryToShow);
  }

  private tryToShow(): void {
    // A refusal here or below leaves the flag raised, so a later event tries again.
    if (!this.isShow || !FightManager.getInstance().isShowResultOver) return;
    if (MainUIManager.getInstance().lvUpAwardList || ConquerTargetManager.getInstance().needOpen) return;
    if (!StoryManager.getInstance().isStoryIng) this.show();
  }

  private onClosed(): void {
    const guide = GuideManager.getInstance();
    this.dispatcher.emit(EventName.EXPE_OPEN_SHOW_OVER);
    if (guide.checkNeedGuide(GuideConst.GUIDE_INDEX_16)) {
      this.dispatcher.emit(EventName.CLOSE_GUIDE);
      this.presentTutorialGeneral();
    }
    // The first slot's city is passed over, since no special guide belongs to it. A last city that
    // is neither of these two ends the matter here.
    const [, thirdSlotCity, fourthSlotCity] = slotCities();
    const { lastCityId } = CityMapManager.getInstance();
    if (lastCityId !== thirdSlotCity && lastCityId !== fourthSlotCity) return;
    guide.setSpecialGuide(
      lastCityId === thirdSlotCity ? GuideConst.GUIDE_EXPE_THIRD_OPEN : GuideConst.GUIDE_EXPE_FOUR_OPEN,
    );
    // Both special guides start from this one sub-step, the fourth slot's as well.
    guide.specialIndex = EXPE_THIRD_OPEN.index_1;
  }

  private presentTutorialGeneral(): void {
    // The flag falls before the event goes out, so whatever the event starts no longer finds the
    // screen held by this panel.
    const goOn = () => {
      this.isPresentingGeneral = false;
      this.dispatcher.emit(EventName.CLOSE_GUIDE, GuideConst.GUIDE_INDEX_16);
    };
    // Raised before the panel opens, so the hold is already in place while it comes up.
    this.isPresentingGeneral = true;
    this.generalPanel ??= new PubGetDebrisPanel();
    this.generalPanel.open();
    this.generalPanel.setPubData(PubGetDebrisPanel.NO_PUB, [GuideConst.MASTER_TID_5], true, goOn, this);
  }
}
