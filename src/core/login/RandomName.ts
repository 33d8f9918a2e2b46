/*
 * Proposes role names by joining a surname and a forename, drawn independently of each other. The
 * lists are split once, when the module loads; only the surname that comes from the language table
 * is looked up later, at the draw.
 */
import { languageTexts } from '#ui/util/languageTexts';

const word = languageTexts({ year: 100546 });

/** The surname 年, which the language table has for its dates. */
const year = () => word('year');

/** Every character is a name; the blanks only mark the verses. */
const singles = (verses: string) => [...verses.replace(/\s/g, '')];
/**
 * Without the trim, the line break at the start of each list would give an empty name.
 */
const words = (text: string) => text.trim().split(/\s+/);

/** The Hundred Family Surnames, in their order. */
const SURNAMES: readonly (string | (() => string))[] = [
  ...singles(`
    趙錢孫李 周吳鄭王 馮陳褚衛 蔣沈韓楊 朱秦尤許 何呂施張 孔曹嚴華 金魏陶姜 戚謝鄒喻 柏水竇章
    雲蘇潘葛 奚范彭郎 魯韋昌馬 苗鳳花方 俞任袁柳 酆鮑史唐 費廉岑薛 雷賀倪湯 滕殷羅畢 郝鄔安常
    樂于時傅 皮卞齊康 伍余元卜 顧孟平黃 和穆蕭尹 姚邵湛汪 祁毛禹狄 米貝明臧 計伏成戴 談宋茅龐
    熊紀舒屈 項祝董梁 杜阮藍閔 席季麻強 賈路婁危 江童顏郭 梅盛林刁 鍾徐邱駱 高夏蔡田 樊胡凌霍
    虞萬支柯 昝管盧莫 經房裘繆 干解應宗 丁宣賁鄧 郁單杭洪 包諸左石 崔吉鈕龔 程嵇邢滑 裴陸榮翁
    荀羊於惠 甄麴家封 芮羿儲靳 汲邴糜松 井段富巫 烏焦巴弓 牧隗山谷 車侯宓蓬 全郗班仰 秋仲伊宮
    甯仇欒暴 甘鈄厲戎 祖武符劉 景詹束龍 葉幸司韶 郜黎薊薄 印宿白懷 蒲邰從鄂 索咸籍賴 卓藺屠蒙
    池喬陰鬱 胥能蒼雙 聞莘黨翟 譚貢勞逄 姬申扶堵 冉宰酈雍 郤璩桑桂 濮牛壽通 邊扈燕冀 郟浦尚農
    溫別莊晏 柴瞿閻充 慕連茹習 宦艾魚容 向古易慎 戈廖庾終 暨居衡步 都耿滿弘 匡國文寇 廣祿闕東
    歐殳沃利 蔚越夔隆 師鞏厙聶 晁勾敖融 冷訾辛闞 那簡饒空 曾毋沙乜 養鞠須豐 巢關蒯相 查后荊紅
    游竺權逯 蓋益桓公`),
  ...words(`
    上官 歐陽 夏候 諸葛 聞人 東方 赫連 皇甫 尉遲 公羊 澹臺 公冶 宗政 濮陽 淳于 單于 太叔 申屠 公孫 仲孫
    軒轅 令狐 鍾離 宇文 長孫 慕容 鮮于 閭丘 司徒 司空 亓官 司寇 仉督 子車 顓孫 端木 巫馬 公西 漆雕 樂正
    壤駟 公良 拓跋 夾谷 宰父 穀梁 晉 楚 閆 法 汝 鄢 涂 欽 段干 百里 東郭 南門 呼延 歸海 羊舌 微生
    岳 帥 緱 亢 況 琴 梁丘 左丘 東門 西門 商 牟 佘 伯 賞 南宮 墨 哈 譙笪`),
  year,
  ...singles('愛陽佟言福'),
];

/**
 * Every entry is equally likely, so a name listed twice would come twice as often. Math.random
 * stays below 1, so the index stays inside the list: with 495 surnames, 0.9999 gives 494, the
 * last. The list must not be empty.
 */
const pick = <T>(list: readonly T[]): T => list[Math.floor(list.length * Math.random())];

/** Proposes names for a role. */
export class RandomName {
  static readonly _forenameList_man_0: readonly string[] = words(`
    子昂 伯遠 仲謙 叔夜 季鷹 文淵 武烈 天佑 承志 景行 懷瑾 思齊 明遠 浩然 長風 凌雲 破軍 定邦 安國 興漢
    元朗 公望 士衡 君毅 正則 靖川 鴻漸 鵬舉 振威 克敵 守義 秉忠 弘毅 博雅 若虛 無忌 去疾 千里 萬鈞 一鳴
    青鋒 鐵衣 嘯天 雲起 星野 寒江 北辰 南嶽 東昇 西涼 少卿 廷玉 世安 道濟 德昭 彥章 存孝 延年 敬之 慎言
    昭 毅 淵 霆 驍 嶽 楷 翊 煥 崢 謙 睿 霖 騰 鈞 朔 恪 晟 烈 鋒`);

  static readonly _forenameList_woman_0: readonly string[] = words(`
    婉兒 清照 若蘭 靜姝 采薇 子衿 如雪 凝霜 映月 含煙 紫菱 青鸞 紅袖 綠綺 素心 玉瑤 明珠 瑾萱 芷若 夢蝶
    雲裳 月華 星闌 雨桐 雪晴 秋水 春棠 夏荷 冬梅 曉霧 思柔 念慈 惜音 聽琴 知畫 書瑤 詩涵 語嫣 靈犀 妙儀
    飛燕 驚鴻 凌波 踏歌 鳳儀 英姿 昭華 令儀 淑慎 德音 碧落 丹青 幽蘭 海棠 木槿 芙蓉 落櫻 傲霜 寒香 晚晴
    瑤 嫣 婉 琳 萱 芸 嵐 蓉 菱 瑛 璇 霏 媛 蕙 茵 綺 嬋 薇 鸞 姝`);

  /** `sex` 1 is a man; any other value a woman. */
  static getRandomName(sex: number): string {
    const surname = pick(SURNAMES);
    const forename = pick(sex === 1 ? RandomName._forenameList_man_0 : RandomName._forenameList_woman_0);
    // The surname in function form is called only now, because the language table need not be
    // filled when the list is built.
    return (typeof surname === 'string' ? surname : surname()) + forename;
  }
}
