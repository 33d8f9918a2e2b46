export type Sample = 'new' | 'rich' | 'norole' | 'guest';

/** The role that a copy of the sample comes with. `norole` creates its own; a guest gets one at each login. */
export const SAMPLE_ROLE_NAMES: Partial<Record<Sample, string>> = { new: '無名小將', rich: '中山靖王' };

const SAMPLES: readonly Sample[] = ['new', 'rich', 'norole', 'guest'];

/** `rich` and `rich~ab12` are copies of `rich`; a name that is no sample starts like `norole`. */
export function sampleOf(accountName: string): Sample {
  const [stem] = accountName.split('~');
  return SAMPLES.find((sample) => sample === stem) ?? 'norole';
}

/** Whether an account's name carries a tag: `rich~gm~ab12` has `gm`. */
export const hasTag = (accountName: string, tag: 'gm' | 'cheat' | 'light') =>
  accountName.split('~').slice(1).includes(tag);

/** The tutorial steps that an account's name gives as done: `new~steps0-2,5~ab12` has 0, 1, 2 and 5. */
export function stepsOf(accountName: string): number[] | undefined {
  const list = /~steps([\d,-]+)(~|$)/.exec(accountName)?.[1];
  return list?.split(',').flatMap((range) => {
    const [first, last = first] = range.split('-').map(Number);
    return MAIN_STEPS.filter((step) => step >= first && step <= last);
  });
}

/** The level that an account's name gives its role to start at: `new~level19~ab12`. */
export const startLevelOf = (accountName: string) => Number(/~level(\d+)(~|$)/.exec(accountName)?.[1]) || undefined;

export const MAIN_STEPS: readonly number[] = [...Array(21).keys()];
