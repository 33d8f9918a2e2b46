import { Account } from './Account';
import type { Clock } from './Clock';
import type { Player } from './Player';
import { hasTag, sampleOf, startLevelOf, stepsOf } from './samples';

const IDLE_SECONDS = 30 * 60;
export const MAX_ACCOUNTS = 500;

/** The accounts by name. Every page load makes one, so those that nobody uses any more are forgotten. */
export class Accounts {
  /** The one asked for longest ago comes first. */
  private readonly byName = new Map<string, Account>();
  private serial = 0;

  constructor(
    private readonly clock: Clock,
    private readonly seed: number,
  ) {}

  /** The roles of all accounts that have a name. */
  get players(): Player[] {
    return [...this.byName.values()].flatMap(({ player }) => player ?? []);
  }

  find(name: string | undefined): Account | undefined {
    return name === undefined ? undefined : this.byName.get(name);
  }

  /** The account of that name; an unknown name gets a fresh copy of its sample. */
  open(name: string): Account {
    const account = this.byName.get(name) ?? this.create(name);
    account.touch();
    this.byName.delete(name);
    this.byName.set(name, account);
    return account;
  }

  /** A throw-away account with a role. It has no name to be found by and ends with its socket. */
  createGuest(): Account {
    const account = new Account('guest', ++this.serial, this.clock, this.seed);
    account.createPlayer(`遊客${this.serial % 10_000}`, 1);
    return account;
  }

  hasRoleNamed(name: string): boolean {
    return this.players.some((player) => player.name === name);
  }

  private create(name: string): Account {
    this.forgetIdle();
    const account = new Account(sampleOf(name), ++this.serial, this.clock, this.seed);
    account.startSteps = stepsOf(name);
    account.startLevel = startLevelOf(name);
    account.isGm = hasTag(name, 'gm');
    account.mayCheat = hasTag(name, 'cheat');
    account.hasLightLogin = hasTag(name, 'light');
    return account;
  }

  private forgetIdle(): void {
    for (const [name, account] of this.byName) {
      const isInTheWay = this.byName.size >= MAX_ACCOUNTS && !account.isOnline;
      if (isInTheWay || account.idleSeconds > IDLE_SECONDS) this.byName.delete(name);
    }
  }
}
