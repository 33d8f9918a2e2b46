/*
 * Fills the building page of the overview: it supplies three headings, the row class and a test
 * that admits building records alone, while the base class lays out the table and gathers the
 * rows.
 */
import { languageTexts } from '#ui/util/languageTexts';
import { BuildingVo } from '../model/BuildingVo';
import type { TileRecord } from '../SandTableManager';
import { SandFightInfoItem } from './SandFightInfoItem';
import { SandFightListBase } from './SandFightListBase';

const heading = languageTexts({ building: 383, holder: 384, actions: 385 });

/** The buildings in the overview. */
export class SandFightCityListView extends SandFightListBase<BuildingVo> {
  protected get headings() {
    return [heading('building'), heading('holder'), heading('actions')];
  }

  protected get rowClass() {
    return SandFightInfoItem;
  }

  protected isListed(record: TileRecord): record is BuildingVo {
    return record instanceof BuildingVo;
  }
}
