/*
 * Holds the guild task texts in two tables: one maps keys to language ids alone, the other pairs
 * an id with its own Chinese wording.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  cancel: 34,
  allTypes: 91,
  allCamps: 95,
  wei: 96,
  shu: 97,
  wu: 98,
  warlords: 574,
  confirm: 103,
  ok: 101476,
  male: 601,
  female: 602,

  noStartsLeft: 100932,
  tooFewGenerals: 100933,
  needsStep: [100934, 100935],
  needsStars: [100936, 100937],
  needsColor: 100938,
  needsCamp: 100939,
  needsType: 100940,
  needsSex: 100941,
  needsLevel: [100942, 100943],
  force: 100944,
  intellect: 100945,
  commander: 100946,
  enoughGenerals: 101032,
  nobodyFits: 101036,
});
/**
 * Taken from the first table, so that a new key there widens this type; keys of `taskWord` are not
 * part of it.
 */
export type TaskWord = Parameters<typeof word>[0];

/**
 * Values passed after the key fill the placeholders: `taskWord('running', time)` puts the time
 * where `{0}` stands.
 */
export const { word: taskWord, texts: taskTexts } = ownTexts({
  startsLeft: [5030, '剩餘{0}次'],
  renewal: [5031, '{0}後更新'],
  freeRefresh: [5032, '免費刷新（{0}）'],
  paidRefresh: [5033, '{0}元寶刷新'],
  askRefresh: [5034, '花費{0}元寶刷新任務？'],
  award: [5035, '獎勵：'],
  duration: [5036, '耗時{0}'],
  start: [5037, '派遣'],
  claim: [5038, '領取獎勵'],
  offered: [5039, '需{0}名武將'],
  running: [5040, '進行中 {0}'],
  claimable: [5041, '已完成'],
  noTasks: [5042, '目前沒有任務'],
  chosen: [5043, '已選擇{0}/{1}'],
});
