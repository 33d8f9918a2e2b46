/*
 * Moves the city defense through its stages and hands each request to the module that fights,
 * ranks or takes bets. The stage changes through the GM command alone; the clock just renews the
 * end time of the current one. Qualification splits the players: the qualified get teams and
 * cities when they enter, the others get the guessing. isOnMap, set on entering and cleared on
 * leaving or login, decides whether a change of stage also sends the map.
 */
import {
  C_DEFENSE_DISPOSE,
  C_DEFENSE_RANK,
  C_ENTER_DEFENSE_TABLE,
  C_FIGHT_DEFENSE_CITY,
  C_GAIN_FIGHT_SUCC,
  C_INQUIRE_DEFENSE_CITY_INFO,
  C_PROTECT_DEFENSE_CITY,
  C_QUIT_DEFENSE_TABLE,
  DefenseStateType,
  M_DEFENSE_START,
} from '#protocol';
import { WAR_HINTS } from '../../../content/war/hints';
import { on, type Rules } from '../../feature';
import type { Player } from '../../Player';
import { guildOf } from '../../people';
import { claimTier, pushEnd, pushRanks } from './defenseBoards';
import { attack, loseCity, protect, saveTeams, tellCity } from './defenseFights';
import { defense, pushCities, pushTeams, renewEnd, startAfresh } from './defenseState';
import { guessRequests, pushGuesses, restartGuessing, settleGuesses } from './guess';

function pushState(player: Player): void {
  const { state, endTime, isQualified } = defense(player);
  player.send(M_DEFENSE_START.of({ state, endTime, isHadQualifications: Number(isQualified) }));
}

/** Whoever may not fight guesses. */
function pushAll(player: Player): void {
  pushState(player);
  if (!defense(player).isQualified) pushGuesses(player);
}

function enter(player: Player): void {
  const event = defense(player);
  if (event.state === DefenseStateType.UnOpen) player.hint(WAR_HINTS.notOpen);
  else if (!event.isQualified) player.hint(WAR_HINTS.notQualified);
  else {
    event.isOnMap = true;
    pushTeams(player);
    pushCities(player);
  }
}

function finish(player: Player): void {
  const event = defense(player);
  // A battle that has begun still counts.
  if (!event.attack?.hasBegun) event.attack = undefined;
  pushState(player);
  if (event.isQualified) pushEnd(player);
  else {
    settleGuesses(player);
    pushGuesses(player);
  }
}

function setState(player: Player, state: number): string | undefined {
  if (state > DefenseStateType.Start) return '沒有這個階段';
  const event = defense(player);
  // Has to be read before the new state is written, since both branches below depend on where the
  // event came from.
  const wasOpen = event.state !== DefenseStateType.UnOpen;
  event.state = state;
  // Comes before either branch, because pushState sends the end time.
  renewEnd(player);
  if (state === DefenseStateType.UnOpen && wasOpen) {
    finish(player);
    return undefined;
  }
  // A change between 1 and 2 skips this, so saved teams and placed bets outlast it.
  if (!wasOpen) {
    startAfresh(player);
    restartGuessing(player);
  }
  pushState(player);
  if (event.isOnMap) {
    pushTeams(player);
    pushCities(player);
  }
  return undefined;
}

/** The city defense. Each account has its own among the made-up players. */
export const defenseRules: Rules = {
  name: 'defense',
  login(player) {
    // A new login has to enter the map again before it gets teams and cities with a change of
    // stage.
    defense(player).isOnMap = false;
    pushAll(player);
  },
  update(player) {
    if (player.clock.now < defense(player).endTime) return;
    renewEnd(player);
    pushState(player);
  },
  requests: [
    on(C_ENTER_DEFENSE_TABLE, enter),
    on(C_QUIT_DEFENSE_TABLE, (player) => {
      defense(player).isOnMap = false;
    }),
    on(C_DEFENSE_DISPOSE, saveTeams),
    on(C_INQUIRE_DEFENSE_CITY_INFO, tellCity),
    on(C_FIGHT_DEFENSE_CITY, attack),
    on(C_PROTECT_DEFENSE_CITY, protect),
    on(C_DEFENSE_RANK, pushRanks),
    on(C_GAIN_FIGHT_SUCC, claimTier),
    ...guessRequests,
  ],
  gm: [
    { cmd: 'set defense state', desc: '設定守城戰的階段：0未開啟，1準備，2開戰', example: [0], run: setState },
    {
      cmd: 'set defense qualified',
      desc: '設定守城戰的參戰資格：1可參戰，0只能競猜',
      example: [0],
      run(player, qualified) {
        if (qualified > 1) return '只能是0或1';
        // The guild is needed just for granting the right to fight; 0 works without one.
        if (qualified === 1 && !guildOf(player)) return '沒有軍團，不能參戰';
        defense(player).isQualified = qualified === 1;
        pushAll(player);
      },
    },
    { cmd: 'lose defense city', desc: '失去一座守著的城池', example: [], run: loseCity },
  ],
};
