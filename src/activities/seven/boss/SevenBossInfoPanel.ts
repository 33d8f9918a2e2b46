/*
 * Shows one boss in a pop-up that is built once and filled again for each boss. `openPanelByParam`
 * fills title, heads and awards before it opens the window, so the children from `configUI` must
 * exist by then. The fight button closes the window and passes the boss on to the fight
 * preparation by a global event.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Image } from '#core/lib/Image';
import { Scroller } from '#engine';
import { MasterManager } from '#generals/data/MasterManager';
import { PrepFightBattleConst } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { AwardGrid } from '#welfare/shared/AwardGrid';
import { ownWord, word } from '../sevenTexts';
import { SevenBossHeads } from './SevenBossHeads';
import type { SevenBossVo } from './SevenBossVo';

/**
 * The place of a single head; a longer row is moved left from here.
 */
const HEADS = { x: 306, y: 95 };
const AWARD_STEP = 125;
const AWARDS = { x: 92, y: 268, width: 536, height: 140 };
/** So many awards stand in the middle; more begin at the left. */
const CENTRED_AWARDS = 2;
const AWARD_ROOM = { x: 20, width: 700 };

/** The window of a boss: its generals, its award and the way into the fight. */
export class SevenBossInfoPanel extends PopPanel {
  private boss: SevenBossVo | undefined;
  private heads: SevenBossHeads;
  private strip: Scroller;
  private awards: AwardGrid;

  constructor() {
    super('', true, 2, 1, true, false);
    this.setSize(720, 555);
    this.setInnerBg(674, 455);
  }

  openPanelByParam(boss: SevenBossVo | undefined): void {
    // The event that leads here may carry no boss; the window then stays as it was.
    if (!boss) return;
    this.boss = boss;
    // The first general lends the title its name; if the table lacks it, the title is empty.
    const [first] = boss.generalList;
    const general = MasterManager.getInstance().getMasterConfigVo(first);
    this.setTitle(general ? word('bossTitle', general.name) : '', true);
    const heads = this.heads.show(boss.generalList);
    // Keeps the row centred by moving it half a step left for each head beyond the first: three
    // heads begin at 306 - 130 = 176.
    this.heads.x = HEADS.x - ((heads - 1) / 2) * SevenBossHeads.STEP;
    this.showAwards(boss);
    this.open();
  }

  protected override configUI(): void {
    this.heads = this.add(new SevenBossHeads(), HEADS);
    this.add(new Image('fightResultSkin_json.fightResult_3_png'), { horizontalCenter: 0, y: 256, width: 600 });
    this.strip = this.add(new Scroller(), { ...AWARDS, scrollPolicyV: 'off' });
    this.awards = this.strip.content.add(new AwardGrid({ pitch: AWARD_STEP, hasNames: true }));
    const fight = this.add(new SimpleButton('btnSkin_json.btn_3_png', ownWord('challenge')), { x: 278, y: 446 });
    this.onTap(fight.set({ width: 164, height: 61 }), this.onGoFightHandler);
  }

  protected override active(): void {
    // The window is reused, so the strip would otherwise keep the scroll position of the boss
    // shown before.
    this.strip.scrollH = 0;
  }

  private showAwards({ awardList }: SevenBossVo): void {
    const width = AWARD_STEP * awardList.length;
    const isCentred = awardList.length <= CENTRED_AWARDS;
    // Two awards are 250 wide and begin at 20 + (700 - 250) / 2 = 245. Three or more use the fixed
    // strip at 92, which is 536 wide: four awards (500) fit, five (625) have to be scrolled.
    const x = isCentred ? AWARD_ROOM.x + (AWARD_ROOM.width - width) / 2 : AWARDS.x;
    this.strip.set({ x, width: isCentred ? width : AWARDS.width });
    this.awards.show(awardList);
  }

  private onGoFightHandler(): void {
    this.close();
    // The boss's id travels as `cityId`; the battle type tells that it means a boss here.
    GameDispatcher.getInstance().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, {
      cityId: this.boss?.id,
      battleType: PrepFightBattleConst.BATTLE_TYPE_SEVEN_BOSS,
    });
  }
}
