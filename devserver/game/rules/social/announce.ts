import { ChatChannel, HearsayLocation, M_SYSTEM_HEARSAY } from '#protocol';
import { MAX_LEVEL } from '../../level';
import type { Player } from '../../Player';

const BANNER_SECONDS = 60;

type Announcement = Parameters<typeof M_SYSTEM_HEARSAY.of>[0];

/** Broadcasts a text, whose `{0}`, `{1}` and so on are the parameters, to the one player who can see it. */
export function announce(
  player: Player,
  msg: string,
  params: NonNullable<Announcement>['params'] = [],
  more: Announcement = {},
) {
  const everyone = { minLv: 1, maxLv: MAX_LEVEL, endTime: player.clock.now + BANNER_SECONDS };
  const place = { channel: ChatChannel.SYSTEM, location: HearsayLocation.CHAT };
  player.send(M_SYSTEM_HEARSAY.of({ ...everyone, ...place, msg, params, ...more }));
}
