/*
 * Plays the rules of the generals through a started test server: requests and GM commands go in,
 * and the replies are compared with expected records, numbers and refusals. `play` logs in a
 * sample player and returns helpers built on the login data. That data is a snapshot, so the
 * roster and bag it holds do not follow later changes, while `recordOf` asks the server afresh.
 * Tests share no server, so their order does not matter.
 */
import { expect, test } from 'vitest';
import type { ReplyMessage, RequestMessage } from '#core/codec/index';
import * as wire from '#protocol';
import { LIMITS } from '../../../content/generals/params';
import { evolvedTid } from '../../../content/generals/roster';
import { MATERIAL } from '../../../content/generals/rows';
import { monsterTid } from '../../../content/generals/templates';
import { REFUSAL } from '../../../content/generals/texts/refusals';
import { cardTid } from '../../../content/items/cards';
import { debrisTid } from '../../../content/items/debris';
import { numbersOf, only } from '../../../testing/TestClient';
import { TestServer } from '../../../testing/TestServer';
import type { Rules } from '../../feature';
import { BAG_HINTS } from '../../inventory';
import { generalById } from './roster';

const WINE = 110003;
const MERIT_CARD = 112002;

/**
 * Extra rules are handed to the server before the player logs in, which lets a test prepare a
 * state that the samples lack.
 */
async function play(sample = 'rich', ...moreRules: Rules[]) {
  const client = await (await TestServer.start(...moreRules)).play(sample);
  const roster = only(wire.M_GENERAL_DATA, client.loginData).generalInfo;
  const bag = only(wire.M_BAG_INIT, client.loginData).list;
  return {
    client,
    roster,
    ask: (request: RequestMessage) => client.ask(request),
    use: (tid: number, count: number, target = 0) => client.ask(wire.C_USE_BY_TID.of({ tid, count, target })),
    // Leaves out the general whose id equals his template, as the first copy does. The others can
    // serve as material, in roster order as it stood at login.
    copiesOf: (tid: number) => roster.filter((it) => it.tid === tid && it.id !== tid).map(({ id }) => id),
    recordOf: async (id: number) =>
      only(wire.M_DETAILED_GENERAL, await client.ask(wire.C_ASK_ONE_GENERAL.of({ id }))).generalInfo,
    /** How many of an item the replies took, by the count at login. */
    spent(tid: number, replies: ReplyMessage[]) {
      // An item missing from the update reads as 0 left. The count before is that of the login, so
      // a second spending of the same item would include the first.
      const { updateList } = only(wire.M_BAG_UPDATE, replies);
      const [before, after] = [bag, updateList].map((list) => list.find((it) => it.tid === tid)?.count ?? 0);
      return before - after;
    },
  };
}

const valuesOf = (list: wire.AttrSocketVo[]) => new Map(list.map(({ key, value }) => [key.value, value]));
/**
 * Keeps the message numbers from 13000 to 13999, so that bag and player messages do not disturb a
 * comparison of the order.
 */
const ofGenerals = (replies: ReplyMessage[]) => numbersOf(replies).filter((number) => Math.floor(number / 1000) === 13);

test('a new player has the generals that his steps of the tutorial have brought', async () => {
  // The lists are compared with their order, so the sequence in which the generals arrive is
  // checked too.
  const idsOf = async (sample: string) => (await play(sample)).roster.map(({ id }) => id);
  expect(await idsOf('new')).toEqual([1001]);
  expect(await idsOf('new~steps0-8')).toEqual([1001, 1064, 1003]);
});

