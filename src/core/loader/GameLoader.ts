import { type Box, type GameEvent, Stage, stage, warmGlyphs } from '#engine';
import { AlertLoad } from '#ui/base/AlertLoad';
import { BaseContainer } from '#ui/base/BaseContainer';
import { Message } from '#ui/base/Message';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { ownTexts } from '#ui/util/ownTexts';
import { LanguageType } from '#ui/util/StaticTxt_SampleChinese';
import { startWord } from '#ui/util/startWord';
import { ConfigManager } from '../app/ConfigManager';
import { UrlManager } from '../app/UrlManager';
import { VersionManager } from '../app/VersionManager';
import { WebInterfaceUtil } from '../app/WebInterfaceUtil';
import { type GroupProgress, RESProxy } from '../lib/RESProxy';
import { SoundUtil } from '../lib/SoundUtil';
import { singleton } from '../lib/singleton';
import { ReportLoadingType } from '../login/ReportLoadingType';
import { ReportStatisticsUtil } from '../login/ReportStatisticsUtil';
import { ReportStep } from '../login/ReportStep';
import type { ChannelVo } from './ChannelVo';
import { COMMON_GLYPHS } from './commonGlyphs';
import { GameLoaderManager } from './GameLoaderManager';
import { LoaderQueries } from './LoaderQueries';
import { LoadingView } from './LoadingView';
import { FULL_STAGE, LoginBg } from './LoginBg';
import { LOADER_SHEET } from './LoginConst';
import { LoginManager } from './LoginManager';
import { LoginView } from './LoginView';

const MANIFEST = 'resource/gameloader.res.json';
const GROUP = 'gameloader';
/** Where the loader words a text of the start-up differently. */
const { texts: OWN_TEXTS } = ownTexts({
  noConnection: [1, '無法連接伺服器，請稍後再試。'],
  connectionLost: [4, '與伺服器連接丢失，將重新與伺服器建立連接。'],
  loggedInElsewhere: [5, '您的賬號在其他地方登入，請保護賬號安全。'],
});

/**
 * The loader's root view and its sequence: resources, server list, bulletin, login view, main program. Its static
 * members are what the host page calls. It may or may not share its modules with the main program; the engine it does.
 */
export class GameLoader extends BaseContainer {
  private skipLogin: boolean;
  private queries: LoaderQueries;
  private loginView: LoginView | undefined;

  static get GAME_LOADER(): GameLoader {
    return singleton(GameLoader);
  }

  static async start(frame: HTMLElement, { skipLogin = false } = {}): Promise<void> {
    const parameters = WebInterfaceUtil.getLoginParameters();
    if (parameters) ConfigManager.decodeUserParameters(parameters);
    await stage.start(frame);
    GameLoader.GAME_LOADER.skipLogin = skipLogin;
    stage.addChild(GameLoader.GAME_LOADER);
  }

  /** The main program's script is in: it starts under all that the loader shows. */
  static finish(): void {
    const Main: (new () => Box) | undefined = Reflect.get(window, 'Main');
    if (!Main) throw new Error('The main program did not start');
    Message.configure();
    stage.addChildAt(new Main(), 0);
  }

  /** The main program takes over. It says so again after every reconnect. */
  static enterGame(): void {
    if (!GameLoader.GAME_LOADER.onStage) return;
    GameLoader.GAME_LOADER.removeFromParent();
    // No music rather than `stopSound`, which would silence a main program that shares the mixer.
    SoundUtil.playBgMusic('');
    LoadingView.hide();
  }

  static showProgress(fraction: number): void {
    if (GameLoader.GAME_LOADER.onStage) LoadingView.show(fraction);
  }

  /** While true the loading view is unseen and only keeps its progress. */
  static setCovered(isCovered: boolean): void {
    LoadingView.view.visible = !isCovered;
  }

  /** An alert that no later one replaces; its OK reloads the page. */
  static showAlert(text: string): void {
    const okLabel = startWord('ok');
    AlertLoad.ask({ text, okLabel, onOk: () => WebInterfaceUtil.refreshWeb(), noReShow: true });
  }

