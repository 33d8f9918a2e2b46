/*
 * Stands between the guild's screens, GuildManager and the server. Messages that carry state go
 * into the manager, while results of requests become notices. Events of the bus and the manager
 * come back here and open or close screens, ask for details or redraw the dots. Two conditions
 * steer much of this: whether the player has a guild, which decides between the main view and the
 * list, and whether the game has started, before which a message about his guild is stored but
 * opens nothing.
 */
import { ActivityIconConst } from '#city/ActivityIconConst';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { MainUIManager } from '#city/MainUIManager';
import { UI_TYPE } from '#city/MapConst';
import { MainCityBuildId } from '#city/mainCity/MainCityConst';
import { Controller } from '#core/app/Controller';
import { EventName } from '#core/app/EventName';
import { hearReconnect } from '#core/app/hearReconnect';
import { LayerManager } from '#core/app/LayerManager';
import { setIconDot } from '#core/app/setIconDot';
import { singleton } from '#core/lib/singleton';
import { GameTouch } from '#engine';
import { FunctionOpenConst } from '#guide/FunctionOpenConst';
import { FunctionOpenManager } from '#guide/FunctionOpenManager';
import { GuideManager } from '#guide/GuideManager';
import { ArrowDir } from '#guide/GuideShowVo';
import { ShowRewardPropPanel } from '#items/shared/ShowRewardPropPanel';
import * as wire from '#protocol';
import { PopPanelManager } from '#ui/base/PopPanelManager';
import { ThingTipManager } from '#ui/base/ThingTipManager';
import { ZorBubbleIcon } from '#ui/widgets/ZorBubbleIcon';
import { AwardUtil } from '#welfare/shared/AwardUtil';
import { GuildManager } from '../GuildManager';
import { GuildApplyPanel } from './apply/GuildApplyPanel';
import { showApplicationOutcome, showDoneOrFailed, showOutcome } from './guildOutcomes';
import { relayGuildRequests } from './guildRequests';
import { word } from './guildTexts';
import { GuildInvitePanel } from './invite/GuildInvitePanel';
import { GuildCreatePanel } from './list/GuildCreatePanel';
import { GuildListView } from './list/GuildListView';
import { GuildMainView } from './main/GuildMainView';

const { FUNOPEN_GUILD } = FunctionOpenConst;

/** Opens the guild's screens, keeps its red dots, and shows how the requests of the screens came out. */
export class GuildController extends Controller {
  private readonly manager = GuildManager.getInstance();
  /**
   * Set once by gameStartCallBack(). Until then a new guild does not lead to a request for its
   * details, and the invitation bubble stays away.
   */
  private isStarted = false;
  // Each is made on its first opening and kept.
  private listView: GuildListView | undefined;
  private createPanel: GuildCreatePanel | undefined;
  private mainView: GuildMainView | undefined;
  private applyPanel: GuildApplyPanel | undefined;
  private invitePanel: GuildInvitePanel | undefined;
  /**
   * Made when there is first an invitation to show and a place for it, then added and removed as
   * needed.
   */
  private inviteBubble: ZorBubbleIcon | undefined;

  static getInstance(): GuildController {
    return singleton(GuildController);
  }

  override gameStartCallBack(): void {
    // Has to come before the check of the bubble, which returns at once while this is false.
    // Invitations that arrived earlier get their bubble through that check.
    this.isStarted = true;
    this.askForInfo();
    this.checkIsShowBtnInvite();
  }

  protected override listNotification(): void {
    const { manager, socket } = this;
    relayGuildRequests();
    this.on(EventName.OPEN_GUILD_PANEL, ({ data }) => this.onOpenPanel(data?.page));
    this.on(EventName.OPNE_INVITE_PANEL, this.openInvitePanel);
    this.on(EventName.REQ_JOIN_GUILD, ({ data }) =>
      socket.send(wire.C_PLAYER_APPLY_GUILD.of({ type: data.type, guildId: data.id })),
    );
    this.on(EventName.REQ_INVITE_GUILD, ({ data }) => socket.send(wire.C_INVITE_PLAYER.of(data)));
    // After a lost connection the details are asked for again, though only for a player with a
    // guild.
    hearReconnect(this.askForInfo, this);
    // Both this event and a change of the guide lead to the same handler. It checks for itself
    // whether the guide stands at the guild, so a call at any other moment does nothing.
    this.on(EventName.FUNCTION_OPEN_FLY_ICON_COMPLETE, this.cityIconNomalGuide);
    GuideManager.getInstance().addEventListener(GuideManager.NOMAL_GUIDE_CHANGE, this.cityIconNomalGuide, this);
    // The bubble needs both its part of the main screen and an invitation. A change of either runs
    // the same check, here and at INVITTE_INFO_UPDATE below.
    MainUIManager.getInstance().addEventListener(MainUIManager.UI_SHOW_CHANGE, this.checkIsShowBtnInvite, this);

    manager.addEventListener(GuildManager.OPEN_LIST_PANEL, this.openListPanel, this);
    manager.addEventListener(GuildManager.OPEN_APPLY_PANEL, this.openApplyPanel, this);
    manager.addEventListener(GuildManager.OPEN_CREATE_PANEL, this.openCreatePanel, this);
    manager.addEventListener(GuildManager.GUILD_ID_CHANGE, this.onGuildChange, this);
    manager.addEventListener(GuildManager.INVITTE_INFO_UPDATE, this.checkIsShowBtnInvite, this);
    manager.addEventListener(GuildManager.FLAG_VALUE_CHANGE, this.onFlagValuChangeHandler, this);
  }