// Each row gives a request, the field of the full record that announces its gains, and the number
// of the message that must come last.
test.each([
  ['step-up', wire.C_GENERAL_UPGRADE.of({ id: 1010, autoBuy: 0 }), 'upgradeList', 13008],
  ['break-through', wire.C_TUPO_LEVEL_UP.of({ id: 1010 }), 'tupoAttrList', 13126],
  ['promotion', wire.C_GENERAL_OFFICER.of({ id: 1010 }), 'officerAttrList', 13120],
] as const)('a %s brings the gains that were announced, before its result', async (_name, request, gains, result) => {
  const { ask, recordOf } = await play();
  const before = await recordOf(1010);
  const replies = await ask(request);
  // The two messages of the change come first in all three cases, so the client has the new values
  // by the time the result arrives.
  expect(ofGenerals(replies)).toEqual([13006, 13224, result]);
  // The old values come from the record asked for beforehand, the new ones from the update among
  // the replies.
  const [old, now] = [before, only(wire.M_GENERAL_UPDATE_ATTR_INT, replies)].map((it) => valuesOf(it.attrList));
  expect(before[gains]).toHaveLength(4);
  for (const [key, gain] of valuesOf(before[gains])) {
    // The attribute and its shown key, 150 higher, must both have risen by the announced gain. If
    // the key were missing from the old list, the sum would be NaN and the test would fail.
    expect([now.get(key), now.get(key + 150)]).toEqual(Array(2).fill(Number(old.get(key)) + gain));
  }
  expect(only(wire.M_GENERAL_POWER_UPDATE, replies).power).toBeGreaterThan(before.power);
});

// The total must hold at login and again after a general is added, when the player's update has to
// contain the old sum plus the newcomer's power.
test.each(['new~gm', 'rich'])('the power of a %s player is that of his generals together', async (sample) => {
  const client = await (await TestServer.start()).play(sample);
  const total = only(wire.M_GENERAL_DATA, client.loginData).generalInfo.reduce((sum, it) => sum + it.power, 0);
  expect(only(wire.M_PLAYER_BASE_DATA, client.loginData).power).toBe(total);
  const replies = await client.gm('add new general 1002');
  const [added] = only(wire.M_ADD_GENERAL, replies).addGeneralInfo;
  expect(only(wire.M_PLAYER_UPDATE_ATTR_INT, replies).attrList[0].value).toBe(total + added.power);
});

// The cases run one after another on the same player. That works because a refusal changes
// nothing, so no case depends on those before it.
test('what cannot be done is refused with its reason and nothing else', async () => {
  const { ask, copiesOf } = await play();
  // This copy of 1006 serves below as material in the wrong place and for a general who lacks the
  // stars.
  const [orange] = copiesOf(1006);
  const awaken = (id: number, ...costGeneralList: number[]) => wire.C_GENERAL_AWAKE.of({ id, costGeneralList });
  // The bad material covers an empty list, the general himself, an unsuitable one, the same copies
  // named twice, and the right generals in the wrong order.
  const cases: [RequestMessage, number][] = [
    [wire.C_GENERAL_UPGRADE.of({ id: 1008, autoBuy: 0 }), REFUSAL.noGeneral],
    [wire.C_GENERAL_UPGRADE.of({ id: 1001, autoBuy: 0 }), REFUSAL.atTop],
    [wire.C_GENERAL_UPGRADE.of({ id: 1006, autoBuy: 0 }), REFUSAL.lowAwaken],
    [awaken(1002), REFUSAL.badMaterial],
    [awaken(1002, 1002), REFUSAL.badMaterial],
    [awaken(1002, 1046), REFUSAL.badMaterial],
    [awaken(1010, ...copiesOf(1010), ...copiesOf(1010)), REFUSAL.badMaterial],
    [awaken(1010, ...copiesOf(1010), orange), REFUSAL.badMaterial],
    [awaken(1016, copiesOf(1016)[0]), BAG_HINTS.notEnough],
    [wire.C_GENERAL_UP_QUALITY.of({ id: 1002, costGeneralList: [orange] }), REFUSAL.lowAwaken],
    [wire.C_SKILL_LEVEL_UP.of({ id: 1010, skillId: 2702 }), REFUSAL.lowBreakThrough],
    [wire.C_GENERAL_OFFICER.of({ id: 1002 }), REFUSAL.lowMerit],
    [wire.C_JB_LEVEL_UP.of({ id: 1001, jbId: 3 }), REFUSAL.fetterIncomplete],
    [wire.C_JB_LEVEL_UP.of({ id: 1001, jbId: 1 }), REFUSAL.atTop],
    [wire.C_COUNSELLOR_LEVEL_UP.of({ id: 1001 }), REFUSAL.atTop],
    [wire.C_COUNSELLOR_LEVEL_UP.of({ id: 1002 }), REFUSAL.lowAwaken],
    [wire.C_LEARN_GENERAL_TROOP.of({ id: 1004, pos: 2 }), REFUSAL.badSlot],
    [wire.C_LEARN_GENERAL_TROOP.of({ id: 1001, pos: 4 }), REFUSAL.badSlot],
    [wire.C_LEARN_GENERAL_FORMATION.of({ id: 1017, pos: 1 }), REFUSAL.lowLevel],
    [wire.C_UPGRADE_GENERAL_TROOP.of({ id: 1001, pos: 0 }), REFUSAL.lowLevel],
    [wire.C_TRAIN_GENERAL_FORMATION.of({ id: 1001, pos: 0 }), REFUSAL.atTop],
    [wire.C_USE_GENERAL_TROOP.of({ id: 1004, pos: -1 }), REFUSAL.badSlot],
    [wire.C_USE_BY_TID.of({ tid: WINE, count: 1, target: 1001 }), REFUSAL.atTop],
    [wire.C_USE_BY_TID.of({ tid: WINE, count: 1, target: 1006 }), REFUSAL.lowAwaken],
    [wire.C_USE_BY_TID.of({ tid: MATERIAL.pill, count: 57, target: 1010 }), REFUSAL.atTop],
  ];
  // An array in `toMatchObject` must match in length, so a second reply would fail the case. The
  // request is passed as the message to show which case broke.
  for (const [request, langId] of cases)
    expect(await ask(request), JSON.stringify(request)).toMatchObject([{ langId }]);
});

