import { type Reader, raw } from '../config/raw';

const { text } = raw;

/** Apps and channels write these, and `devOS=ios` must not stop the start: what is no number counts as not given. */
const givenNumber = raw.lenient(raw.optional(raw.number));
const number: Reader<number> = (value, place) => givenNumber(value, place) ?? 0;

/** A switch as a page or an address writes it: `true`, 1, "1" or "true". */
export const isOn = (value: unknown): boolean =>
  value === 'true' || (Boolean(value) && Number(value) !== 0 && value !== 'false');

const START_PARAMETERS = {
  user_name: text,
  login_code: text,
  time: text,
  indexParameters: raw.byName(text),
  pf_id: givenNumber,
  devOS: givenNumber,
  channel_id: givenNumber,
  sub_channel_id: givenNumber,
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
  presetSound: givenNumber,
};

export const readStartParameters = raw.record(START_PARAMETERS);
