/*
 * Puts two army editors side by side and turns their fields into a round start message when the
 * button is tapped. The message goes out as `START_DEBUG_FIGHT`, and the panel then closes.
 * General, city and seed are fixed, so two starts with the same fields give equal messages.
 */
import { EventName } from '#core/app/EventName';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { Int8, Int16 } from '#core/codec/index';
import { BattlePreDataSocketVo, M_BATTLE_ROUND_START, PrepFightBattleConst } from '#protocol';
import { PopPanel } from '#ui/base/PopPanel';
import { languageTexts } from '#ui/util/languageTexts';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { DebugAttrList } from './DebugAttrList';

const word = languageTexts({ startFight: 100743 });

const GENERAL_TID = 1001;
const CITY_ID = 101;

/** Lets a game master set up two armies by hand and start their battle without the server. */
export class DebugView extends PopPanel {
  private attacker: DebugAttrList;
  private defender: DebugAttrList;

  constructor() {
    super('', true, 2);
    this.setSize(1136, 640);
  }

  protected override configUI(): void {
    this.attacker = this.add(new DebugAttrList(), { x: 50, y: 50, title: '進攻方' });
    this.defender = this.add(new DebugAttrList(), { x: 600, y: 50, title: '防守方' });
    const start = new SimpleButton('btnSkin_json.btn_2_png', word('startFight'));
    this.onTap(this.add(start, { x: 500, y: 500 }), this.startFight);
  }

  private startFight(): void {
    // `Object.assign` copies values as they are, so the narrow numbers are wrapped in `Int8` and
    // `Int16` by hand. `armyOf` can pass plain numbers, because `of` does the wrapping there.
    const message = Object.assign(new M_BATTLE_ROUND_START(), {
      randomSeed: 0,
      attack: armyOf(this.attacker),
      defense: armyOf(this.defender),
      cityId: CITY_ID,
      cityType: new Int8(PrepFightBattleConst.BATTLE_TYPE_NOMAL),
      attCounsellorSkillId: 0,
      defCounsellorSkillId: 0,
      round: new Int16(1),
      isReview: new Int8(0),
      attTitleId: 0,
      defTitleId: 0,
    });
    // The message is built in full from the editors before it is sent, and is a new object for
    // each start, so no two battles share one.
    GameDispatcher.getInstance().emit(EventName.START_DEBUG_FIGHT, message);
    this.close();
  }
}

/** What is not named here is zero or empty: no skills, no equipment, no growth. */
function armyOf(editor: DebugAttrList): BattlePreDataSocketVo {
  return BattlePreDataSocketVo.of({
    tid: GENERAL_TID,
    formation: { id: editor.soldierFormation, level: 1, train: 1 },
    troop: { id: editor.soldierType, level: 1 },
    attrList: editor.masterAttr,
    soldierAttrList: editor.soldierAttr,
  });
}