test('awakening consumes the chosen generals, and makes up missing debris with the stand-in', async () => {
  const { ask, copiesOf, spent } = await play();
  // The order is that of the slots: one copy of 1006 first, then the copies of 1010. The refusal
  // test sends the same ones the other way round.
  const costGeneralList = [copiesOf(1006)[0], ...copiesOf(1010)];
  const replies = await ask(wire.C_GENERAL_AWAKE.of({ id: 1010, costGeneralList }));
  expect(only(wire.M_DEL_GENERAL, replies).generalList).toEqual(costGeneralList);
  expect(only(wire.M_GENERAL_AWAKE, replies).awake.value).toBe(4);
  expect([spent(debrisTid(1010), replies), spent(MATERIAL.anyOrangeDebris, replies)]).toEqual([25, 15]);
});

// Three steps, each paid with one general. Only the third replaces the template, so the preview is
// asked for after the second.
test('the last quality step changes the template as previewed, and the general stays in his fetters', async () => {
  const { ask, copiesOf } = await play();
  const [first, second, last] = [...copiesOf(1006), ...copiesOf(1010)];
  const raise = (id: number) => ask(wire.C_GENERAL_UP_QUALITY.of({ id: 1010, costGeneralList: [id] }));
  await raise(first);
  await raise(second);
  const preview = only(
    wire.M_GENERAL_UP_QUALITY_PREVIEW,
    await ask(wire.C_GENERAL_UP_QUALITY_PREVIEW.of({ id: 1010 })),
  );
  const replies = await raise(last);
  // The full record has to go out before the result, because the template itself is now another
  // one.
  expect(ofGenerals(replies).slice(-2)).toEqual([13003, 13052]);
  // The preview and the real step must agree in the whole record, not just in the new template.
  expect(only(wire.M_GENERAL_UP_QUALITY, replies).generalInfo).toEqual(preview.generalInfo);
  expect(preview.generalInfo).toMatchObject({ id: 1010, tid: evolvedTid(1010) });
  // The fetter of 1056 can still be raised although 1010 now has another template. Level 0 is the
  // first level of a fetter.
  expect(only(wire.M_JB_LEVEL_UP, await ask(wire.C_JB_LEVEL_UP.of({ id: 1056, jbId: 4 }))).newLevel.value).toBe(0);
});

