/*
 * Gives the bag's views their words by name. bagWord covers texts written here beside their
 * numbers, with {0} to {2} filled from the call; word covers texts known by number alone. The two
 * types limit callers to the listed names.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

/** The words of the bag's own views. */
export const { texts: bagTexts, word: bagWord } = ownTexts({
  capacity: [1200, '容量'],
  held: [1201, '持有'],
  useLevel: [1202, '使用等級：{0}'],
  expires: [1203, '有效期至 {0}'],
  allotted: [1204, '{0}　已分配 {1}/{2}'],
  composeProgress: [1205, '合成進度：{0}'],
});

export type BagWord = Parameters<typeof bagWord>[0];

export const word = languageTexts({
  cancel: 34,
  ok: 62,
  props: 132,
  equipment: 133,
  gems: 134,
  debris: 135,
  mounts: 136,
  sell: 137,
  askClearExpired: 411,
  godEquipment: 100038,
  godArmour: 100039,
});

export type Word = Parameters<typeof word>[0];
