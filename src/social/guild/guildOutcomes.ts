/*
 * Turns the result codes of guild requests into notices for the player. A code is looked up in the
 * table for its kind of request, the name found there is turned into text, and Message shows it.
 * Applications and withdrawals share one table of failures but differ in their success text, so
 * they have a function of their own. Requests without separate reasons for failure use the last
 * function and no table.
 */
import { GuildApplication, GuildResult as Result } from '#protocol';
import { Message } from '#ui/base/Message';
import { guildWord, type Word, word } from './guildTexts';

/**
 * Partial makes a missing code come out as undefined, which the functions below must test for.
 */
type Outcomes = Partial<Record<number, Word>>;

/** What the server's answers say to each kind of request. A result that is not listed shows nothing. */
export const OUTCOMES = {
  create: {
    [Result.DONE]: 'founded',
    [Result.NAME_INVALID]: 'nameInvalid',
    [Result.NAME_TAKEN]: 'nameTaken',
    [Result.LACKS_GOLD]: 'lacksGold',
    [Result.FOUNDING_TOO_SOON]: 'foundingTooSoon',
  },
  apply: {
    [Result.NO_RIGHT]: 'noRight',
    [Result.GUILD_FULL]: 'guildFull',
    [Result.ALREADY_APPLIED]: 'alreadyApplied',
    [Result.HAS_GUILD]: 'hasGuild',
    [Result.NO_SUCH_GUILD]: 'noSuchGuild',
    [Result.JOINING_TOO_SOON]: 'joiningTooSoon',
  },
  mail: {
    [Result.DONE]: 'mailSent',
    [Result.NO_RIGHT]: 'noRight',
    [Result.MAIL_INVALID]: 'mailInvalid',
    [Result.MAIL_TOO_LONG]: 'mailTooLong',
    [Result.GUILD_LEVEL_TOO_LOW]: 'mailFromLevel',
  },
  levelUp: {
    [Result.DONE]: 'levelledUp',
    [Result.NO_RIGHT]: 'noRight',
    [Result.LACKS_FUND]: 'lacksFund',
    [Result.TOP_LEVEL]: 'topLevel',
    [Result.LEVEL_CHANGED]: 'levelChanged',
  },
  quit: {
    [Result.DONE]: 'hasLeft',
    [Result.NO_RIGHT]: 'noRight',
    [Result.LEADER_NOT_ALONE]: 'leaderNotAlone',
    [Result.IN_WAR]: 'inWar',
    [Result.NO_GUILD]: 'noGuild',
  },
  impeach: {
    [Result.DONE]: 'impeached',
    [Result.NO_RIGHT]: 'noRight',
    [Result.LEADER_ACTIVE]: 'leaderActive',
    [Result.ALREADY_IMPEACHED]: 'alreadyImpeached',
    [Result.IS_LEADER]: 'isLeader',
  },
} as const satisfies Record<string, Outcomes>;

const APPLICATION_DONE: Outcomes = {
  [GuildApplication.APPLY]: 'applied',
  [GuildApplication.WITHDRAW]: 'withdrawn',
};
/** How long after leaving a guild a player must wait to join one. */
const JOIN_WAIT_HOURS = 24;

/**
 * The wait is handed to every text, whichever one is chosen. For 'apply' with JOINING_TOO_SOON the
 * name is 'joiningTooSoon' and its value 24. A code that the kind lacks, such as DONE for 'apply',
 * ends without a notice.
 */
export function showOutcome(kind: keyof typeof OUTCOMES, result: number): void {
  const outcomes: Outcomes = OUTCOMES[kind];
  const name = outcomes[result];
  if (name) Message.show(word(name, JOIN_WAIT_HOURS));
}

/**
 * DONE alone does not tell whether an application was made or withdrawn, so the type picks the
 * text. A failure reads the same for both, and an unknown type with DONE shows nothing.
 */
export function showApplicationOutcome(type: number, result: number): void {
  if (result !== Result.DONE) showOutcome('apply', result);
  else if (APPLICATION_DONE[type]) Message.show(word(APPLICATION_DONE[type]));
}

/** For requests whose failures are not told apart; without a text for success it shows none. */
export function showDoneOrFailed(result: number, done?: Parameters<typeof guildWord>[0]): void {
  if (result !== Result.DONE) Message.show(guildWord('failed'));
  else if (done) Message.show(guildWord(done));
}