test('the preview of a changed template goes without the bonus of an item that was made for the old one', async () => {
  const id = 1007;
  // Writes the state straight into the general at login: with quality 2 the next step is the
  // third, the one that changes the template.
  const login: Rules['login'] = (player) =>
    void Object.assign(generalById(player, id) ?? {}, { awaken: 3, quality: 2 });
  const { ask, copiesOf } = await play('rich', { name: 'one step from the top', login });
  const jades = only(wire.M_GENERAL_EQUIP_LIST, await ask(wire.C_GENERAL_EQUIP_LIST.of({ type: 3 }))).list;
  expect(jades.map(({ generalId }) => generalId)).toEqual([1001, 1010]);
  // Moves the jade of 1001 to the general under test, so that his record includes an item whose
  // bonus may depend on the template.
  await ask(wire.C_ITEM_ROB.of({ equipId: jades[0].id, pos: 3, robGeneralId: id, robbedGeneralId: 1001 }));
  const preview = only(wire.M_GENERAL_UP_QUALITY_PREVIEW, await ask(wire.C_GENERAL_UP_QUALITY_PREVIEW.of({ id })));
  const replies = await ask(wire.C_GENERAL_UP_QUALITY.of({ id, costGeneralList: copiesOf(1010) }));
  // If the preview still counted the bonus for the old template, the two records would differ
  // here.
  expect(only(wire.M_GENERAL_UP_QUALITY, replies).generalInfo).toEqual(preview.generalInfo);
});

test('a learned slot holds something new, can be raised and used, and then counts', async () => {
  const { ask, recordOf } = await play();
  // The power before learning is the measure for both checks below.
  const before = await recordOf(1004);
  const place = { id: 1004, pos: 1 };
  const learned = await ask(wire.C_LEARN_GENERAL_TROOP.of(place));
  // Learning is paid in gold, and the sample player starts with 88,888.
  expect(only(wire.M_PLAYER_UPDATE_ATTR_INT, learned).attrList[0].value).toBe(88_888 - LIMITS.learnGold);
  expect(only(wire.M_LEARN_GENERAL_TROOP, learned).troopInfo.id).not.toEqual(before.troopList[0].id);
  // What is announced for the next level must be what the slot gives once it has been raised.
  const { nextLvlAttr } = only(wire.M_GENERAL_TROOP_ATTR, await ask(wire.C_GENERAL_TROOP_ATTR.of(place)));
  await ask(wire.C_UPGRADE_GENERAL_TROOP.of(place));
  expect(only(wire.M_GENERAL_TROOP_ATTR, await ask(wire.C_GENERAL_TROOP_ATTR.of(place))).thisLvlAttr).toEqual(
    nextLvlAttr,
  );
  // Learning and raising leave the power alone, since only the troop in use enters the formula.
  expect((await recordOf(1004)).power).toBe(before.power);
  const { troopInfo } = only(wire.M_USE_GENERAL_TROOP, await ask(wire.C_USE_GENERAL_TROOP.of(place)));
  // Exactly one slot is in use: the flag moves from position 0 to position 1, and the power rises
  // with it.
  expect(troopInfo.map(({ flagUse }) => flagUse.value)).toEqual([0, 1]);
  expect((await recordOf(1004)).power).toBeGreaterThan(before.power);
});

test('the adviser pays the row that he leaves', async () => {
  const { ask, spent } = await play();
  const replies = await ask(wire.C_COUNSELLOR_LEVEL_UP.of({ id: 1010 }));
  // After the two messages of the change come the result and then the fresh attribute list, in the
  // order in which `raiseAdviser` sends them.
  expect(ofGenerals(replies)).toEqual([13006, 13224, 13130, 13132]);
  // Both materials of the row are taken in the same request, 6 of one and 3 of the other.
  expect([spent(MATERIAL.adviser, replies), spent(MATERIAL.step, replies)]).toEqual([6, 3]);
});

test('experience stops at a missing star and at the cap', async () => {
  const { client, use, recordOf } = await play();
  expect(only(wire.M_GENERAL_LEVEL_EXP, await use(WINE, 1, 1046)).level.value).toBe(11);
  expect((await recordOf(1046)).skillList).toHaveLength(3);
  // Far more experience than needed is given, so the level reached shows what stopped him: 1056
  // halts at 60 for want of a star.
  await client.gm('add general exp 1056 9999999');
  expect(await recordOf(1056)).toMatchObject({ level: { value: 60 }, generalLevelUpLimit: { value: 1 } });
  await client.gm('add general exp 1046 9999999');
  // 1046 gets to his cap, where the surplus is dropped and the experience reads 0.
  expect(await recordOf(1046)).toMatchObject({ level: { value: 40 }, exp: 0 });
});

