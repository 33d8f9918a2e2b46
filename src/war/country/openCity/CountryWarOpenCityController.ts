/*
 * Keeps the newly opened city until the screen is free, then shows it. `CityMapManager` calls
 * `queue` with the conquered city, which stores the matching war city and raises `isShow`. Each of
 * four events then makes `onShowView` try again, and the flag drops once the view is up. When the
 * view closes, a picture of it flies to the war button and the end of the show is announced.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { MainUIManager } from '#city/MainUIManager';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import { TweenLiteUtils } from '#core/lib/TweenLiteUtils';
import { stage, tween } from '#engine';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { StoryManager } from '#guide/story/StoryManager';
import { CountryWarManager } from '../CountryWarManager';
import type { CityVo } from '../cities/CityVo';
import { CountryWarOpenCityView } from './CountryWarOpenCityView';

const FLIGHT_MS = 800;
const FLASH_MS = 400;

/** Announces the city of the country war that a conquest has opened, once nothing else is being shown. */
export class CountryWarOpenCityController extends Controller {
  /** A show waits for its turn. */
  isShow = false;
  /**
   * Stays set after the show, so `isShow` alone tells whether it is still due. A second conquest
   * during the wait replaces it.
   */
  showVo: CityVo | undefined;
  private gShowView: CountryWarOpenCityView | undefined;

  static getInstance(): CountryWarOpenCityController {
    return singleton(CountryWarOpenCityController);
  }

  override init(): void {
    super.init();
    CityMapManager.getInstance().queueWarCityShow = (conqueredCityId) => this.queue(conqueredCityId);
    // While the view is up it counts as a holder of the screen itself, which also makes a further
    // show wait until this one is closed.
    FunctionOpenManager.getInstance().screenHolders.push(() => Boolean(this.gShowView?.onStage));
  }

  protected override listNotification(): void {
    this.on(EventName.UPDATE_CITY_MAP, this.onShowView);
    this.on(EventName.FIGHT_RESULT_OVER, this.onShowView);
    this.on(EventName.CLOSE_CONQUER_SHOW_FUN_OPEN, this.onShowView);
    this.on(EventName.EXPE_OPEN_SHOW_OVER, this.onShowView);
  }

  /** A position that is only told again opens nothing. */
  private queue(conqueredCityId: number): void {
    const cities = [...CountryWarManager.getInstance().cityDic.values()];
    const city = cities.find(({ openCity }) => openCity === conqueredCityId);
    // Returns without touching a show that is already waiting.
    if (!city?.isOpen) return;
    this.showVo = city;
    this.isShow = true;
  }

  private onShowView(): void {
    // A held screen leaves `isShow` raised, so the next of the events tries again.
    if (!this.isShow || !this.showVo || this.isScreenHeld) return;
    if (!this.gShowView) {
      this.gShowView = new CountryWarOpenCityView();
      this.gShowView.addEventListener(CountryWarOpenCityView.CLOSE, this.onViewCloseHandler, this);
    }
    this.gShowView.show(this.showVo);
    LayerManager.alertLayer.addChild(this.gShowView);
    this.isShow = false;
  }

  private get isScreenHeld(): boolean {
    const hud = MainUIManager.getInstance();
    return (
      hud.isBattleResultShown() ||
      hud.lvUpAwardList !== null ||
      StoryManager.getInstance().isStoryIng ||
      FunctionOpenManager.getInstance().screenHolders.some((isUp) => isUp())
    );
  }

  private onViewCloseHandler(): void {
    if (this.gShowView) this.flyToButton(this.gShowView);
    this.dispatcher.emit(EventName.COUNTRY_WAR_OPEN_CITY_SHOW_OVER);
  }

  private flyToButton(view: CountryWarOpenCityView): void {
    // The view has already left the stage here. The picture is a separate object on another layer,
    // so the flight goes on without the view.
    const picture = view.renderBitamp;
    const button = MainUIManager.getInstance().getIcon(ActivityIconConst.ICON_COUNTRY_WAR);
    // Without a button on the stage the picture flies to the top right corner.
    const to = button?.onStage ? button.getStageRect().center : { x: stage.width, y: 0 };
    tween(picture)
      .to({ ...to, scaleX: 0, scaleY: 0, alpha: 0 }, FLIGHT_MS)
      .call(() => {
        picture.removeFromParent();
        picture.bitmap?.dispose();
        // Asked again, because the button may have left the stage during the 800 ms of the flight.
        if (button?.onStage) TweenLiteUtils.lighting(button, FLASH_MS);
      });
  }
}
