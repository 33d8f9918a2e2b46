/*
 * Turns each finished stage of the start into the next one by listening to the resource loader and
 * the game flags. The manifest starts the preload group; that group, together with
 * CAN_LOAD_MUST_RES, starts the must group. Decoded tables, player data and guide resources arrive
 * on their own and each try the gate in checkGameStart. The gate sends the enter command once per
 * connection, and SOCKET_CLOSE arms it again. On the way, progress goes to the page and the steps
 * to the statistics.
 */
import { type GameEvent, warmGlyphs } from '#engine';
import { C_ENTER_WORLD } from '#protocol';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { log } from '../lib/log';
import { type GroupProgress, RESProxy } from '../lib/RESProxy';
import { singleton } from '../lib/singleton';
import { LoadingManager } from '../login/LoadingManager';
import { ReportLoadingType } from '../login/ReportLoadingType';
import { ReportStatisticsUtil } from '../login/ReportStatisticsUtil';
import { ReportStep } from '../login/ReportStep';
import { Controller } from './Controller';
import { EventName } from './EventName';
import { GameManager } from './GameManager';
import { showReloadAlert } from './reloadAlert';
import { StartController } from './StartController';
import { ThemeAdapter } from './ThemeAdapter';
import { VersionManager } from './VersionManager';
import { WebInterfaceUtil } from './WebInterfaceUtil';

const RESOURCE_ROOT = 'resource/';
const MANIFEST = `${RESOURCE_ROOT}default.res.json`;
const THEME = `${RESOURCE_ROOT}default.thm.json`;

/** Runs the start-up: controllers, manifest and groups, then the gate into the world, which every reconnect passes again. */
export class MainController extends Controller {
  private readonly game = GameManager.getInstance();
  private readonly res = RESProxy.getInstance();
  /** Several events can find the gate open; this connection's player data passes it only once. */
  private hasEntered = false;

  static getInstance(): MainController {
    return singleton(MainController);
  }

  override init(): void {
    performance.mark('start:MAIN');
    LanguageUtil.initStaticLanguage();
    StartController.getInstance().init();
    super.init();
    this.res.setGetVirtualUrlFunction(VersionManager.getInstance().getVirtualUrl);
    // Comes last: super.init has to register onManifest before the manifest can complete, and the
    // address function has to be in place before the first load.
    this.res.init(MANIFEST, RESOURCE_ROOT);
  }

  /**
   * The bar starts at 50 here; manifest and theme add 5 each, and the preload group up to 10 by
   * its share. With half of that group loaded it stands at 50 + 5 + 5 + 5 = 65.
   */
  showLoadingProgress(extra = 0): void {
    const { isLoadedDefaultConfig, isLoadedThemeConfig } = this.game;
    WebInterfaceUtil.setLoadingProgress(50 + (isLoadedDefaultConfig ? 5 : 0) + (isLoadedThemeConfig ? 5 : 0) + extra);
  }

  /** All views are built in code and the theme names no skin, so nothing waits for its file. */
  initUi(): void {
    const note = (outcome: string) => () => log.info(`The theme ${outcome}`);
    new ThemeAdapter().getTheme(THEME, note('is in'), note('could not be loaded'));
    this.game.isLoadedThemeConfig = true;
  }

  /**
   * The conditions may come true in any order: each calls this, and the last to arrive opens the
   * gate.
   */
  checkGameStart(): void {
    const { isDecodedConfig, isLoadedThemeConfig, isGotPlayerData, isLoadedGuideRes } = this.game;
    const flags = { isDecodedConfig, isLoadedThemeConfig, isGotPlayerData, isLoadedGuideRes };
    log.info('checkGameStart', JSON.stringify(flags));
    if (this.hasEntered || !Object.values(flags).every(Boolean)) return;
    // Set before anything is sent or emitted, so that a listener leading back here cannot enter
    // the world a second time.
    this.hasEntered = true;
    WebInterfaceUtil.hideLoading();
    this.socket.sendCmd(C_ENTER_WORLD.CMD);
    if (this.game.isTryReConnect) {
      // Cleared before the events go out, so their listeners no longer see a reconnect in
      // progress. isReConnect then tells a resumed session from one the server began anew;
      // GAME_START is left to entries that are no reconnect.
      this.game.isTryReConnect = false;
      this.dispatcher.emit(EventName.HIDE_RECONNECT_VIEW);
      this.dispatcher.emit(this.game.isReConnect ? EventName.SOCKET_RECONNECT : EventName.SOCKET_RECONNECT_FAIL);
    } else {
      this.dispatcher.emit(EventName.GAME_START);
      this.reach(ReportStep.GAME_START);
    }
  }

