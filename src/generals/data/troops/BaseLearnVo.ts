import type { AttVo } from '#core/role/AttVo';
import { toAttList } from '#core/role/attributes';
import type { AttrSocketVo, TroopInfoSocketVo } from '#protocol';

/** What a general has learned in one of its troop or formation slots. */
export class BaseLearnVo<Info extends TroopInfoSocketVo = TroopInfoSocketVo> {
  pos = 0;
  /** The troop or formation. */
  id = 0;
  level = 0;
  /** Of formations only. */
  refineLvl = 0;
  isUsing = false;
  isCanLearn = false;
  /** Both lists are absent until the server is asked, and again once they are out of date. */
  curLvlAttr: AttVo[] | undefined;
  nextLvlAttr: AttVo[] | undefined;

  constructor(info: Info) {
    this.updateBasicData(info);
  }

  updateBasicData(info: Info): void {
    const refineLvl = this.refineLevelOf(info);
    if (info.id.value !== this.id || info.level.value !== this.level || refineLvl !== this.refineLvl) {
      this.curLvlAttr = undefined;
      this.nextLvlAttr = undefined;
    }
    this.pos = info.pos.value;
    this.id = info.id.value;
    this.level = info.level.value;
    this.refineLvl = refineLvl;
    this.isUsing = info.flagUse.value !== 0;
  }

  /** Replaces both lists: two views may have asked for the same slot. */
  updateAttrData(current: readonly AttrSocketVo[], next: readonly AttrSocketVo[]): void {
    this.curLvlAttr = toAttList(current);
    this.nextLvlAttr = toAttList(next);
  }

  protected refineLevelOf(_info: Info): number {
    return 0;
  }
}
