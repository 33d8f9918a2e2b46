import { signedUrl } from '#sdk/SignUtil';
import type { HostPage, StartParameters } from './HostPage';
import { textOf } from './platform';

/** The steps before the programs run, numbered in one row with theirs. */
export const PageStep = {
  OPEN: 1,
  LOAD_SDK_LIBS: 2,
  LOAD_SDK: 3,
  LOAD_ENGINE: 20,
  LOAD_FILE_TIME: 30,
  LOAD_GAME_MAIN: 40,
} as const;

/** Sends steps and loading times to the operator. A report that fails is lost: the game never waits for one. */
export function makeReports(parameters: StartParameters): Pick<HostPage, 'reportStep' | 'reportLoadingTime'> {
  const who = ['pf_id', 'channel_id', 'sub_channel_id', 'user_name'].map((name) => [name, textOf(parameters[name])]);
  const send = (address: unknown, key: unknown, fields: Record<string, string | number>) => {
    if (!address) return;
    const service = { address: textOf(address), key: textOf(key) };
    const url = signedUrl(service, { ...Object.fromEntries(who), ...fields }, String(Math.floor(Date.now() / 1000)));
    // A reply that nobody reads keeps its request open.
    fetch(url, { mode: 'no-cors', cache: 'no-store' })
      .then((response) => response.text())
      .catch(() => {});
  };
  return {
    reportStep(step, player_id = '', srv_id = 0) {
      send(parameters.reportUrl, parameters.report_sing_key, { srv_id, player_id, step });
    },
    reportLoadingTime(type, ms, srv_id = 0) {
      send(parameters.reportLoadingTimeUrl, parameters.report_loading_time_sing_key, { srv_id, type, ms });
    },
  };
}
