// The royal palace: what the king, his guild and everybody else may do there once a day.
import {
  C_ROYAL_PALACE_DAILY,
  C_ROYAL_PALACE_ENEMY,
  C_ROYAL_PALACE_SACRIFICE,
  C_ROYAL_PALACE_WORSHIP,
  M_ROYAL_PALACE_DAILY,
  M_ROYAL_PALACE_INFO,
  M_ROYAL_PALACE_WORSHIP,
  NOBODY,
} from '#protocol';
import { PALACE_AWARDS, PALACE_HINTS } from '../../../content/war/palace';
import { daily, on, type Rules, slice } from '../../feature';
import { awardList, give } from '../../inventory';
import type { Player } from '../../Player';
import { guildById, guildOf, guildsOf, personOf } from '../../people';
import { SPECIALTIES } from './specialties';

const MOST_CITIES = 3;

/**
 * King, enemy and season outlast the day, while the claims and the sacrifice in `today` start
 * afresh with each one.
 */
const palace = slice((player) => ({ season: 1, isKing: player.isRich, enemy: NOBODY }));
const today = daily(() => ({ isClaimed: false, hasWorshipped: false, sacrifice: [] as number[] }));

/** The player, or else the leader of the first guild that is not his. */
function kingOf(player: Player) {
  if (palace(player).isKing) return { id: player.id, name: player.name, guild: guildOf(player) };
  // For a player without a guild this is simply the first guild. If there is no other guild, the
  // king is `NOBODY` with an empty name.
  const guild = guildsOf(player).find((it) => it !== guildOf(player));
  const person = personOf(player, guild?.members[0].id ?? NOBODY);
  return { id: person?.id ?? NOBODY, name: person?.name ?? '', guild };
}

/**
 * Sends the whole state at once, so each change below ends with it. Login and midnight send it
 * too, the latter to show the new day's unused claims.
 */
function pushInfo(player: Player): void {
  const { season, enemy } = palace(player);
  const { isClaimed, hasWorshipped, sacrifice } = today(player);
  const { id, name, guild } = kingOf(player);
  player.send(
    M_ROYAL_PALACE_INFO.of({
      kingId: id,
      kingName: name,
      guildId: guild?.id ?? NOBODY,
      guildName: guild?.name ?? '',
      dailyState: Number(isClaimed),
      worshipState: Number(hasWorshipped),
      sacrificeList: sacrifice,
      enemyId: enemy,
      enemyName: guildById(player, enemy)?.name ?? '',
      season,
    }),
  );
}

function claimDaily(player: Player): void {
  const { guild } = kingOf(player);
  // For a player who is not king, `kingOf` picks a guild other than his own, so this comparison
  // passes only for a king who has a guild.
  if (!guild || guild !== guildOf(player) || today(player).isClaimed) {
    player.hint(PALACE_HINTS.notAllowed);
    return;
  }
  // When the award cannot be given, nothing is marked and he may ask again the same day.
  if (!give(player, PALACE_AWARDS.daily)) return;
  today(player).isClaimed = true;
  player.send(M_ROYAL_PALACE_DAILY.of({ awardList: awardList(PALACE_AWARDS.daily) }));
  pushInfo(player);
}

function worship(player: Player): void {
  // Neither rank nor guild matters here, only whether he has worshipped today.
  if (today(player).hasWorshipped) {
    player.hint(PALACE_HINTS.done);
    return;
  }
  if (!give(player, PALACE_AWARDS.worship)) return;
  today(player).hasWorshipped = true;
  player.send(M_ROYAL_PALACE_WORSHIP.of({ awardList: awardList(PALACE_AWARDS.worship) }));
  pushInfo(player);
}

/**
 * Takes one to three different cities, each with a specialty. The king's right is checked first,
 * then whether today's offer is made, and the list last, so a bad list after a good one gets
 * `done`.
 */
function sacrifice(player: Player, cityIds: readonly number[]): void {
  const isValid =
    cityIds.length > 0 &&
    cityIds.length <= MOST_CITIES &&
    new Set(cityIds).size === cityIds.length &&
    cityIds.every((id) => SPECIALTIES.some(({ cityId }) => cityId === id));
  if (!palace(player).isKing) player.hint(PALACE_HINTS.kingOnly);
  else if (today(player).sacrifice.length > 0) player.hint(PALACE_HINTS.done);
  else if (!isValid) player.hint(PALACE_HINTS.notAllowed);
  else {
    // A filled list is also the mark that today's sacrifice is made, which is why an empty one
    // must not pass.
    today(player).sacrifice = [...cityIds];
    pushInfo(player);
  }
}

/** Once named, the enemy stays. */
function nameEnemy(player: Player, guildId: string): void {
  // An id that belongs to no guild gives nothing here and is refused below like his own guild.
  const guild = guildById(player, guildId);
  if (!palace(player).isKing) player.hint(PALACE_HINTS.kingOnly);
  else if (!guild || guild === guildOf(player) || palace(player).enemy !== NOBODY) player.hint(PALACE_HINTS.notAllowed);
  else {
    // Kept outside `today`, so midnight does not clear it; the `royal king` command does.
    palace(player).enemy = guild.id;
    pushInfo(player);
  }
}

export const palaceRules: Rules = {
  name: 'royalPalace',
  login: pushInfo,
  midnight: pushInfo,
  requests: [
    on(C_ROYAL_PALACE_DAILY, claimDaily),
    on(C_ROYAL_PALACE_WORSHIP, worship),
    on(C_ROYAL_PALACE_SACRIFICE, (player, { cityList }) =>
      sacrifice(
        player,
        cityList.map(({ value }) => value),
      ),
    ),
    on(C_ROYAL_PALACE_ENEMY, (player, { guildId }) => nameEnemy(player, guildId.toString())),
  ],
  gm: [
    {
      cmd: 'royal king',
      desc: '換一位國王：1自己，0別人',
      example: [1],
      // A returned text is the refusal. Changing the king also frees the choice of enemy, but
      // today's claims and sacrifice stay as they are.
      run(player, isKing) {
        if (isKing !== 0 && isKing !== 1) return '只能是0或1';
        Object.assign(palace(player), { isKing: isKing === 1, enemy: NOBODY });
        pushInfo(player);
      },
    },
  ],
};
