/*
 * Holds the answers to the web queries and the table by which WebServices finds them. An answer
 * reads its fields from the call, works on the account opened for it, and returns a plain object
 * that is sent as JSON. Platform queries are signed and reply with a `status`; the two below
 * `/web/` are unsigned and reply with a `result`. The account carries state between them: login
 * sets its server, creation adds its player, and the server list shows both.
 */
import { type Account, DEVELOPER_SITE } from '../game/Account';
import { levelOf } from '../game/level';
import { checkName } from '../game/names';
import { placeOrder } from '../game/recharge';
import { soundVolumeOf } from '../game/rules/settings';
import { SERVERS, type ServerInfo } from '../game/servers';
import { PLATFORM_ID, PLATFORM_PATHS } from './platformConfig';
import type { Call, Query } from './query.types';

const DAY = 86_400;
/**
 * `createPlayer` looks up what `checkName` returns as a key here, so `invalid` and `taken` must
 * keep their names.
 */
const CREATE_RESULT = { done: 0, invalid: 1, taken: 3, failed: 4, hasRole: 6 };
const HAS_PLAYER = { none: 0, role: 1, guest: 2 };

const BULLETIN = {
  title: '《烽燈錄》開發服公告',
  content: [
    '親愛的主公：',
    '歡迎來到<font color="#EDAC00">開發伺服器</font>！天下三分，群雄並起，正待主公招賢納士、逐鹿中原。',
    '',
    '<font color="#05DF38">【開服須知】</font>',
    '一、本服僅供開發與測試，所有進度只存於記憶體。',
    '二、每次開啟頁面都會得到一份全新的角色，斷線重連則接續原有進度。',
    '三、儲值僅為模擬，不會收取任何費用。',
    '',
    '<font color="#05DF38">【維護通知】</font>',
    '「赤壁烽火」正在維護，請主公暫往其他伺服器。',
    '',
    '祝各位主公旗開得勝，武運昌隆！',
  ].join('<br>'),
};

const success = (data: unknown) => ({ status: 1, data });
export const failure = (errorcode: string) => ({ status: 0, errorcode });
const platformQuery = { signed: true, refusal: failure('refused') };

/**
 * A URL leaves `port` empty for its scheme's default, hence 443 or 80. Opening times are whole
 * days before the last UTC midnight: at 1,800,000,000 that midnight is 1,799,971,200, and the last
 * server in the list opened one day earlier, at 1,799,884,800.
 */
function serverEntry(server: ServerInfo, index: number, url: URL, now: number) {
  return {
    srv_id: server.id,
    logsrv_id: index + 1,
    domain: url.hostname,
    client_port: Number(url.port || (url.protocol === 'https:' ? 443 : 80)),
    srv_name: server.name,
    status: server.isOpen ? 1 : 0,
    open_time: now - (now % DAY) - (SERVERS.length - index) * DAY,
    is_recommend: server.isRecommended ? 1 : 0,
    srv_type: 1,
    cdn: '',
    is_grayscale: '',
  };
}

/**
 * The character is nested by server id and then player id, under the one server the account last
 * chose. Without a player both collections are empty.
 */
function serverList({ url, game }: Call, { player, serverId }: Account) {
  const { now } = game.clock;
  const character = player && { playerName: player.name, level: levelOf(player), sound_volume: soundVolumeOf(player) };
  return success({
    srv_list: SERVERS.map((server, index) => serverEntry(server, index, url, now)),
    recent_login_srv: player ? [{ srv_id: serverId, login_time: now }] : [],
    my_srv_player_info: player ? { [serverId]: { [player.id]: character } } : {},
  });
}

function loginInfo({ field }: Call, account: Account) {
  if (field('site') === DEVELOPER_SITE) {
    account.isDeveloper = true;
  } else {
    // Text that is no number becomes NaN, which matches no server. A refusal returns before
    // `serverId` is touched.
    const server = SERVERS.find(({ id }) => id === Number(field('serverid')));
    if (!server?.isOpen) return { result: '伺服器尚未開放' };
    account.serverId = server.id;
  }
  // Guest is judged first, so a guest account counts as one even when it has a player.
  const kind = account.sample === 'guest' ? 'guest' : account.player ? 'role' : 'none';
  return { result: 'ok', userid: account.id, hasplayer: HAS_PLAYER[kind] };
}

function createPlayer({ game, field }: Call, account: Account) {
  const sex = Number(field('sex'));
  // `aid` must be the id that the login query gave out for this same account name.
  if (field('aid') !== account.id || (sex !== 1 && sex !== 2)) return { result: CREATE_RESULT.failed };
  // Comes before the name check: an account with a role hears `hasRole` even if the new name is
  // bad.
  if (account.player) return { result: CREATE_RESULT.hasRole };
  const fault = checkName(field('playername'), game.accounts);
  if (fault) return { result: CREATE_RESULT[fault] };
  account.createPlayer(field('playername'), sex);
  return { result: CREATE_RESULT.done };
}

function rechargeOrder({ game, field }: Call, { player }: Account) {
  if (!player || field('player_id') !== player.id) return failure('unknown_player');
  const order = placeOrder(game, player, field('itemId'));
  // A string from `placeOrder` is the error code. Prices are kept in hundredths: 64800 goes out as
  // 648.
  return typeof order === 'string' ? failure(order) : success({ order_id: order.id, money: order.item.price / 100 });
}

/**
 * Entries without `accountField` are answered alike for everyone. The order path already ends in
 * `/pf/` and takes just the platform id, while the feedback path needs `/pf/` added.
 */
export const QUERIES: readonly Query[] = [
  {
    ...platformQuery,
    name: 'serverList',
    path: PLATFORM_PATHS.server_list,
    accountField: 'user_name',
    answer: serverList,
  },
  { ...platformQuery, name: 'bulletin', path: PLATFORM_PATHS.bulletinUrl, answer: () => success(BULLETIN) },
  {
    ...platformQuery,
    name: 'token',
    path: PLATFORM_PATHS.getTokenUrl,
    accountField: 'user_name',
    answer: (_call, account) => success({ ...account.issueToken(), adult: 1 }),
  },
  {
    ...platformQuery,
    name: 'rechargeOrder',
    path: `${PLATFORM_PATHS.recharOrderUrl}${PLATFORM_ID}`,
    allowedFields:
      'devOS pf_id srv_id account_id player_id player_name itemId money channel_id sub_channel_id pgid'.split(' '),
    accountField: 'account_id',
    answer: rechargeOrder,
  },
  {
    ...platformQuery,
    name: 'feedback',
    path: `${PLATFORM_PATHS.feedBackUrl}/pf/${PLATFORM_ID}`,
    allowedFields:
      'pf_id channel_id sub_channel_id srv_id user_name player_id player_name ip type node sub_node title content'.split(
        ' ',
      ),
    accountField: 'user_name',
    // The text is not stored. Unlike in a failure, `errorcode` is the number 0 here.
    answer: () => ({ ...success('success'), message: '', errorcode: 0 }),
  },
  {
    name: 'loginInfo',
    path: '/web/get_login_info',
    signed: false,
    refusal: { result: '登入失敗，請稍後再試' },
    accountField: 'username',
    answer: loginInfo,
  },
  {
    name: 'createPlayer',
    path: '/web/create_player',
    signed: false,
    refusal: { result: CREATE_RESULT.failed },
    accountField: 'aname',
    answer: createPlayer,
  },
];
