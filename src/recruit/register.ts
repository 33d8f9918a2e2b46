/*
 * Joins the pubs and the draw screens into one feature and routes each config table to the manager
 * that parses it.
 */
import type { Feature } from '#core/app/Feature';
import { drawScreens } from './draw/drawScreens';
import { GENERAL_PUBS, SUB_GENERAL_PUBS } from './PubFamily';
import { pubs } from './pubs';

export const recruit: Feature = {
  controllers: pubs.controllers,
  tables: {
    // Wrapped in a function, so that parseConfig keeps its manager as this.
    pub: (table) => GENERAL_PUBS.manager.parseConfig(table),
    pub_score: (table) => GENERAL_PUBS.manager.parseScoreConfig(table),
    super_pub: (table) => GENERAL_PUBS.superManager.parseConfig(table),
    super_pub_score: (table) => GENERAL_PUBS.superManager.parseScoreConfig(table),
    sub_pub: (table) => SUB_GENERAL_PUBS.manager.parseConfig(table),
    sub_pub_score: (table) => SUB_GENERAL_PUBS.manager.parseScoreConfig(table),
    sub_super_pub: (table) => SUB_GENERAL_PUBS.superManager.parseConfig(table),
    // A family has four tables: pubs and score tiers, for the ordinary and the super manager.
    sub_super_pub_score: (table) => SUB_GENERAL_PUBS.superManager.parseScoreConfig(table),
  },
  links: pubs.links,
  texts: pubs.texts,
  screens: { ...pubs.screens, ...drawScreens },
};
