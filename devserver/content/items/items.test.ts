/*
 * Checks that ids written in one table exist in the table they point to, since the compiler sees
 * only numbers. `missingIn` returns the ids that are not found, so a failure names them.
 */
import { expect, test } from 'vitest';
import { ComposeDebrisType, PropsType, UseEffectType } from '#protocol';
import { generalRows } from '../generals';
import { subGeneralRows } from '../subgenerals';
import { composeRows, giftRows, itemRows } from '.';
import { choices } from './gifts';
import { waysRows } from './ways';

/**
 * Ids may be numbers or strings, because `in` compares them as property keys.
 */
const missingIn = (table: object, ids: (number | string)[]) => ids.filter((id) => !(id in table));

test('what an item gives exists', () => {
  // Only the first element is an id to look up.
  const givenBy = (effect: UseEffectType) =>
    Object.values(itemRows).flatMap((row) => (row.effectType === effect ? row.effectList[0] : []));
  expect(missingIn(generalRows, givenBy(UseEffectType.ADD_GENERAL))).toEqual([]);
  expect(missingIn(subGeneralRows, givenBy(UseEffectType.ADD_SUB_MASTER))).toEqual([]);
  expect(missingIn(giftRows, givenBy(UseEffectType.ADD_GIFT))).toEqual([]);
  expect(missingIn(choices, givenBy(UseEffectType.ADD_SELECT_PROPS_GIFT))).toEqual([]);
});

test('gifts, choices and ways name items that exist', () => {
  const gifts = Object.values(giftRows);
  // Gathers ids from fixed awards, random draws, choices and ways; the ways contribute their keys,
  // which are item ids.
  const tids = [
    ...gifts.flatMap((gift) => gift.fix_award.map((it) => it.tid)),
    ...gifts.flatMap((gift) => gift.rand_list.flatMap((draw) => draw.rand_award.map((it) => it.item_id))),
    ...Object.values(choices).flatMap((choice) => choice.awardList.map((it) => it.tid)),
    ...Object.keys(waysRows),
  ];
  expect(missingIn(itemRows, tids)).toEqual([]);
});

test('all debris composes into something that exists', () => {
  const debris = Object.entries(itemRows).flatMap(([tid, row]) => (row.type === PropsType.DEBRIS ? tid : []));
  // Compares both directions at once: no debris without a rule and no rule without debris. No
  // sorting is needed, as JavaScript lists integer keys in ascending order in both objects.
  expect(Object.keys(composeRows)).toEqual(debris);
  // The random types are left out below, because their result is 0 and names no item.
  const results = (...types: ComposeDebrisType[]) =>
    Object.values(composeRows).flatMap((rule) => (types.includes(rule.compose_type) ? rule.compose_id : []));
  expect(missingIn(itemRows, results(ComposeDebrisType.EQUIP, ComposeDebrisType.HORSE))).toEqual([]);
  expect(missingIn(generalRows, results(ComposeDebrisType.MASTER))).toEqual([]);
  expect(missingIn(subGeneralRows, results(ComposeDebrisType.SUB_MASTER))).toEqual([]);
});
