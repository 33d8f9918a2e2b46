import { raw } from '../config/raw';
import { singleton } from '../lib/singleton';
import { type AwardEntry, AwardPackageVo } from './AwardPackageVo';

/** The reward packages by id. */
export class AwardPackageManager {
  private readonly packages = new Map<number, AwardPackageVo>();

  static getInstance(): AwardPackageManager {
    return singleton(AwardPackageManager);
  }

  parseConfigData(table: unknown): void {
    this.packages.clear();
    for (const [id, row] of raw.byId((it) => it)(table)) {
      const reward = new AwardPackageVo();
      reward.parseConfigData(id, row);
      this.packages.set(id, reward);
    }
  }

  /** Tables write 0 for "no reward". */
  getRewardPackage(id: number): AwardPackageVo | undefined {
    return id === 0 ? undefined : this.packages.get(id);
  }

  /** Empty for a package that does not exist. */
  getAwardList(id: number): readonly AwardEntry[] {
    return this.getRewardPackage(id)?.awardList ?? [];
  }
}
