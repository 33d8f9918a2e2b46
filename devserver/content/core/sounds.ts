/*
 * Defines the core sounds as synthesizers under the names by which the game asks for them:
 * looping-length tunes for the views, and short jingles for clicks, results and doors. Each voice
 * pairs an instrument with a string of notes, and the voices of one sound run side by side. The
 * tunes are spread into `coreSounds`, which is what leaves this module.
 */
import { jingle, tune } from '../synth';
import type { Synth } from '../types';

/**
 * Voices are lined up by counting entries, without the bars. In 1001 the third voice opens with 32
 * dots, so its notes begin in the second half of the 64 entries that the repeated bass fills. A
 * string that is repeated or continued must end in a space, or its last entry would run into the
 * next one.
 */
const music: Record<string, Synth> = {
  // The main city.
  1001: tune(
    0.34,
    ['zither', '2 . 3 4 5 . 4 3 | 2 . 1 2 0 . . . | 1 . 2 3 4 . 3 2 | 3 . . . . . 3 4'],
    ['zither', '-5 . -2 . 0 . -2 . | -6 . -3 . -1 . -3 . | -4 . -1 . 1 . -1 . | -7 . -4 . -2 . . . | '.repeat(2)],
    ['zither', `${'. '.repeat(32)} 5 . 6 5 4 . 3 4 | 5 4 3 . 2 . . . | 1 2 3 . 2 1 -1 . | 1 . 0 . . . . .`],
  ),
  // Any other map.
  1002: tune(
    0.3,
    ['zither', '-1 . 1 2 4 . 2 . | 3 2 1 . 2 . . . | 4 . 5 4 3 . 2 3 | 1 . 0 . -1 . . .'],
    ['zither', '-6 . . . -3 . . . | -7 . . . -3 . . . | -5 . . . -2 . . . | -4 . . . -6 . . .'],
    ['drum', '0 . . . . . 0 . | '.repeat(4)],
  ),
  // The login view.
  1003: tune(
    0.42,
    ['zither', '0 2 3 5 . . 4 . | 3 . 2 3 1 . . . | -1 1 2 4 . . 3 . | 2 . 1 . 0 . . .'],
    ['zither', '-5 . . . -2 . . . | -7 . . . -4 . . . | -6 . . . -3 . . . | -7 . . . -5 . . .'],
  ),
  // Battle.
  1004: tune(
    0.19,
    ['zither', '-1 . -1 1 2 . 1 . | 4 . 3 2 1 . 2 . | -1 . -1 1 2 . 3 . | 2 1 0 . -1 . . . | '.repeat(2)],
    ['zither', `${'. '.repeat(32)} 4 . . . 7 . 6 . | 9 . . . 6 . 7 . | 4 . . . 7 . 8 . | 7 . 5 . 4 . . .`],
    ['drum', '0 . . 0 0 . 2 . | 0 . . 0 0 2 2 . | '.repeat(4)],
    ['gong', '-1'],
  ),
};

/** A knock and two notes: each door of the city has its own. */
const opening = (notes: string) => jingle(0.07, ['woodblock', '2'], ['chime', `. ${notes}`]);

/**
 * Leading dots hold a voice back: in `high_general_get` six dots let the chime enter after the six
 * notes of the zither, and in `battle_start` the gong waits for eight drum entries. The tunes are
 * spread first, so a later entry with the same key would replace one. The content test wants a
 * peak above 0.1 and at most 1, which added voices or other notes can upset.
 */
export const coreSounds: Record<string, Synth> = {
  ...music,
  // The common click.
  10007: jingle(0.05, ['woodblock', '3']),
  // A general falls.
  10005: jingle(0.16, ['drum', '0 . -2'], ['zither', '-1 -3 -6']),
  // A result pops up.
  10008: jingle(0.08, ['chime', '2 4 7']),
  // A card is tapped.
  2003: jingle(0.05, ['woodblock', '1 4']),
  battle_start: jingle(0.13, ['drum', '0 . 0 . 0 0 0 0'], ['gong', '. . . . . . . . 0']),
  battle_move: jingle(0.14, ['drum', '0 . 2 2 '.repeat(4)]),
  get_reward: jingle(0.06, ['chime', '3 5 7 8']),
  general_upgrade: jingle(0.07, ['chime', '0 2 3 5 . 7']),
  general_get: jingle(0.1, ['drum', '0'], ['zither', '0 2 3 5']),
  high_general_get: jingle(0.09, ['gong', '0'], ['zither', '0 1 2 3 4 5'], ['chime', '. . . . . . 5 7 8']),
  normal_recruit: jingle(0.11, ['drum', '0 0 2'], ['chime', '. . . 3']),
  high_recruit: jingle(0.09, ['drum', '0 0 0 0 2 2'], ['gong', '. . . . . . 2'], ['chime', '. . . . . . 5 8']),
  click_main_war: jingle(0.1, ['drum', '0 2']),
  click_country_war: jingle(0.1, ['drum', '0 0'], ['gong', '. . 1']),
  click_world_boss: jingle(0.1, ['drum', '-2'], ['gong', '-2']),
  click_back_city: opening('3 0'),
  click_pub: opening('2 4'),
  click_pay: opening('7 8'),
  click_ranking: opening('3 5'),
  click_melting: opening('-1 2'),
  click_gear_shop: opening('4 6'),
  click_union: opening('0 3'),
  click_rmb_shop: opening('5 8'),
  click_player: opening('0 2'),
  click_national_treasury: opening('5 7'),
  click_mail_box: opening('4 2'),
  click_friend: opening('2 3'),
  click_dungeon: opening('-1 1'),
  click_challenge_dungeon: opening('-1 4'),
  click_bag: opening('1 3'),
  click_arena: opening('1 4'),
};
