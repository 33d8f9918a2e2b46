import { activities } from '#activities/register';
import { battle } from '#battle/register';
import { city } from '#city/register';
import type { Feature } from '#core/app/Feature';
import { GameRoot } from '#core/app/GameRoot';
import { core } from '#core/register';
import { dungeons } from '#dungeons/register';
import { economy } from '#economy/register';
import { equipment } from '#equipment/register';
import { generals } from '#generals/register';
import { guide } from '#guide/register';
import { items } from '#items/register';
import { modes } from '#modes/register';
import { pvp } from '#pvp/register';
import { recruit } from '#recruit/register';
import { social } from '#social/register';
import { subgenerals } from '#subgenerals/register';
import { ui } from '#ui/register';
import { war } from '#war/register';
import { welfare } from '#welfare/register';

/** Every feature of the game, in the order in which their controllers start. */
export const features: readonly Feature[] = [
  // One line each.
  core,
  ui,
  guide,
  battle,
  items,
  city,
  generals,
  equipment,
  subgenerals,
  recruit,
  dungeons,
  social,
  economy,
  activities,
  welfare,
  pvp,
  modes,
  war,
];

/** The game. The loader finds this class on the page and puts it at the bottom of the stage. */
export class Main extends GameRoot {
  constructor() {
    super(features);
  }
}

Object.assign(window, { Main });
