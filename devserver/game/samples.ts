export type Sample = 'new' | 'rich' | 'norole' | 'guest';

/** The role that a copy of the sample comes with. `norole` creates its own; a guest gets one at each login. */
export const SAMPLE_ROLE_NAMES: Partial<Record<Sample, string>> = { new: '無名小將', rich: '中山靖王' };

const SAMPLES: readonly Sample[] = ['new', 'rich', 'norole', 'guest'];

/** `rich` and `rich~ab12` are copies of `rich`; a name that is no sample starts like `norole`. */
export function sampleOf(accountName: string): Sample {
  const [stem] = accountName.split('~');
  return SAMPLES.find((sample) => sample === stem) ?? 'norole';
}
