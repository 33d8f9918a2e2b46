/*
 * Registers the guild with the application: its controllers, its task table, its texts, and the
 * ways to open its pages by jump code or by screen name. Most openings only emit an event, on the
 * dispatcher or on GuildManager, and leave the work to whoever listens. The same page openers
 * serve both the links and the screens, so a page behaves alike by either way.
 */
import { EventName } from '#core/app/EventName';
import type { Feature } from '#core/app/Feature';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { singleton } from '#core/lib/singleton';
import { OpenLinkUtil } from '#ui/util/OpenLinkUtil';
import { GuildManager } from '../GuildManager';
import { GuildController } from './GuildController';
import { texts } from './guildTexts';
import { GuildPage } from './main/GuildMainView';
import { GuildNoticePanel } from './main/GuildNoticePanel';
import { GuildShopController } from './shop/GuildShopController';
import { guildShopTexts } from './shop/guildShopTexts';
import { GuildTaskSelectePanel } from './tasks/GuildTaskSelectePanel';
import { taskTexts } from './tasks/taskTexts';

/**
 * Gives back a function, so building the tables below opens nothing; the event goes out only when
 * a link or screen is used.
 */
const openPage = (page: number) => () => GameDispatcher.getInstance().emit(EventName.OPEN_GUILD_PANEL, { page });
/**
 * The manager is looked up at each use and not while the module loads.
 */
const guild = () => GuildManager.getInstance();

export const guildFeature: Feature = {
  controllers: [GuildController, GuildShopController],
  tables: { guild_task: (table) => guild().parseTaskConfig(table) },
  links: {
    [OpenLinkUtil.CODE_GUILD]: openPage(GuildPage.MEMBERS),
    [OpenLinkUtil.CODE_1902]: openPage(GuildPage.LOG),
    [OpenLinkUtil.CODE_1903]: openPage(GuildPage.TASKS),
    [OpenLinkUtil.CODE_1904]: openPage(GuildPage.MAIL),
    [OpenLinkUtil.CODE_1905]: openPage(GuildPage.SHOP),
  },
  texts: { ...texts, ...taskTexts, ...guildShopTexts },
  screens: {
    guild: openPage(GuildPage.MEMBERS),
    guildLog: openPage(GuildPage.LOG),
    guildTasks: openPage(GuildPage.TASKS),
    // The tasks page is asked for first and the choice of generals opened after it. The second
    // pair of brackets runs the opener that openPage returns.
    guildTaskGenerals() {
      openPage(GuildPage.TASKS)();
      singleton(GuildTaskSelectePanel).open();
    },
    guildMail: openPage(GuildPage.MAIL),
    guildShop: openPage(GuildPage.SHOP),
    // This panel is opened directly, while the screens below ask for theirs by an event.
    guildNotice: () => singleton(GuildNoticePanel).open(),
    guildApplications: () => guild().emit(GuildManager.OPEN_APPLY_PANEL),
    guildList: () => guild().emit(GuildManager.OPEN_LIST_PANEL),
    guildCreate: () => guild().emit(GuildManager.OPEN_CREATE_PANEL),
    guildInvitations: () => GameDispatcher.getInstance().emit(EventName.OPNE_INVITE_PANEL),
  },
};