  protected override listNotification(): void {
    const { game, res } = this;
    // Not `once`, unlike the next two: player data comes again after every reconnect, while guide
    // resources and tables stay loaded.
    game.addEventListener(GameManager.GOT_PLAYER_DATA, () => this.onCondition(ReportStep.GET_ROLE_DATA), this);
    game.once(GameManager.LOADED_GUIDE_RES, () => this.onCondition(ReportStep.LOAD_GUIDE_RES), this);
    game.once(GameManager.DECODED_CONFIG, this.onConfig, this);
    this.on(EventName.SOCKET_CLOSE, () => {
      this.hasEntered = false;
    });
    res.addEventListener(RESProxy.CONFIG_COMPLETE, this.onManifest, this);
    res.addEventListener(RESProxy.LOAD_GROUP_PROGRESS, this.onGroupProgress, this);
    res.addEventListener(RESProxy.LOAD_GROUP_COMPLETE, this.onGroup, this);
    res.addEventListener(RESProxy.CONFIG_ERROR, this.onLoadError, this);
    res.addEventListener(RESProxy.LOAD_GROUP_ERROR, this.onLoadError, this);
  }

  private onManifest({ data: url }: GameEvent<string>): void {
    if (url !== MANIFEST) return;
    this.game.isLoadedDefaultConfig = true;
    this.reach(ReportStep.LOAD_RES_CONFIG);
    this.showLoadingProgress();
    this.res.loadGroup('preload');
    this.initUi();
    this.showLoadingProgress();
    // Nothing here listens for the theme flag, so its condition is reported by hand.
    this.onCondition(ReportStep.LOAD_THEME_CONFIG);
  }

  private onGroupProgress({ data }: GameEvent<GroupProgress>): void {
    const share = data.itemsLoaded / data.itemsTotal;
    if (data.groupName === 'preload') this.showLoadingProgress(10 * share);
    if (data.groupName === 'must') LoadingManager.getInstance().mustProgress = share;
  }

  private onGroup({ data: groupName }: GameEvent<string>): void {
    if (groupName === 'preload') {
      this.game.isLoadedPreload = true;
      this.reach(ReportStep.LOAD_LOGIN_RES);
      // `when` calls back at once if the flag is already set, so it does not matter whether the
      // permission or the preload group comes first.
      this.game.when(GameManager.CAN_LOAD_MUST_RES, () => {
        ReportStatisticsUtil.startLoading(ReportLoadingType.MUST);
        this.res.loadGroup('must');
      });
    } else if (groupName === 'must') {
      // The reports first: a small pack is decoded, and the world entered, while the flag is being set.
      this.reach(ReportStep.LOAD_MUST_RES);
      ReportStatisticsUtil.reportLoadingTime(ReportLoadingType.MUST);
      this.game.isLoadedMustRes = true;
    }
  }

  private onConfig(): void {
    warmGlyphs(LanguageUtil.allTexts);
    this.onCondition(ReportStep.DECODE_CONFIG);
  }

  private onLoadError({ data: name }: GameEvent<string>): void {
    // The start cannot go on without these three, so the player is told to reload; a failure of
    // any other group is ignored here.
    if ([MANIFEST, 'preload', 'must'].includes(name)) showReloadAlert();
  }

  /** One of the gate's four conditions has come true. */
  private onCondition(step: ReportStep): void {
    // Before the gate, so that the last condition is marked ahead of the GAME_START step it may
    // set off.
    this.reach(step);
    this.checkGameStart();
  }

  /** The marks time every start, also those that are not reported. */
  private reach(step: ReportStep): void {
    performance.mark(`start:${ReportStep[step]}`);
    ReportStatisticsUtil.reportStep(step);
  }
}
