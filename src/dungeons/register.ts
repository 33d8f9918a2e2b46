import { joinFeatures } from '#core/app/joinFeatures';
import { hubs } from './hubs';
import { maps } from './maps';
import { sideDungeons } from './sideDungeons';
import { stages } from './stages';

/** The controllers of the challenge kinds are in none of these: the hub starts them (`challenge/kindControllers.ts`). */
export const dungeons = joinFeatures([hubs, stages, maps, sideDungeons]);
