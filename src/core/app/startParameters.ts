import { type RowOf, raw } from '../config/raw';

const { text, number, optional } = raw;

/** A switch as a page or an address writes it: `true`, 1, "1" or "true". */
export const isOn = (value: unknown): boolean =>
  value === 'true' || (Boolean(value) && Number(value) !== 0 && value !== 'false');

const START_PARAMETERS = {
  user_name: text,
  login_code: text,
  time: text,
  indexParameters: raw.byName(text),
  pf_id: optional(number),
  devOS: optional(number),
  channel_id: optional(number),
  sub_channel_id: optional(number),
  pgid: text,
  item_version: text,
  devenv: text,
  main_ver: text,
  cdn_url: text,
  game_cdn: text,
  isRealName: isOn,
  adultState: number,

  getPfSrvListUrl: text,
  srv_list_sing_key: text,
  getBulletinUrl: text,
  bulletin_sing_key: text,
  getTokenUrl: text,
  token_sing_key: text,
  recharOrderUrl: text,
  rechar_order_sing_key: text,
  feedBackUrl: text,
  feed_back_key: text,
  fanPageUrl: text,

  // Written by the loader when the player starts
  ip: text,
  port: number,
  serverID: number,
  serverName: text,
  presetSound: optional(number),
};

export type TypedStartParameters = RowOf<typeof START_PARAMETERS>;

export const readStartParameters = raw.record(START_PARAMETERS);
