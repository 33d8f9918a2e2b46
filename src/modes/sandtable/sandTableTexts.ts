/*
 * Holds the texts that the views of the sand table share: the first set names entries of the
 * language table by id, the second brings its own words along.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

/** The words that several views of the sand table share. */
export const word = languageTexts({
  foodCost: 99,
  ok: 103,
  cancel: 104,
  tooLittleFood: 107,
  guards: 361,
  produces: 362,
  drops: 363,
  attack: 364,
  heldByNobody: 366,
  heldFor: 367,
  unguarded: 368,
  guard: 369,
  takeBack: 370,
  domainOf: 371,
  occupier: 372,
  nobody: 373,
  nothingToClaim: 374,
  search: 389,
  goThere: 390,
  occupierMenu: 100475,
});

/**
 * Numbers in braces are filled by position: place with 8 and 30 reads 座標 8，30.
 */
export const { texts, word: sandWord } = ownTexts({
  details: [5850, '詳情'],
  retreat: [5851, '撤軍'],
  claim: [5860, '領取'],
  ownBuildings: [5852, '我的建築'],
  place: [5853, '座標 {0}，{1}'],
  noWay: [5854, '沒有可以到達那裡的道路'],
  askSearch: [5855, '此次搜索需要消耗{0}糧草，確定出發嗎？'],
  askRetreat: [5856, '確定撤回駐守此地的所有武將嗎？'],
  attackRefused: [5857, '現在不能進攻那裡'],
  entryRefused: [5858, '暫時不能進入沙盤'],
  mapFailed: [5859, '沙盤地圖載入失敗'],
});
