import { singleton } from '../lib/singleton';
import type { Feature } from './Feature';

/** The features of the running program, so that core and ui reach them without importing them. */
export class FeatureRegistry {
  private readonly features: Feature[] = [];

  static getInstance(): FeatureRegistry {
    return singleton(FeatureRegistry);
  }

  add(...features: Feature[]): void {
    this.features.push(...features);
    for (const feature of features) feature.install?.();
  }

  get controllers(): NonNullable<Feature['controllers']> {
    return this.features.flatMap((feature) => feature.controllers ?? []);
  }

  parsersOf(tableName: string) {
    return this.entries((feature) => feature.tables, tableName);
  }

  link(code: number) {
    return this.entries((feature) => feature.links, code).at(0);
  }

  text(id: number) {
    return this.entries((feature) => feature.texts, id).at(0);
  }

  screen(name: string) {
    return this.entries((feature) => feature.screens, name).at(0);
  }

  /** Names come from outside, so only a table's own keys count. */
  private entries<K extends string | number, T>(tableOf: (feature: Feature) => Record<K, T> | undefined, key: K): T[] {
    return this.features.map(tableOf).flatMap((table) => (table && Object.hasOwn(table, key) ? [table[key]] : []));
  }
}
