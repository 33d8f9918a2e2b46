import type { Feature } from '#core/app/Feature';
import { copyFeature } from '../copyFeature';
import type { RankedActBaseController } from './RankedActBaseController';

interface CopyClass {
  getInstance(): RankedActBaseController;
  readonly prototype: RankedActBaseController;
}

/** The copies of a family by the names of their screens: each is started, and reads its own tables. */
export function rankedFeature(copies: Record<string, CopyClass>): Feature {
  const tables: NonNullable<Feature['tables']> = {};
  for (const { prototype } of Object.values(copies)) {
    const { rank, Rank, tiers, Tiers } = prototype.copy;
    Object.assign(tables, prototype.copy.tables);
    tables[rank.table] = (table) => Rank.getInstance().parseConfigData(table);
    if (tiers && Tiers) tables[tiers.table] = (table) => Tiers.getInstance().parseConfigData(table);
  }
  return { ...copyFeature(copies), tables };
}
