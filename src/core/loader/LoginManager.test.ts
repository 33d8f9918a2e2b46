/*
 * Feeds raw server lists through `readServerList` into the shared `LoginManager` and checks
 * grouping, numbering, the default server and the handling of odd data. Within a test the same
 * manager takes one list after another, so later expectations also show what a new list replaces
 * and what, like the pick, outlasts it.
 */
import { expect, test, vi } from 'vitest';
import { ConfigManager } from '../app/ConfigManager';
import { LoginManager } from './LoginManager';
import { readServerList } from './serverList';

const server = (srv_id: number, open_time: number | string, more = {}) => ({
  srv_id,
  open_time,
  srv_name: `s${srv_id}`,
  status: 1,
  ...more,
});
/**
 * Login times are the positions: a later id was played later, and the first has time 0, which
 * still counts as played.
 */
const recent = (...ids: number[]) => ids.map((srv_id, index) => ({ srv_id, login_time: index }));

function parse(data: object): LoginManager {
  LoginManager.getInstance().paraseChannelData(readServerList(data));
  return LoginManager.getInstance();
}

const groupNames = (manager: LoginManager) =>
  manager.channelList?.map((group) => group.serverList.map((it) => it.serverName));

test('servers are sorted and numbered by age, and each parse starts anew', () => {
  const manager = parse({
    srv_list: { a: server(7, 20), b: server(9, 10), c: server(8, 20) },
    recent_login_srv: recent(8, 404, 9),
    my_srv_player_info: { 8: { 1: { playerName: 'first' }, 2: { playerName: 'last' } } },
  });
  // Servers 7 and 8 opened together, so the higher id comes first; 9 is the oldest and gets number
  // 1. Id 404 is not in the list and drops out of the recent group.
  expect(groupNames(manager)).toEqual([
    ['1-s9', '3-s8'],
    ['3-s8', '2-s7', '1-s9'],
  ]);
  expect(manager.getPlayerInfoVoByServerId(8)?.playerName).toBe('last');

  ConfigManager.devenv = '1';
  // The id at the limit is still shown. Server 8 is filtered out before the numbering, so the
  // other one gets number 1.
  parse({ srv_list: [server(8, 1), server(100110004, 2)], my_srv_player_info: [] });
  expect(groupNames(manager)).toEqual([[], ['1-s100110004']]);
  expect([manager.getSeverVo(8), manager.getPlayerInfoVoByServerId(8)]).toEqual([undefined, undefined]);
});

test('the default is the pick, else the open server played last, else a recommended open one, else the newest', () => {
  const closed = server(4, 4, { status: 0, is_recommend: 1 });
  const srv_list = [server(1, 1), server(2, 2, { is_recommend: 1 }), server(3, 3), closed];
  const defaultOf = (data: object) => parse(data).defaultChannel?.serverId;
  expect(defaultOf({})).toBeUndefined();
  // No open server is recommended here, so the newest wins although it is closed.
  expect(defaultOf({ srv_list: [server(1, 1), closed] })).toBe(4);
  expect(defaultOf({ srv_list })).toBe(2);
  // Server 4 was played last but is closed, so 1 with time 1 beats 3 with time 0.
  expect(defaultOf({ srv_list, recent_login_srv: recent(3, 1, 4) })).toBe(1);

  const manager = LoginManager.getInstance();
  manager.pick(manager.getSeverVo(3) ?? expect.unreachable());
  expect(defaultOf({ srv_list, recent_login_srv: recent(1) })).toBe(3);
  // Server 3 is no longer listed, so the pick matches nothing and the recommended server 2
  // follows.
  expect(defaultOf({ srv_list: srv_list.slice(0, 2) })).toBe(2);
});

test('odd fields are taken as they come, and an entry that does not fit is logged and left out', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const manager = parse({
    srv_list: [
      server(1, '2024-05-01 10:00:00', { srv_type: 'normal', logsrv_id: 'S1' }),
      server(2, Date.UTC(2024, 0, 1) / 1000),
      server(3, '2023-12-01'),
      server(4, 4, { client_port: 'none' }),
    ],
    recent_login_srv: [{ srv_id: 'S1' }, ...recent(2)],
    my_srv_player_info: { 2: { 1: { playerName: 'fits' }, 2: { level: 'high' } } },
  });
  // Text dates and seconds sort together: May 2024, January 2024, December 2023. The recent id
  // 'S1' equals a `logsrv_id` and no `srv_id`, so server 1 is not among the recent ones.
  expect(groupNames(manager)).toEqual([['2-s2'], ['3-s1', '2-s2', '1-s3']]);
  // The last character of a server wins, so 'fits' remains only because the entry with the unfit
  // level was left out.
  expect([manager.getSeverVo(1)?.group, manager.getPlayerInfoVoByServerId(2)?.playerName]).toEqual(['normal', 'fits']);
  expect(warn).toHaveBeenCalledWith(expect.stringContaining('srv_list.3.client_port'));
});
