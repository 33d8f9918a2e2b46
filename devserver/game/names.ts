import { bannedWords } from '../content/core/bannedWords';
import type { Accounts } from './Accounts';
import { SAMPLE_ROLE_NAMES } from './samples';

/** In UTF-16 code units, as the client's input field counts. */
const MAX_NAME_LENGTH = 6;
/** A name goes unencoded into signed queries and marked-up text; blanks and unseen characters would forge others. */
const BARRED = /[&=<>\s\p{C}]/u;

/** Why a role may not have this name, or nothing when it may. */
export function checkName(name: string, accounts: Accounts): 'invalid' | 'taken' | undefined {
  if (name === '' || name.length > MAX_NAME_LENGTH || BARRED.test(name)) return 'invalid';
  if (bannedWords.some((word) => name.toLowerCase().includes(word))) return 'invalid';
  if (Object.values(SAMPLE_ROLE_NAMES).includes(name) || accounts.hasRoleNamed(name)) return 'taken';
  return undefined;
}
