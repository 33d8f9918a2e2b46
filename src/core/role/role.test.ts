/*
 * Checks the role record, names, attributes, system parameters and award packages against loaded
 * sample content. Pushes are built as protocol messages and handed straight to the socket proxy,
 * so the handlers run without a connection. The tests then look at the role record, the texts
 * shown or the events recorded. Managers are singletons, so what a test feeds in is read back
 * through the same instances.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { AttConst } from '#battle/AttConst';
import { GuideManager } from '#guide/GuideManager';
import {
  M_GUIDE_STEP_LIST,
  M_PLAYER_BASE_DATA,
  M_PLAYER_CHANGE_AVATAR,
  M_PLAYER_LV_UP,
  M_PLAYER_RENAME,
  M_PLAYER_UPDATE_ATTR_BIGINT,
  M_PLAYER_UPDATE_ATTR_INT,
} from '#protocol';
import { loadSampleContent } from '#testing/game';
import { recordEvents, textsOf } from '#testing/watch';
import { LanguageUtil } from '#ui/util/LanguageUtil';
import { EventName } from '../app/EventName';
import { GameDispatcher } from '../app/GameDispatcher';
import type { ReplyMessage } from '../codec/index';
import { SocketProxy } from '../net/SocketProxy';
import { AttrConst } from './AttrConst';
import { AwardPackageManager } from './AwardPackageManager';
import { RoleController } from './RoleController';
import { RoleManager } from './RoleManager';
import { SysParamConst } from './SysParamConst';
import { SysParamManager } from './SysParamManager';

const receive = (message: ReplyMessage) => SocketProxy.getInstance().receiveMsg(message.MSG, message);
const role = () => RoleManager.getInstance().roleInfo;

// Applies to every test here and runs before the `beforeEach` of the inner suite; the second
// argument is the time limit in milliseconds.
beforeEach(loadSampleContent, 60_000);

describe("the server's pushes", () => {
  beforeEach(() => RoleController.getInstance().init());

  it('fill the record, ids as exact text and amounts as numbers', () => {
    // The player id is 2^53 + 1, which a JavaScript number would round to 9007199254740992, so
    // only text keeps it exact. The silver is beyond 32 bits but still exact as a number.
    receive(M_PLAYER_BASE_DATA.of({ playerId: '9007199254740993', gm: 2, silverCoin: '5000000000', mirage: 7 }));
    expect(role()).toMatchObject({ playerID: '9007199254740993', isOpenGM: false, silverCoin: 5e9, dream: 7 });
    receive(M_PLAYER_UPDATE_ATTR_BIGINT.of({ attrList: [{ key: 305, value: '6000000000' }] }));
    // Values are the positions in the list: 302 comes with 0 and again with 2, and the later one
    // must win, giving goldCoin 2. The entry for 107 between them must not keep 323 from arriving
    // with 3.
    const attrList = [302, 107, 302, 323].map((key, index) => ({ key, value: index }));
    receive(M_PLAYER_UPDATE_ATTR_INT.of({ attrList }));
    expect(role()).toMatchObject({ foodGrass: 6e9, goldCoin: 2, countryContribution: 3 });
  });

  it('announce the levels gained with their awards', () => {
    const opened = vi.fn();
    GameDispatcher.getInstance().addEventListener(EventName.OPEN_LEVEL_UP_PANEL, ({ data }) => opened(data));
    // The gain is the new level less the one held before the push: 11 - 9 = 2. The old level must
    // therefore be set before the message is received.
    role().playerLvl = 9;
    receive(M_PLAYER_LV_UP.of({ level: 11, maxExp: 900, award: [{ tid: 100001, count: 5 }] }));
    expect(opened.mock.calls[0][0]).toMatchObject({ addLv: 2, list: [{ tid: 100001, count: 5 }] });
    expect(role()).toMatchObject({ playerLvl: 11, playerMaxExp: '900' });
  });

  it.each([
    [0, 1373, 1005],
    [1, 101307, 0],
    [2, 101308, 0],
    [3, undefined, 0],
  ])('answer a change of avatar with result %i', (result, text, avatar) => {
    // Only result 0 changes the avatar. Results 0 to 2 each show their own text, while 3 shows
    // none and leaves the avatar at 0.
    receive(M_PLAYER_CHANGE_AVATAR.of({ result, newAvatar: 1005 }));
    expect([textsOf(), role().playerAvatarId]).toEqual([text ? [LanguageUtil.getLanguage(text)] : [], avatar]);
  });

  it.each([
    [[0, 1], 0],
    [[0, 1, 2], 1],
    [[0, 1, 2, 3], 0],
  ])('finish the naming step with a rename only while it is due (done: %j)', (stepList, count) => {
    // The rename finishes the step only when 0 to 2 are done and 3 is not: too early and already
    // finished both give no event.
    GuideManager.getInstance().parseGuideStepListMsg(M_GUIDE_STEP_LIST.of({ stepList }));
    const finished = recordEvents([EventName.FINISH_GUIDE]);
    receive(M_PLAYER_RENAME.of());
    expect(finished).toHaveLength(count);
  });
});

it.each([
  ['關羽', '77100005', '[2]關羽'],
  ['關羽', '77000005', '[5]關羽'],
  ['關羽', '77100002', '[1]關羽'],
  ['關羽', '10001', '[1]關羽'],
  ['', '77100005', ''],
])('names "%s" of id %s with its server', (name, id, shown) => {
  // Ids with the same ending can belong to different servers: 77100005 shows 2 and 77000005 shows
  // 5. An empty name stays empty instead of becoming a bare server prefix.
  expect(RoleManager.getInstance().getSerPlayerName(name, id)).toBe(shown);
});

it('names and orders attributes', () => {
  const { ATTR_ARMY_MAX, ATTR_FORCE, ATTR_SHOW_FORCE } = AttConst;
  // A type without a name, such as 999, comes back as its own number in text.
  expect([300, 306, ATTR_SHOW_FORCE, 999].map(AttrConst.getAttNameByType)).toEqual(['等級', 'VIP等級', '武力', '999']);
  const keys = [77, ATTR_ARMY_MAX, ATTR_FORCE, ATTR_SHOW_FORCE];
  // `toSorted` leaves `keys` in its first order for the pairs below. The two comparers differ on
  // purpose here: by key ATTR_SHOW_FORCE leads, while the pairs put ATTR_FORCE first.
  expect(keys.toSorted(AttrConst.sortKey)).toEqual([ATTR_SHOW_FORCE, ATTR_FORCE, ATTR_ARMY_MAX, 77]);
  const pairs = keys.map((key) => ({ key, value: 1000 - key })).sort(AttrConst.sortAtt);
  expect(pairs.map(({ key }) => key)).toEqual([ATTR_FORCE, ATTR_SHOW_FORCE, ATTR_ARMY_MAX, 77]);
});

it('gives every named system parameter an id of its own', () => {
  // Two names with one id would read the same table row; the set drops repeats, so its size would
  // fall below the list's.
  const ids = Object.values(SysParamConst);
  expect(new Set(ids).size).toBe(ids.length);
});

it('tells a missing parameter or package from an empty one', () => {
  const params = SysParamManager.getInstance();
  // Row 1 holds its number as text and must still count as 12. Row 3 holds a real 0, which must
  // not be confused with the null of the absent id 4.
  params.parseConfigData({ 1: { num: '12' }, 2: { num: 'QQ: 1' }, 3: { num: 0 } });
  expect([params.getSysCount(1), params.getSysText(2), params.getSysCount(3)]).toEqual([12, 'QQ: 1', 0]);
  expect(params.getSysCount(4)).toBeNull();
  const packages = AwardPackageManager.getInstance();
  // Package 0 has a row without a list and package 1 has no row; both lookups end in undefined,
  // and neither may throw.
  packages.parseConfigData({ 0: {}, 5: { awardList: [{ tid: 1, num: 2 }] } });
  const found = [0, 1, 5].map((id) => packages.getRewardPackage(id)?.awardList);
  expect(found).toEqual([undefined, undefined, [{ tid: 1, num: 2 }]]);
});
