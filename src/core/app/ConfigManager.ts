import type { StartParameters } from '#host/HostPage';
import { signedUrl } from '#sdk/SignUtil';
import { staticFace } from '../lib/singleton';
import { RoleManager } from '../role/RoleManager';
import { PlatformConfigManager } from './PlatformConfigManager';
import { readStartParameters } from './startParameters';

const isThisMachine = (host: string) => ['localhost', '127.0.0.1', '[::1]'].includes(host);

const nowInSeconds = () => String(Math.floor(Date.now() / 1000));

class Config {
  accname = '';
  /** The 64-bit account id as decimal text. */
  accid = '';
  /** 0: no role on this server yet; 2: a guest. */
  zc = 0;
  site = '';
  /** The login token, its time and its verdict on the player's age. */
  ticket = '';
  tstamp = 0;
  adult = '';
  session = '';
  /** 1 or 0. */
  isRealName: number | undefined;
  adultState = 0;
  isDebugLogin = false;

  serverID = 0;
  serverName = '';
  ip = '';
  /** A text after the developer login, as it was typed. */
  port: number | string = 0;

  pf_id = 3;
  devOS = 2;
  channel_id = 3;
  sub_channel_id = 3;
  item_version = '';
  /** "1" hides the early servers. */
  devenv = '';
  main_ver = '';
  /** What stands before the path of every resource. */
  cdn_url = '';
  fanPageUrl = '';

  /** Signed once, with the page's time. Never log them. */
  getPfSrvListUrl = '';
  getBulletinUrl = '';
  getTokenUrl = '';

  private start = readStartParameters({});

  /**
   * False only when page and server are both on this machine, so the devserver needs no certificate. The page alone
   * says nothing: phone apps serve theirs from http://localhost.
   */
  get isHttps(): boolean {
    return !(location.protocol === 'http:' && [location.hostname, this.ip].every(isThisMachine));
  }

  get getLoginUrl(): string {
    return `${this.webPort}/web/get_login_info`;
  }

  get careateUrl(): string {
    return `${this.webPort}/web/create_player`;
  }

  private get webPort(): string {
    return `${this.isHttps ? 'https' : 'http'}://${this.ip}:${this.port}`;
  }

  decodeUserParameters(parameters: StartParameters): void {
    const start = readStartParameters(parameters);
    this.start = start;
    this.accname = start.user_name;
    this.isRealName = start.isRealName ? 1 : 0;
    this.adultState = start.adultState + 1;
    this.serverID = start.serverID;
    this.serverName = start.serverName;
    this.ip = start.ip;
    this.port = start.port;
    this.pf_id = start.pf_id ?? this.pf_id;
    this.devOS = start.devOS ?? this.devOS;
    this.channel_id = start.channel_id ?? this.channel_id;
    this.sub_channel_id = start.sub_channel_id ?? this.sub_channel_id;
    this.item_version = start.item_version;
    this.devenv = start.devenv;
    this.main_ver = start.main_ver;
    this.cdn_url = start.cdn_url;
    this.fanPageUrl = start.fanPageUrl;

    this.getPfSrvListUrl = this.signServerListUrl();
    this.getBulletinUrl = this.signBulletinUrl();
    const tokenService = { address: start.getTokenUrl, key: start.token_sing_key };
    this.getTokenUrl = signedUrl(tokenService, Object.fromEntries(start.indexParameters), start.time);
    PlatformConfigManager.decodeUserParameters(parameters);
  }

  decodeLoginParameters(reply: { userid: string; hasplayer: number }): void {
    this.accid = reply.userid;
    this.zc = reply.hasplayer;
  }

  /** The loader adds a field of its own to the bulletin query. */
  signBulletinUrl(more: Record<string, string> = {}): string {
    const { start, channel_id, sub_channel_id, pf_id } = this;
    const service = { address: start.getBulletinUrl, key: start.bulletin_sing_key, signFirst: true };
    return signedUrl(service, { channel_id, sub_channel_id, pf_id, ...more }, start.time);
  }

  getRechargeOrderUrl(itemId: string | number, cents: number): string {
    const { start, devOS, pf_id, channel_id, sub_channel_id } = this;
    const role = RoleManager.getInstance().roleInfo;
    const fields = {
      devOS,
      pf_id,
      srv_id: this.serverID,
      account_id: this.accname,
      player_id: role.playerID,
      player_name: role.playerName,
      itemId,
      money: cents / 100,
      channel_id,
      sub_channel_id,
      pgid: start.pgid,
    };
    const service = { address: `${start.recharOrderUrl}${pf_id}`, key: start.rechar_order_sing_key };
    return signedUrl(service, fields, nowInSeconds());
  }

  /** Title and content enter the signed data as they are: their inputs must bar `& = < >`. */
  getFeedBackUrl(type: string | number, title: string, content: string): string {
    const { start, pf_id, channel_id, sub_channel_id } = this;
    const role = RoleManager.getInstance().roleInfo;
    const fields = {
      pf_id,
      channel_id,
      sub_channel_id,
      srv_id: this.serverID,
      user_name: this.accname,
      player_id: role.playerID,
      player_name: role.playerName,
      ip: this.ip,
      type,
      node: '',
      sub_node: '',
      title,
      content,
    };
    return signedUrl({ address: `${start.feedBackUrl}/pf/${pf_id}`, key: start.feed_back_key }, fields, nowInSeconds());
  }

  private signServerListUrl(): string {
    const { start, pf_id, channel_id, sub_channel_id } = this;
    const fields = {
      pf_id,
      channel_id,
      sub_channel_id,
      user_name: this.accname,
      recent_login_srv: 1,
      player_info: 1,
      ...(start.login_code ? { login_code: start.login_code } : {}),
    };
    return signedUrl({ address: start.getPfSrvListUrl, key: start.srv_list_sing_key }, fields, start.time);
  }
}

/** What the game knows of its setting: start parameters, account, session, chosen server and signed addresses. */
export const ConfigManager = staticFace(Config);
