/*
 * Shows one applicant to the guild as a row of three columns, name, level and fight, with a button
 * to refuse and one to accept. A tap on either ends as an AGREE_APPLY event on GuildManager, which
 * carries the kind of answer and the applicant's player id. The row removes nothing itself; it
 * only shows the data it is given.
 */
import { GuildApplyAnswer } from '#protocol';
import { Message } from '#ui/base/Message';
import { RankRowBase } from '#ui/base/RankRowBase';
import { ColorUtil } from '#ui/util/ColorUtil';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { GuildManager } from '../../GuildManager';
import type { GuildApplyVo } from '../GuildApplyVo';
import { word } from '../guildTexts';

/** An applicant, with the buttons that answer him. */
export class GuildApplyItem extends RankRowBase<GuildApplyVo> {
  private buttons: SimpleButton[];

  protected get look() {
    return {
      width: 730,
      height: 56,
      size: 24,
      columns: [
        { x: 0, width: 202 },
        { x: 202, width: 92 },
        { x: 294, width: 190 },
      ],
      stripes: ['guildSkin_json.apply_kuang_png', ''],
    } as const;
  }

  protected override entryKey({ playerId }: GuildApplyVo): string {
    return playerId;
  }

  protected override configUI(): void {
    super.configUI();
    const place = { y: 5, width: 100, height: 45 };
    const refuse = this.add(new SimpleButton('btnSkin_json.btn_20_png', word('refuse')), { ...place, x: 500 });
    const accept = this.add(new SimpleButton('btnSkin_json.btn_12_png', word('accept')), { ...place, x: 614 });
    this.buttons = [refuse, accept];
    this.onTap(refuse, () => this.answer(GuildApplyAnswer.REFUSE));
    this.onTap(accept, () => {
      // A full guild stops an acceptance here with a notice, while a refusal still goes through.
      // Without a guildVo the check is undefined and the answer is sent.
      if (GuildManager.getInstance().guildVo?.isFull) Message.show(word('noRoom'));
      else this.answer(GuildApplyAnswer.ACCEPT);
    });
  }

  protected override dataChanged(): void {
    const { index, playerName, playerLevel, playerFight } = this.data;
    this.showRow(index, [playerName, playerLevel, playerFight], ColorUtil.WHITE_NUM);
    // The right to answer is read at each change of data, so a change of rank shows once the row
    // is filled again.
    for (const button of this.buttons) button.visible = GuildManager.getInstance().isOfficer;
  }

  /**
   * A tap while isSettled is false is dropped without a notice.
   */
  private answer(type: GuildApplyAnswer): void {
    if (this.isSettled) GuildManager.getInstance().emit(GuildManager.AGREE_APPLY, { type, id: this.data.playerId });
  }
}
