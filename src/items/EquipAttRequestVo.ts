import type { PropsVo } from './PropsVo';

/** The exact state of a piece of equipment or a mount, about whose attributes the server is asked. */
export class EquipAttRequestVo {
  tid = 0;
  color = 0;
  strength = 0;
  step = 0;
  flyUp = 0;
  gemInfoList: PropsVo['gemInfoList'] = [];
  danList: PropsVo['danList'] = [];

  static createVoByPropsVo(item: PropsVo): EquipAttRequestVo;
  static createVoByPropsVo(item: PropsVo | undefined): EquipAttRequestVo | undefined;
  static createVoByPropsVo(item: PropsVo | undefined): EquipAttRequestVo | undefined {
    if (!item) return undefined;
    const { tid, color, strengthenLv: strength, step, flyUpLv: flyUp, gemInfoList, danList } = item;
    return Object.assign(new EquipAttRequestVo(), { tid, color, strength, step, flyUp, gemInfoList, danList });
  }

  /** The key of the cache. */
  get key(): string {
    const gems = this.gemInfoList.flatMap(({ holeId, stoneTid }) => [holeId, stoneTid]);
    const pills = this.danList.flatMap(({ key, value }) => [key, value]);
    return [this.tid, this.color, this.strength, this.step, this.flyUp, ...gems, ...pills].join('_');
  }

  /** What a request and its answer share: not the colour, the empty holes, or the order of gems and pills. */
  get state(): string {
    const gems = this.gemInfoList.filter((hole) => hole.stoneTid > 0).map((hole) => `${hole.holeId}:${hole.stoneTid}`);
    const pills = this.danList.map(({ key, value }) => `${key}:${value}`);
    return [this.tid, this.strength, this.step, this.flyUp, gems.sort(), pills.sort()].join('_');
  }
}