  protected override registerMsgHandler(): void {
    this.registerStateHandlers();
    this.onMsg(wire.M_CREAT_GUILD, ({ result }) => {
      showOutcome('create', result.value);
      // Besides this way into the guild there is msgGuildHandler(), which enters when a guild
      // arrives while the list is on show. Both use the one main view that is kept.
      if (result.value === wire.GuildResult.DONE) this.enterGuild();
    });
    this.onMsg(wire.M_PLAYER_APPLY_GUILD, ({ type, result }) => showApplicationOutcome(type.value, result.value));
    this.onMsg(wire.M_WRITE_GUILD_MAIL, ({ result }) => showOutcome('mail', result.value));
    this.onMsg(wire.M_GUILD_UPGRADE_LVL, ({ result }) => showOutcome('levelUp', result.value));
    this.onMsg(wire.M_GUILD_IMPEACH, ({ result }) => showOutcome('impeach', result.value));
    this.onMsg(wire.M_QUIT_GUILD, ({ result }) => {
      showOutcome('quit', result.value);
      // Only a granted request closes the guild's screens; any other result leaves them as they
      // are, with the notice.
      if (result.value === wire.GuildResult.DONE) this.leaveGuild();
    });
    this.onMsg(wire.M_WRITE_GUILD_BULLETIN, ({ result }) => showDoneOrFailed(result.value, 'noticeSaved'));
    this.onMsg(wire.M_KICK_GUILD_MEMBER, ({ result }) => showDoneOrFailed(result.value, 'expelled'));
    this.onMsg(wire.M_MASTER_DEMISE, ({ result }) => showDoneOrFailed(result.value, 'handedOver'));
    this.onMsg(wire.M_REFRESH_GUILD_TASK, ({ result }) => showDoneOrFailed(result.value));
    this.onMsg(wire.M_CONFIRM_CHALLENGE_TASK, ({ result }) => {
      // Or it is the refusal of a double tap, whose first request was granted.
      if (this.manager.canChoose) showDoneOrFailed(result.value);
    });
    this.onMsgAfterConfig(wire.M_GAIN_GUILD_TASK_AWARD, ({ awardList }) =>
      ShowRewardPropPanel.showByPropsList(AwardUtil.fromMessage(awardList)),
    );
  }

  /**
   * State goes into the manager without being judged here. M_PLAYER_GUILD alone also opens or
   * closes screens, and so has a handler of its own.
   */
  private registerStateHandlers(): void {
    const { manager } = this;
    this.onMsg(wire.M_PLAYER_GUILD, this.msgGuildHandler);
    this.onMsg(wire.M_GUILD_INFO, (message) => manager.parseMsgDetailedInfo(message));
    this.onMsg(wire.M_GUILD_LIST, (message) => manager.parseMsgGuildList(message));
    this.onMsg(wire.M_PLAYER_APPLY_LIST, (message) => manager.parseMsgPlayerApplyList(message));
    this.onMsg(wire.M_INVITE_INFO, (message) => manager.parseMsgInviteInfo(message));
    this.onMsg(wire.M_GUILD_MEMBER_LIST, (message) => manager.parseMsgMemberList(message));
    this.onMsg(wire.M_GUILD_MEMBER_UPDATE_LIST, (message) => manager.parseUpdateMsgMemberList(message));
    this.onMsg(wire.M_GUILD_MEMBER_DELETE_LIST, (message) => manager.parseDeleteMsgMember(message));
    this.onMsg(wire.M_GUILD_APPLY_LIST, (message) => manager.parseMsgApplyList(message));
    this.onMsg(wire.M_GUILD_LOG, (message) => manager.parseMsgLog(message));
    this.onMsg(wire.M_ADD_GUILD_LOG, (message) => manager.parseMsgAddLog(message));
    this.onMsgAfterConfig(wire.M_GUILD_TASK_PANEL_INFO, (message) => manager.parseMsgTaskInfo(message));
    this.onMsg(wire.M_LEAVE_CD, ({ cdEndTime }) => {
      manager.quitCdTime = cdEndTime;
    });
  }

  private askForInfo(): void {
    // Does nothing without a guild, so the start of the game and a reconnect can call it
    // unchecked.
    if (this.manager.hasGuild) this.socket.send(wire.C_GUILD_INFO.of({}));
  }

