import type { AttrSocketVo, BattlePreDataSocketVo, M_BATTLE_ROUND_START } from '#protocol';
import { AttConst } from '../../AttConst';
import { FightLogType } from './FightLogType';

const listAttrs = (attrs: readonly AttrSocketVo[]) =>
  attrs.map(({ key, value }) => `${AttConst.getAttrKeyName(key.value) || key.value}=${value}`).join(' ');

/** One record of the battle log: the account of one calculation, in a few lines. */
export class FightLogVo {
  /** Closes the account of one target or one buff. */
  static readonly SEPARATOR = '-'.repeat(34);

  private readonly lines: string[] = [];

  constructor(public type = FightLogType.SKILL) {}

  get content(): string {
    return this.lines.join('\n');
  }

  addContent(line: string): void {
    this.lines.push(line);
  }

  /** Makes it the record of a round's start. */
  setData(message: M_BATTLE_ROUND_START): void {
    this.type = FightLogType.FightInitAttr;
    this.addContent(`回合:${message.round.value} 種子:${message.randomSeed}`);
    this.addSide('左方', message.attack);
    this.addSide('右方', message.defense);
  }

  private addSide(name: string, side: BattlePreDataSocketVo | undefined): void {
    if (!side) return;
    this.addContent(`${name}武將 ${side.tid}: ${listAttrs(side.attrList)}`);
    this.addContent(`${name}小兵: ${listAttrs(side.soldierAttrList)}`);
  }
}
