/*
 * Connects the tax screens with the server: events on the manager become messages, and answers go
 * back into the manager or onto the screen. A collection starts with `REQ_GET_AWARD`, has to pass
 * the checks in `collect`, and is then sent. The gain that comes back is shown as a tip or, when
 * multiplied, in the result panel. A change of the manager's flags redraws the red dot, and a
 * tutorial change leads the player towards the granary.
 */
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { clock } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { PropsVo } from '#items/PropsVo';
import { PropAwardTip } from '#items/shared/PropAwardTip';
import { C_GAIN_CITY_TAX, C_TAX_PANEL, M_GAIN_CITY_TAX, M_TAX_PANEL } from '#protocol';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { ActivityIconConst } from '../ActivityIconConst';
import { CityMapManager } from '../cityMap/CityMapManager';
import { MainCityBuildId } from '../mainCity/MainCityConst';
import { CityTaxManager } from './CityTaxManager';
import { CityTaxPanel } from './CityTaxPanel';
import { CityTaxResultPanel } from './CityTaxResultPanel';
import type { CityTaxVo } from './CityTaxVo';
import { finishTaxGuide, isTaxGuideRunning } from './taxGuide';
import { word } from './taxTexts';

/** A second tap within this time is taken for an accident. */
const COLLECT_GAP_MS = 500;

/** Opens the tax panel, collects, keeps the granary's red dot, and leads a new player there. */
export class CityTaxController extends Controller {
  private readonly manager = CityTaxManager.getInstance();
  /**
   * Minus infinity makes the first gap infinitely long, so the first collection passes the time
   * check whatever the clock reads.
   */
  private lastCollectMs = Number.NEGATIVE_INFINITY;
  /**
   * Compared by identity. The manager builds new objects from every list, so meeting the same
   * object again means that no newer list has arrived.
   */
  private lastFree: CityTaxVo | undefined;

  static getInstance(): CityTaxController {
    return singleton(CityTaxController);
  }

  protected override listNotification(): void {
    const { manager } = this;
    this.on(EventName.OPEN_CITY_TAX_PANEL, () => {
      if (FunctionOpenManager.getInstance().isOpen(FunctionOpenConst.FUNOPEN_CITY_TAX, true))
        singleton(CityTaxPanel).open();
    });
    this.on(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, this.nomalGuideIcon);
    GuideManager.getInstance().addEventListener(GuideManager.NOMAL_GUIDE_CHANGE, this.nomalGuideIcon, this);
    manager.addEventListener(CityTaxManager.REQ_PANEL_INFO, () => this.socket.send(C_TAX_PANEL.of({})), this);
    manager.addEventListener(CityTaxManager.REQ_GET_AWARD, ({ data }) => this.collect(data), this);
    manager.addEventListener(CityTaxManager.FLAG_VALUE_CHANGE, this.updateDot, this);
  }

  protected override registerMsgHandler(): void {
    this.onMsg(M_TAX_PANEL, (message) => this.manager.parsePanelInfo(message));
    this.onMsg(M_GAIN_CITY_TAX, this.showGain);
  }

  private collect(taxType: number): void {
    const tax = this.manager.getCityTaxVoByType(taxType);
    // Undefined for a paid collection, which is then held back by the time gap alone.
    const free = tax?.isFreeNow ? tax : undefined;
    // Asked for again before the new list has come, a free collection would be a paid one.
    if ((free && free === this.lastFree) || clock.now - this.lastCollectMs < COLLECT_GAP_MS) return;
    // A paid request keeps the remembered free one, so that a repeat of that free collection is
    // still recognised afterwards.
    this.lastFree = free ?? this.lastFree;
    this.lastCollectMs = clock.now;
    this.socket.send(C_GAIN_CITY_TAX.of({ taxType }));
  }

  /**
   * A multiplier of 2 opens the result panel, which finishes the tutorial itself when it closes;
   * with 1 the tip is enough and the tutorial ends here.
   */
  private showGain({ award, double }: M_GAIN_CITY_TAX): void {
    const items = PropsVo.fromAwards(award);
    if (double.value > 1) {
      CityTaxResultPanel.showByPropsList(items, double.value);
      return;
    }
    PropAwardTip.setPropsList(items);
    finishTaxGuide();
  }

  private updateDot(): void {
    setIconDot({ downId: ActivityIconConst.ICON_CITY_TAX }, this.manager.isFlag);
  }

  /**
   * Runs on tutorial changes and when the icon of a new function has landed. With a map open on
   * top it sends the player back to the city and stops; the granary is pointed at when this runs
   * again without such a map.
   */
  private nomalGuideIcon(): void {
    if (!isTaxGuideRunning()) return;
    PopPanelManager.getInstance().closeAll();
    if (CityMapManager.getInstance().mapIsPop) {
      this.dispatcher.emit(EventName.GUIDE_TO_MAIN_CITY, { showMsg: word('backToCity') });
      return;
    }
    const showMsg = word('taxReady');
    this.dispatcher.emit(EventName.NOMAL_GUIDE_TO_BUILD, { id: MainCityBuildId.Food, cusDir: ArrowDir.RIGHT, showMsg });
  }
}
