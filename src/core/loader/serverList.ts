import { type RowOf, raw } from '../config/raw';

const { number, text } = raw;

const SERVER = {
  srv_id: number,
  logsrv_id: number,
  domain: text,
  client_port: number,
  srv_name: text,
  status: number,
  open_time: number,
  is_recommend: number,
  srv_type: number,
  cdn: text,
  is_grayscale: text,
};

const CHARACTER = { playerName: text, level: number, sound_volume: raw.optional(number) };

/** Reads the `data` of a server-list reply: `readEnvelope(text, readServerList)`. */
export const readServerList = raw.record({
  srv_list: raw.list(raw.record(SERVER)),
  recent_login_srv: raw.list(raw.record({ srv_id: number, login_time: number })),
  my_srv_player_info: raw.byId(raw.byName(raw.record(CHARACTER))),
});

export type ServerList = ReturnType<typeof readServerList>;
export type ServerEntry = RowOf<typeof SERVER>;
export type CharacterEntry = RowOf<typeof CHARACTER>;
