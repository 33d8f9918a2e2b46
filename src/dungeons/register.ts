import type { Feature } from '#core/app/Feature';
import { hubs } from './hubs';
import { maps } from './maps';
import { sideDungeons } from './sideDungeons';
import { stages } from './stages';

/** The controllers of the challenge kinds are in none of these: the hub starts them (`challenge/kindControllers.ts`). */
const parts: readonly Feature[] = [hubs, stages, maps, sideDungeons];

export const dungeons: Feature = {
  controllers: parts.flatMap((part) => part.controllers ?? []),
  tables: Object.assign({}, ...parts.map((part) => part.tables)),
  links: Object.assign({}, ...parts.map((part) => part.links)),
  texts: Object.assign({}, ...parts.map((part) => part.texts)),
  screens: Object.assign({}, ...parts.map((part) => part.screens)),
  install() {
    for (const part of parts) part.install?.();
  },
};
