/*
 * Shows a camp's name and its difficulty in a matching colour, and adds a search button beside the
 * one from the base row.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { languageTexts } from '#ui/util/languageTexts';
import type { MonsterVo } from '../model/MonsterVo';
import { word } from '../sandTableTexts';
import { SandFightRowBase } from './SandFightRowBase';

const levelWord = languageTexts({ easy: 391, normal: 392, hard: 393, elite: 394, deadly: 395 });

const DIFFICULTIES: Record<number, readonly [name: Parameters<typeof levelWord>[0], color: number] | undefined> = {
  1: ['easy', 0x05df38],
  2: ['normal', 0x00b8e0],
  3: ['hard', 0xcc05e4],
  4: ['elite', 0xedac00],
  5: ['deadly', 0xf12b2b],
};

/** A bandit camp in the overview. */
export class SandFightMonsterInfoItem extends SandFightRowBase<MonsterVo> {
  protected override configUI(): void {
    super.configUI();
    // Reads the data at the tap, not when the button is made, so the id is that of the camp the
    // row shows by then.
    this.addButton(530, word('search'), () => {
      GameDispatcher.getInstance().emit(EventName.SEND_BANDIT_SEARCH, { cityId: this.data.id });
    });
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { name, mon_type } = this.data.baseVo;
    // An unlisted type, such as 6, falls back to an empty pair and gives no text, in white.
    const [difficulty, textColor] = DIFFICULTIES[mon_type] ?? [];
    this.nameLabel.text = name;
    this.factLabel.set({ text: difficulty ? levelWord(difficulty) : '', textColor: textColor ?? 0xffffff });
  }
}
