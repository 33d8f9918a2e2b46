/*
 * Draws one captive from his template row: his head, words that depend on his state, six figures
 * in two columns, and his skills. The labels and containers are built in configUI() and refilled
 * by show(), while the skill cells are made anew for each captive. For that reason show() calls
 * clear() first, which the panel also uses when it is put away.
 */
import { Image } from '#core/lib/Image';
import { Box } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { AdviserSkillGrid } from '#generals/shared/AdviserSkillGrid';
import { HeadMode, MasterHeadGrid } from '#generals/shared/MasterHeadGrid';
import { MasterSkillGrid } from '#generals/shared/MasterSkillGrid';
import { AlignType } from '#ui/base/AlignType';
import { BaseContainer } from '#ui/base/BaseContainer';
import { HtmlUtil } from '#ui/util/HtmlUtil';
import { languageTexts } from '#ui/util/languageTexts';
import { Label } from '#ui/widgets/Label';
import { SurrenderState } from './SurrenderState';

const word = languageTexts({
  undecided: 1400,
  recruited: 1401,
  refused: 1402,
  killed: 1403,
  released: 1404,
  enemy_force: 100747,
  enemy_intellect: 100748,
  enemy_marshal: 100749,
  enemy_hp: 100750,
  enemy_mp: 100751,
  enemy_soldierNum: 100752,
});

/**
 * A new state needs an entry here, as show() looks up the talk without a fallback.
 */
const TALKS = {
  [SurrenderState.NONE]: 'undecided',
  [SurrenderState.SUCC]: 'recruited',
  [SurrenderState.FAIL]: 'refused',
  [SurrenderState.KILL]: 'killed',
  [SurrenderState.GO]: 'released',
} as const;
/** Column by column. */
const STATS = ['enemy_force', 'enemy_intellect', 'enemy_marshal', 'enemy_hp', 'enemy_mp', 'enemy_soldierNum'] as const;
const STATS_PER_COLUMN = 3;
const BUBBLE = { x: 258, y: 120, margin: 17, minWidth: 264 };
const SKILLS = { x: 302, y: 380, step: 98 };
/** A level at which no skill is locked. */
const SHOWN_AS = { id: 0, level: 99 };

/** The chosen captive on the surrender screen: his words, his strength and his skills. */
export class SurrenderDetailView extends BaseContainer {
  private head: MasterHeadGrid;
  private bubble: Image;
  private talk: Label;
  private stats: Label[];
  private skills: Box;
  private adviserSkill: AdviserSkillGrid;

  show(tid: number, state: SurrenderState): void {
    // Without a row the figures are blanked, no skill cell is added and the adviser's skill gets
    // id 0, so nothing of the previous captive's figures stays.
    const row = MasterManager.getInstance().getMasterConfigVo(tid);
    this.clear();
    this.head.show(tid, HeadMode.KIND);
    this.talk.htmlText = word(TALKS[state]);
    // Measured after the text is set. A talk 200 wide needs 234 with its margins and gets the
    // minimum of 264; one 300 wide gets 334.
    this.bubble.width = Math.max(this.talk.width + 2 * BUBBLE.margin, BUBBLE.minWidth);
    // Each name is both a key of the texts and a field of the row, and its index picks the label
    // made for it in configUI().
    for (const [index, stat] of STATS.entries())
      this.stats[index].htmlText = row ? word(stat) + HtmlUtil.white(row[stat]) : '';
    // Slots count from 0, so the third skill stands at 2 * 98 = 196 within the box.
    for (const [slot, { id }] of row?.skillList.entries() ?? []) {
      const cell = this.skills.add(new MasterSkillGrid(), { x: slot * SKILLS.step, alignType: AlignType.Bottom });
      cell.setData(slot, id, SHOWN_AS);
    }
    this.adviserSkill.setSkillId(row?.getShowAdviserSkill() ?? 0, AlignType.Bottom);
  }

  /**
   * Head, words and figures are left as they are, because the next show() overwrites them.
   */
  clear(): void {
    this.skills.removeChildren();
    this.adviserSkill.reset();
  }

  protected override configUI(): void {
    // Added before the talk, so that the words lie on top of the bubble.
    this.bubble = this.add(new Image('surrender_json.talk_bg_png', [88, 31, 1, 1]), { x: BUBBLE.x, y: BUBBLE.y });
    this.talk = this.add(new Label(), { x: BUBBLE.x + BUBBLE.margin, y: BUBBLE.y + 19, size: 24 });
    this.head = this.add(new MasterHeadGrid(), { x: 290, y: 208 });
    this.stats = STATS.map((_, index) => {
      // Index 4 is the second figure of the second column: x is 470 + 250 = 720 and y is 220 + 42
      // = 262.
      const [x, y] = [470 + 250 * Math.floor(index / STATS_PER_COLUMN), 220 + 42 * (index % STATS_PER_COLUMN)];
      return this.add(new Label(), { x, y, size: 24, textColor: 0xa58d70 });
    });
    this.skills = this.add(new Box(), { x: SKILLS.x, y: SKILLS.y });
    this.adviserSkill = this.add(new AdviserSkillGrid(), { x: 720, y: SKILLS.y - 7 });
  }
}
