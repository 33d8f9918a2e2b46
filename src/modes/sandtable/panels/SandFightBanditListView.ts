/*
 * Fills the bandit page of the overview: it supplies three headings, the row class and a test that
 * admits bandit records alone, while the base class lays out the table and gathers the rows.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { MonsterVo } from '../model/MonsterVo';
import type { TileRecord } from '../SandTableManager';
import { SandFightListBase } from './SandFightListBase';
import { SandFightMonsterInfoItem } from './SandFightMonsterInfoItem';

const heading = languageTexts({ bandits: 386, difficulty: 387, actions: 388 });

/** The bandit camps in the overview. */
export class SandFightBanditListView extends SandFightListBase<MonsterVo> {
  protected get headings() {
    return [heading('bandits'), heading('difficulty'), heading('actions')];
  }

  protected get rowClass() {
    return SandFightMonsterInfoItem;
  }

  protected isListed(record: TileRecord): record is MonsterVo {
    return record instanceof MonsterVo;
  }
}
