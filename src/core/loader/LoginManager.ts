import { Emitter, eventType } from '#engine';
import { ConfigManager } from '../app/ConfigManager';
import { readStartParameters } from '../app/startParameters';
import { WebInterfaceUtil } from '../app/WebInterfaceUtil';
import { singleton } from '../lib/singleton';
import { ChannelPlayerInfoVo } from './ChannelPlayerInfoVo';
import { ChannelType, ChannelTypeVo } from './ChannelTypeVo';
import { ChannelVo } from './ChannelVo';
import type { ServerList } from './serverList';

/** With `devenv` "1", servers below this id are hidden. */
const FIRST_DEVENV_SERVER = 100110004;

/** The list of game servers and the account's characters on them. */
export class LoginManager extends Emitter {
  static readonly GET_SERVER_LIST_DATA = eventType('GET_SERVER_LIST_DATA');
  static readonly UPDATE_SERVER_LIST_DATA = eventType('UPDATE_SERVER_LIST_DATA');

  /** The volume chosen on the login view, 0 to 1; -1 when the player made no choice. */
  presetSound = readStartParameters(WebInterfaceUtil.getLoginParameters()).presetSound ?? -1;

  private groups: [recent: ChannelTypeVo, all: ChannelTypeVo] | undefined;
  private servers = new Map<number, ChannelVo>();
  private readonly characters = new Map<number, ChannelPlayerInfoVo>();
  private pickedId: number | undefined;

  static getInstance(): LoginManager {
    return singleton(LoginManager);
  }

  /** The servers played lately, then all; nothing before the first list. */
  get channelList(): ChannelTypeVo[] | undefined {
    return this.groups && [...this.groups];
  }

  /** The player's pick, else the open server played last, else the newest recommended open one, else the newest. */
  get defaultChannel(): ChannelVo | undefined {
    if (!this.groups) return undefined;
    const [recent, all] = this.groups.map((group) => group.serverList);
    return (
      all.find((server) => server.serverId === this.pickedId) ??
      recent.find((server) => server.isOpen) ??
      all.find((server) => server.isOpen && server.isRecommend) ??
      all[0]
    );
  }

  /** Makes the server the `defaultChannel` for as long as it is listed. */
  pick(server: ChannelVo): void {
    this.pickedId = server.serverId;
  }

  getSeverVo(serverId: number): ChannelVo | undefined {
    return this.servers.get(serverId);
  }

  getPlayerInfoVoByServerId(serverId: number): ChannelPlayerInfoVo | undefined {
    return this.characters.get(serverId);
  }

  paraseChannelData(list: ServerList): void {
    this.rebuild(list);
    this.emit(LoginManager.GET_SERVER_LIST_DATA);
  }

  updateChannelData(list: ServerList): void {
    this.rebuild(list);
    this.emit(LoginManager.UPDATE_SERVER_LIST_DATA);
  }

  private rebuild(list: ServerList): void {
    const all = list.srv_list
      .filter((entry) => ConfigManager.devenv !== '1' || entry.srv_id >= FIRST_DEVENV_SERVER)
      .map((entry) => new ChannelVo(entry))
      .sort((a, b) => b.openTime - a.openTime || b.serverId - a.serverId);
    for (const [index, server] of all.entries()) {
      server.showSeverId = all.length - index;
      server.loginTime = list.recent_login_srv.find((entry) => entry.srv_id === server.serverId)?.login_time;
    }
    const recent = all
      .filter((server) => server.loginTime !== undefined)
      .sort((a, b) => (b.loginTime ?? 0) - (a.loginTime ?? 0));
    this.groups = [new ChannelTypeVo(ChannelType.RECENT, recent), new ChannelTypeVo(ChannelType.ALL, all)];
    this.servers = new Map(all.map((server) => [server.serverId, server]));

    this.characters.clear();
    for (const [serverId, entries] of list.my_srv_player_info) {
      for (const [id, entry] of entries) {
        if (entry) this.characters.set(serverId, new ChannelPlayerInfoVo(serverId, id, entry));
      }
    }
  }
}
