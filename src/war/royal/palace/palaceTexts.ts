/*
 * Gives the palace's code its wording by short keys, through two lookups. The keys of word stand
 * for numbers alone, while those of palaceWord bring their text along with the number.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { ownTexts } from '#ui/util/ownTexts';

export const word = languageTexts({
  ok: 103,
  cancel: 104,
  nobody: 1319,
  price: 1351,
  soldOut: 1352,
  enemyHeading: 1353,
  noEnemy: 1354,
  enemyStands: 1355,
  enemyNamed: 1356,
  buysLeft: 1159,
  worship: 1366,
  worshipped: 1367,
  receiveWorship: 1368,
  threeCities: 100332,
  fewCities: 101486,
});

/**
 * A {0} takes the argument after the key, as the guild's name in askEnemy. The <br/> is markup, so
 * a name that players choose must be escaped before it goes in.
 */
export const { texts, word: palaceWord } = ownTexts({
  dailyClaimed: [7170, '今日的獎勵已經領取'],
  guildOnly: [7171, '只有國王的軍團成員可以領取'],
  askSacrifice: [7172, '確定祭祀{0}嗎？<br/>下次出產特產時，這些城池必定入選，產量隨機提升二至五倍。'],
  sacrificeHeading: [7173, '每日可以祭祀一次，最多三座城池'],
  sacrificeRules: [
    7174,
    '國王每日可以選擇最多三座出產特產的城池進行祭祀。<br/>下次出產特產時，這些城池必定入選，產量隨機提升二至五倍。',
  ],
  chooseCities: [7175, '請先選擇城池'],
  sacrificed: [7176, '今日已經祭祀過了'],
  askEnemy: [7177, '確定將{0}定為敵對軍團嗎？<br/>指定之後不能更改。'],
  chooseGuild: [7178, '請先選擇一個軍團'],
  noSpecialty: [7179, '目前沒有城池出產特產'],
  choose: [7180, '選擇'],
  noRival: [7181, '目前沒有其他軍團佔領城池'],
  king: [7182, '國王'],
  kingsGuild: [7183, '王室軍團'],
});
