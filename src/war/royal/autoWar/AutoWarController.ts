/*
 * Links the auto war's bus events, server messages and views. Requests from the bus go out as C_
 * messages, and the M_ replies are written to AutoWarManager or CountryWarManager, or open and
 * close views. Opening takes a detour: the controller first asks for awards, and only the reply
 * decides between the award panel and the setup panel. What the player chose is read from
 * AutoWarManager when the war starts, so the panel and this class never pass choices to each other
 * directly.
 */
import { PrepFightAutoWarManager } from '#battle/prebattle/kinds/formations/PrepFightAutoWarManager';
import { ActivityIconConst } from '#city/ActivityIconConst';
import { MainUIManager } from '#city/MainUIManager';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { LayerManager } from '#core/app/LayerManager';
import { singleton } from '#core/lib/singleton';
import {
  C_COUNTRY_WAR_AUTO_ARMY,
  C_COUNTRY_WAR_AUTO_AWARD,
  C_COUNTRY_WAR_AUTO_CANCLE,
  C_COUNTRY_WAR_AUTO_FIGHT,
  C_COUNTRY_WAR_AUTO_INFO,
  M_COUNTRY_WAR_AUTO_AWARD,
  M_COUNTRY_WAR_AUTO_CITY,
  M_COUNTRY_WAR_AUTO_GENERAL,
  M_COUNTRY_WAR_AUTO_INFO,
  M_COUNTRY_WAR_AUTO_NOTICE,
  M_COUNTRY_WAR_AUTO_RESULT,
} from '#protocol';
import { CountryWarManager } from '../../country/CountryWarManager';
import { AutoWarManager } from '../AutoWarManager';
import { AutoWarAwardPanel } from './AutoWarAwardPanel';
import { AutoWarNoticeView } from './AutoWarNoticeView';
import { AutoWarPanel } from './AutoWarPanel';
import { AutoWarTag } from './AutoWarTag';

/**
 * The result in M_COUNTRY_WAR_AUTO_NOTICE that closes the setup panel; with another result it
 * stays open.
 */
const STARTED = 1;

/** Hands the country war's attacks to the server, and tells the player how they go. */
export class AutoWarController extends Controller {
  private readonly gMgr = AutoWarManager.getInstance();
  /**
   * These four views are made when first needed and then reused, so they may still be undefined
   * when a message or event arrives.
   */
  private panel: AutoWarPanel | undefined;
  private awardPanel: AutoWarAwardPanel | undefined;
  private ticker: AutoWarNoticeView | undefined;
  private tag: AutoWarTag | undefined;

  static getInstance(): AutoWarController {
    return singleton(AutoWarController);
  }

  protected override listNotification(): void {
    const { gMgr, socket } = this;
    const hud = MainUIManager.getInstance();
    this.on(EventName.OPEN_COUNTRY_WAR_AUTO_WAR, ({ data }) => {
      // isAutoClose closes the panel only while it is up. In every other case the award request
      // goes out, and its reply opens a view. The event may come without data.
      if (data?.isAutoClose && this.panel?.isPop) this.panel.close();
      else socket.send(C_COUNTRY_WAR_AUTO_AWARD.of({}));
    });
    this.on(EventName.COUNTRY_WAR_GUILD_INFO, () => socket.send(C_COUNTRY_WAR_AUTO_INFO.of({})));
    this.on(EventName.COUNTRY_WAR_AUTO_WAR_SAVE, this.saveArmies);
    this.on(EventName.COUNTRY_WAR_SERVER_FORMATION, () => gMgr.updateFormationData());
    this.on(EventName.COUNTRY_WAR_AUTO_FIGHT, this.start);
    this.on(EventName.COUNTRY_WAR_CANCLE_FIGHT, () => socket.send(C_COUNTRY_WAR_AUTO_CANCLE.of({})));
    hud.addEventListener(MainUIManager.UI_SHOW_CHANGE, this.showTicker, this);
    // The server's state can arrive before the icon exists, and updateTag then does nothing.
    // Trying again here puts the tag on once the main UI is ready.
    hud.addEventListener(MainUIManager.MAINUI_INIT_COMPLATE, this.updateTag, this);
  }

  protected override registerMsgHandler(): void {
    const { gMgr } = this;
    this.onMsg(M_COUNTRY_WAR_AUTO_INFO, (message) => {
      // Must come before updateTag, which reads isFighting and leftTimes from the manager.
      gMgr.parseAutoWarInfoMsg(message);
      this.updateTag();
    });
    this.onMsg(M_COUNTRY_WAR_AUTO_GENERAL, (message) => gMgr.parseGeneralStateMsg(message));
    this.onMsgAfterConfig(M_COUNTRY_WAR_AUTO_CITY, ({ cityList }) =>
      CountryWarManager.getInstance().updateCities(cityList),
    );
    this.onMsg(M_COUNTRY_WAR_AUTO_NOTICE, ({ result }) => {
      if (result.value === STARTED) this.panel?.close();
    });
    this.onMsg(M_COUNTRY_WAR_AUTO_RESULT, ({ result }) => {
      // The ticker takes its text from this queue, so the result has to be in it before showNotice
      // runs.
      gMgr.noticeList.push(result);
      this.showNotice();
    });
    this.onMsg(M_COUNTRY_WAR_AUTO_AWARD, ({ awardList }) => {
      if (awardList.length === 0) {
        this.openPanel();
        return;
      }
      this.awardPanel ??= new AutoWarAwardPanel();
      this.awardPanel.show(awardList, this.openPanel, this);
    });
  }

  private openPanel(): void {
    this.panel ??= new AutoWarPanel();
    this.panel.open();
  }

  private saveArmies(): void {
    const { formationData, adviserData } = PrepFightAutoWarManager.getInstance();
    // The place in the array gives the army its number: index 0 becomes armyId 1. An undefined
    // entry is sent as an empty general list, so the armies after it keep their numbers.
    const armyList = formationData.map((generalList = [], index) => ({
      armyId: index + 1,
      counsellor: adviserData[index] ?? 0,
      generalList,
    }));
    this.socket.send(C_COUNTRY_WAR_AUTO_ARMY.of({ armyList }));
  }

  private start(): void {
    const { times, chosenCities, aideSetting, isRetreat } = this.gMgr;
    // Sends chosenCities, not the manager's wider cityList, which may still hold cities that are
    // no longer on offer.
    const cityList = chosenCities.map(({ id }) => id);
    const choices = { times, cityList, setting: aideSetting, isRetreat: Number(isRetreat) };
    this.socket.send(C_COUNTRY_WAR_AUTO_FIGHT.of(choices));
  }

  private updateTag(): void {
    // Looked up on each update, so the tag goes on the icon that is there now.
    const icon = MainUIManager.getInstance().getIcon(ActivityIconConst.ICON_AUTO_WAR);
    if (!icon) return;
    if (!this.gMgr.isFighting) {
      this.tag?.removeFromParent();
      return;
    }
    this.tag ??= new AutoWarTag();
    this.tag.showCount(this.gMgr.leftTimes);
    icon.addChild(this.tag);
  }

  private showNotice(): void {
    this.ticker ??= new AutoWarNoticeView();
    if (!this.ticker.parent && MainUIManager.getInstance().hasMainUIShow) {
      // showTicker may have hidden it while it was off the stage, and adding it would not make it
      // visible again.
      this.ticker.visible = true;
      LayerManager.mainUILayer.addChild(this.ticker);
    }
    this.ticker.showNotice();
  }

  private showTicker(): void {
    if (this.ticker) this.ticker.visible = MainUIManager.getInstance().hasMainUIShow;
  }
}
