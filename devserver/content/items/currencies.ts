/*
 * Lists the currencies as items, so that awards, shops and texts can refer to them by id like
 * anything else. Each entry passes through `kind`, which adds the defaults and the sort number. A
 * null painter means that items/index.ts draws no icon for the entry, because the picture exists
 * already; the others name an emblem to be drawn.
 */
import { PropsType, PropsVirtualSubType as Virtual } from '#protocol';
import { emblem } from '../art/painters';
import { type Entry, kind, type SampleItem } from './rows';

/**
 * Fixes the type to `VIRTUAL`, the mark of what takes no place in the bag; the last two currencies
 * are `MATERIAL` and so go through `kind` directly. Sub-type 0 serves the currencies that have
 * none of their own. As none of the entries passes extra fields, using one has no effect and opens
 * no screen.
 */
const virtual = (subType: number, ...entries: Entry[]) => kind(PropsType.VIRTUAL, subType, ...entries);

/** What an award can hold without taking a place in the bag, and the two currencies that do take one. */
export const currencies: SampleItem[] = [
  ...virtual(Virtual.GOLD_COIN, [100001, '元寶', 5, null, '十足赤金所鑄，天下通行，可購買各類珍品。']),
  ...virtual(Virtual.SILVER_COIN, [100002, '銀兩', 2, null, '官鑄紋銀，強化裝備、培養武將都少不了它。']),
  ...virtual(Virtual.FOOD_GRASS, [100003, '糧草', 2, null, '兵馬未動，糧草先行。出征時消耗。']),
  ...virtual(Virtual.HONOR, [100004, '榮譽', 4, null, '在競技場贏得的聲名，可於榮譽商店兌換物資。']),
  ...virtual(Virtual.FEATS, [100005, '功勳', 4, null, '記在功勞簿上的戰功，用於晉升武將官職。']),
  ...virtual(Virtual.VIP_INTEGRAL, [100006, 'VIP經驗', 5, emblem('vase'), '累積到一定數量即可提升VIP等級。']),
  ...virtual(Virtual.PLAYER_EXP, [100008, '主公經驗', 3, emblem('scroll', 'gold'), '征戰所得的閱歷，可提升主公等級。']),
  ...virtual(Virtual.MASTER_STAR, [100009, '將魂', 4, null, '名將不滅的英魂，可於將魂商店兌換武將碎片。']),
  ...virtual(
    0,
    [100010, '晶石', 3, null, '熔煉裝備時析出的結晶，可兌換鍛造材料。'],
    [100011, '遠征幣', 3, null, '遠征途中繳獲的錢幣，可兌換遠征物資。'],
    [100012, '坐騎精華', 4, null, '良駒的一縷靈氣，可於坐騎商店兌換物資。'],
    [100013, '軍團貢獻', 3, null, '為軍團效力的憑據，可於軍團商店兌換物資。'],
    [100015, '武將經驗', 3, emblem('scroll', 'silk'), '沙場上的歷練，可提升武將等級。'],
    [100026, '突破點', 4, null, '過關斬將的心得，可兌換突破材料。'],
    [100027, '幻境積分', 4, null, '從幻境帶回的一片月色，可於幻境商店兌換物資。'],
    [100028, '皇城銀票', 5, null, '皇城內庫發行，只在皇城商店通用。'],
    [100029, '武道值', 4, null, '比武切磋的體悟，可於比武商店兌換物資。'],
    [100030, '修煉點', 3, null, '閉關苦修所得，用於武將修煉。'],
    [100034, '傳送石', 4, null, '地宮深處的古玉，可於地宮商店兌換物資。'],
    [100035, '國家貢獻', 4, null, '為國征戰的功績，可兌換國庫物資。'],
    [100036, '遠征積分', 4, emblem('boots'), '遠征活動期間攻克關卡所得，計入活動排名。'],
  ),
  ...kind(
    PropsType.MATERIAL,
    0,
    [130006, '神兵令', 5, null, '群雄混戰中奪得的令牌，可於神兵商店兌換神兵。'],
    [130012, '神裝精華', 5, null, '神裝熔後所餘的金精，可於神裝商店兌換物資。'],
  ),
];