  protected override configUI(): void {
    this.set({ ...FULL_STAGE, touchEnabled: false });
    this.queries = new LoaderQueries(() => this.giveUp());
  }

  protected override active(): void {
    LanguageUtil.initStaticLanguage(LanguageType.SAMPLE_CHINESE, OWN_TEXTS);
    Message.configure({ sheet: LOADER_SHEET, parent: stage, maxLines: 5 });
    this.listen(stage, Stage.DEACTIVATE, this.onDeactivate);

    const proxy = RESProxy.getInstance();
    this.listen(proxy, RESProxy.CONFIG_COMPLETE, ({ data }) => data === MANIFEST && proxy.loadGroup(GROUP));
    this.listen(proxy, RESProxy.CONFIG_ERROR, ({ data }) => data === MANIFEST && window.showLoadingFailure?.());
    this.listen(proxy, RESProxy.LOAD_GROUP_PROGRESS, this.onGroupProgress);
    this.listen(proxy, RESProxy.LOAD_GROUP_COMPLETE, ({ data }) => data === GROUP && this.onResources());
    this.listen(proxy, RESProxy.LOAD_GROUP_ERROR, ({ data }) => data === GROUP && window.showLoadingFailure?.());
    proxy.setGetVirtualUrlFunction(VersionManager.getInstance().getVirtualUrl);
    proxy.init(MANIFEST, 'resource/');
    proxy.getResByUrl(UrlManager.getLoginBg());
  }

  private onDeactivate(): void {
    SoundUtil.stopSound();
    // Also after the loader has gone: the world is often entered while the player looks elsewhere.
    stage.once(Stage.ACTIVATE, SoundUtil.startSound);
  }

  private onGroupProgress({ data }: GameEvent<GroupProgress>): void {
    if (data.groupName === GROUP) window.setLoadingProgress?.(80 + (10 * data.itemsLoaded) / data.itemsTotal);
  }

  private onResources(): void {
    ReportStatisticsUtil.reportStep(ReportStep.LOAD_LOGIN_RES);
    warmGlyphs(COMMON_GLYPHS);
    // Without start parameters there is no list to ask for; what follows is the main program's to say.
    if (!WebInterfaceUtil.getLoginParameters()) this.loadMain('');
    else this.queries.getServerList(() => this.onServerList());
  }

  private onServerList(): void {
    const server = LoginManager.getInstance().defaultChannel;
    if (this.skipLogin && server?.isOpen) this.startServer(server);
    else this.queries.getBulletin(() => this.showLoginView());
  }

  private showLoginView(): void {
    this.loginView = this.add(new LoginView());
    this.loginView.addEventListener(LoginView.LOGIN, this.onLogin, this);
    ReportStatisticsUtil.reportStep(ReportStep.SHOW_LOGIN_VIEW);
    ReportStatisticsUtil.reportLoadingTime(ReportLoadingType.LOGIN);
    window.hideLoading?.();
  }

  private onLogin({ data: server }: GameEvent<ChannelVo | undefined>): void {
    if (server && !server.isInMaintenance) this.startServer(server);
    else AlertLoad.show(startWord('maintenance'), startWord('ok'));
  }

  private startServer(server: ChannelVo): void {
    this.queries.stopRefresh();
    this.loginView?.close();
    this.loginView = undefined;
    GameLoaderManager.writeChoice(server);
    this.loadMain(GameLoaderManager.getContentAddress(server));
  }

  private loadMain(contentAddress: string): void {
    LoadingView.show(0.2);
    window.hideLoading?.();
    window.loadFileTime?.(contentAddress);
  }

  private giveUp(): void {
    this.queries.stopRefresh();
    this.add(new LoginBg());
    GameLoader.showAlert(startWord('noConnection'));
    // The page's own loading view would lie over the alert.
    window.hideLoading?.();
  }
}
