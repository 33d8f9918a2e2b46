import { type Reader, type RowOf, raw } from '../config/raw';

const { number, numberOrText, text, lenient } = raw;

/** Seconds, also from a date such as "2024-05-01 10:00:00". Times only order the servers: an unreadable one is 0. */
function time(value: unknown, place?: string): number {
  const written = text(value, place);
  const seconds = Number(written);
  return Number.isFinite(seconds) ? seconds : Date.parse(written.replace(' ', 'T')) / 1000 || 0;
}

/** One odd entry must not shut every player out. */
function fittingEntries<T>(read: Reader<T>): Reader<T[]> {
  return (value, place) =>
    raw
      .list(lenient(read))(value, place)
      .filter((entry) => entry !== undefined);
}

const SERVER = {
  srv_id: number,
  logsrv_id: numberOrText,
  domain: text,
  client_port: number,
  srv_name: text,
  status: number,
  open_time: time,
  is_recommend: number,
  srv_type: numberOrText,
  cdn: text,
  is_grayscale: text,
};

const CHARACTER = { playerName: text, level: number, sound_volume: raw.optional(number) };

/** Reads the `data` of a server-list reply: `readEnvelope(text, readServerList)`. */
export const readServerList = raw.record({
  srv_list: fittingEntries(raw.record(SERVER)),
  recent_login_srv: fittingEntries(raw.record({ srv_id: number, login_time: time })),
  my_srv_player_info: raw.byId(raw.byName(lenient(raw.record(CHARACTER)))),
});

export type ServerList = ReturnType<typeof readServerList>;
export type ServerEntry = RowOf<typeof SERVER>;
export type CharacterEntry = RowOf<typeof CHARACTER>;