test('merit cards and training reach their general', async () => {
  const { ask, use } = await play();
  // The two cards are used in one request, and the reply shows the merit after both.
  expect(only(wire.M_UPDATE_GENERAL_OFFICER, await use(MERIT_CARD, 2, 1002)).stepExp).toBe(2300);
  const replies = await ask(wire.C_REQ_GENERAL_TRAIN.of({ id: 1002, key: 103 }));
  const [{ pointNum, generalTrainPoint }] = only(wire.M_GENERAL_TRAIN_POINT, replies).generalTrainPoint;
  expect(pointNum).toBe(49_900);
  // Only the trained key may have progress; the others stay at 0.
  expect(generalTrainPoint.filter(({ value }) => value > 0).map(({ key }) => key.value)).toEqual([103]);
});

test("a first copy has its template's id and brings its head; a full roster keeps the debris", async () => {
  const { client, ask, use, roster } = await play();
  // Asks to wear the head of 1008 and returns the reply, so the same request can be tried before
  // and after he is owned.
  const wear = async () =>
    only(wire.M_PLAYER_CHANGE_AVATAR, await ask(wire.C_PLAYER_CHANGE_AVATAR.of({ newAvatar: 1008 })));
  const add = async () => only(wire.M_ADD_GENERAL, await client.gm('add new general 1008')).addGeneralInfo[0].id;
  expect((await wear()).newAvatar).not.toBe(1008);
  // The first copy takes the id of its template; the loop below checks that later copies get
  // another.
  expect(await add()).toBe(1008);
  expect((await wear()).newAvatar).toBe(1008);
  // 1004 is already owned, so his card turns into debris instead of a second general.
  expect(only(wire.M_BAG_UPDATE, await use(cardTid(1004), 1)).updateList.at(-1)?.tid).toBe(141004);
  expect(only(wire.M_GENERAL_CARD_USE, await use(cardTid(1015), 1)).isHad.value).toBe(0);
  const { generalTid } = only(wire.M_ITEM_COMPOSE, await use(140001, 40));
  expect(generalTid).toBeGreaterThan(0);
  // Three generals have joined since login: 1008, 1015 and the composed one. The count therefore
  // starts at the login size plus 3 and fills the roster to its limit.
  for (let count = roster.length + 3; count < LIMITS.rosterSize; count++) expect(await add()).not.toBe(1008);
  // The refusal is the only reply. No bag update comes with it, so the 40 pieces were not taken.
  expect(await use(140001, 40)).toMatchObject([{ langId: REFUSAL.rosterFull }]);
});

test('a derived template and the other player have whole records', async () => {
  const { ask } = await play();
  const tid = monsterTid(1008);
  const row = only(wire.M_GENERAL_CFG, await ask(wire.C_GENERAL_CFG.of({ tid })));
  const monster = only(wire.M_HIGH_GENERAL_CFG, await ask(wire.C_HIGH_GENERAL_CFG.of({ tid })));
  // The derived template still names its base, and the force in its row must equal the attribute
  // with key 102 in the full record.
  expect([row.baseTid.value, row.force]).toEqual([1008, valuesOf(monster.generalInfo.attrList).get(102)]);
  const [light] = only(
    wire.M_OTHER_GENERAL_PRE_INFO,
    await ask(wire.C_OTHER_GENERAL_PRE_INFO.of({ playerId: 7 })),
  ).generalList;
  const detail = await ask(wire.C_OTHER_SINGLE_GENERAL_INFO.of({ playerId: 7, generalId: light.id }));
  const [full] = only(wire.M_OTHER_SINGLE_GENERAL_INFO, detail).generalList;
  // The light list and the detailed record must state the same power for the general, who wears
  // five items.
  expect([full.power, full.equipList.length]).toEqual([light.power, 5]);
});
