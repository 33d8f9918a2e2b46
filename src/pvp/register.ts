/*
 * Joins the features of the player contests and their shops into the single `pvp` feature, so a
 * new one has to be added to this list.
 */
import { joinFeatures } from '#core/app/joinFeatures';
import { arena } from './arena/arenaFeature';
import { biWu } from './biwu/biWuFeature';
import { biWuShop } from './biwuShop/biWuShopFeature';
import { honorShop } from './honorShop/honorShopFeature';
import { rank } from './rank/rankFeature';
import { worldBoss } from './worldBoss/worldBossFeature';

export const pvp = joinFeatures([
  // One line each.
  arena,
  biWu,
  honorShop,
  biWuShop,
  rank,
  worldBoss,
]);