  private msgGuildHandler(message: wire.M_PLAYER_GUILD): void {
    // Stored first, because hasGuild below has to speak of this message and not of the state
    // before it.
    this.manager.parseMsgGuildInfo(message);
    if (!this.isStarted) return;
    // Losing the guild closes its screens, whatever the cause. Gaining one opens the main view
    // only if the list is on show, that is while the player is looking for a guild; otherwise the
    // view would push itself in front of whatever he is doing.
    if (!this.manager.hasGuild) this.leaveGuild();
    else if (this.listView?.isPop) this.enterGuild();
  }

  private onGuildChange(): void {
    // Only a guild gained or exchanged matters here, since msgGuildHandler() deals with the loss
    // of one. Invitations on show are closed, and the details of the new guild are asked for.
    // Before the start the request is left to gameStartCallBack(), which makes it anyway.
    if (!this.manager.hasGuild) return;
    this.invitePanel?.close();
    if (this.isStarted) this.askForInfo();
  }

  private enterGuild(): void {
    // The two screens for players without a guild go before the main view comes, so they do not
    // stay open beside it.
    this.createPanel?.close();
    this.listView?.close();
    this.openMainView();
  }

  private leaveGuild(): void {
    this.applyPanel?.close();
    this.mainView?.close();
    // This panel is not held here, unlike the two above, so it is told to close over the bus.
    this.dispatcher.emit(EventName.CLOSE_GUILD_DECLARE_PANEL);
  }

  private onOpenPanel(page?: number): void {
    if (!FunctionOpenManager.getInstance().isOpen(FUNOPEN_GUILD, true)) return;
    // A page counts only for a player with a guild; without one the list opens, whatever page was
    // asked for.
    if (this.manager.hasGuild) this.openMainView(page);
    else this.openListPanel();
    // The guide is told after the screen has been opened, and only if it stands at the guild.
    if (GuideManager.getInstance().checkGuideByFunId(FUNOPEN_GUILD))
      this.dispatcher.emit(EventName.SEND_NOMAL_GUIDE_ID);
  }

  private openMainView(page?: number): void {
    this.mainView ??= new GuildMainView();
    // Without a page, as after a guild was created, undefined is passed on and the view settles
    // what to show.
    this.mainView.showPage(page);
  }

  private openListPanel(): void {
    this.listView ??= new GuildListView();
    this.listView.open();
  }

  private openCreatePanel(): void {
    this.createPanel ??= new GuildCreatePanel();
    this.createPanel.open();
  }

  private openApplyPanel(): void {
    this.applyPanel ??= new GuildApplyPanel();
    this.applyPanel.open();
  }

  private openInvitePanel(): void {
    this.invitePanel ??= new GuildInvitePanel();
    this.invitePanel.open();
  }

  /** The bubble that tells of invitations goes with the lower right part of the main screen. */
  private checkIsShowBtnInvite(): void {
    // The manager can report invitations before the game has started; gameStartCallBack() repeats
    // the check then.
    if (!this.isStarted) return;
    const hasPlace = MainUIManager.getInstance().getUIIsShow(UI_TYPE.RIGH_DOWN);
    // When the place goes, the open invitation panel goes too, even with invitations left. An
    // empty list takes away only the bubble.
    if (!hasPlace) this.invitePanel?.close();
    if (!hasPlace || this.manager.inviteList.length === 0) {
      this.inviteBubble?.removeFromParent();
      return;
    }
    // The same bubble is used at each check, so three invitations still show one bubble, and the
    // tap listener is added only once.
    this.inviteBubble ??= this.createInviteBubble();
    LayerManager.mainUILayer.add(this.inviteBubble, { x: 700, y: 550 });
    ThingTipManager.showTipIcon(this.inviteBubble, 40, 0);
  }

  private createInviteBubble(): ZorBubbleIcon {
    const bubble = new ZorBubbleIcon();
    bubble.setData(ZorBubbleIcon.TYPE_GUILD_INTITE);
    bubble.addEventListener(GameTouch.TAP, this.openInvitePanel, this);
    return bubble;
  }

  private onFlagValuChangeHandler(): void {
    const { ICON_GUILD, ICON_WAR_GUILD, ICON_MELEE_GUILD } = ActivityIconConst;
    // One flag stands behind all three icons, so they light and go out together.
    for (const target of [{ downId: ICON_GUILD }, { warId: ICON_WAR_GUILD }, { warId: ICON_MELEE_GUILD }])
      setIconDot(target, this.manager.isFlag);
  }

  /** The function has just opened: lead the player to its building. */
  private cityIconNomalGuide(): void {
    if (!GuideManager.getInstance().checkGuideByFunId(FUNOPEN_GUILD)) return;
    // Open panels are closed first, so that they do not cover what the guide points at.
    PopPanelManager.getInstance().closeAll();
    // The building stands in the city. From the map the player is therefore only led back, with a
    // message, and the arrow to the building is asked for when the map is not open.
    if (CityMapManager.getInstance().mapIsPop)
      this.dispatcher.emit(EventName.GUIDE_TO_MAIN_CITY, { showMsg: word('backToCity') });
    else this.dispatcher.emit(EventName.NOMAL_GUIDE_TO_BUILD, { id: MainCityBuildId.Guild, cusDir: ArrowDir.RIGHT });
  }
}
