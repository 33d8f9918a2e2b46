import type { PlainFields } from '#core/codec/index';
import type { GeneralInfoSocketVo } from '#protocol';
import type { Player } from '../../Player';
import type { Attribute } from './attributes';
import type { General } from './General';

/** A feature that hangs something on generals: equipment, a mount, a sub-general. */
export interface Outfitter {
  /** What it adds to the general, under the plain keys. For a preview he is a copy, as he would become. */
  attributesOf(player: Player, general: General): readonly Attribute[];
  /** The items that go into the general's record. */
  wornBy?(player: Player, generalId: number): Worn;
  /** The general is about to be consumed. */
  release?(player: Player, generalId: number): void;
}

export type Worn = PlainFields<GeneralInfoSocketVo>['equipList'];

/** Such a feature adds itself as its module loads, and calls `changeGeneral` around each change. */
export const outfitters: Outfitter[] = [];
