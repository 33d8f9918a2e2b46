/*
 * Answers the GM console: one request lists the commands, the other runs a typed line. Both draw
 * on the gm entries of the same rules, so the list and the lookup agree, and both check mayCommand
 * here on the server.
 */
import { C_GM_COMMAND, C_GM_LIST, M_GM_COMMAND, M_GM_LIST } from '#protocol';
import { type GmCommand, on, type Rules } from '../feature';
import type { Player } from '../Player';

const mayCommand = ({ account }: Player) => account.isGm || account.mayCheat;

const exampleOf = ({ cmd, example }: GmCommand) => [cmd, ...example].join(' ');

function catalogue(rules: readonly Rules[]) {
  return rules.flatMap(({ name, gm = [] }) =>
    gm.map((command) => ({ module: name, cmd: command.cmd, desc: command.desc, example: exampleOf(command) })),
  );
}

/** The answer is shown as marked-up text, so it never repeats what was typed. */
function execute(rules: readonly Rules[], player: Player, line: string): string {
  const words = line.trim().split(/\s+/);
  // Words that begin with a letter form the name: "open function 12" gives "open function" and
  // leaves 12 as the argument.
  const cmd = words.filter((word) => /^[a-z]/i.test(word)).join(' ');
  const command = rules.flatMap(({ gm = [] }) => gm).find((command) => command.cmd === cmd);
  if (!command) return '未知的GM命令';
  // Skips as many words as the name has, so the name must come first. In "open 12 function" the
  // word left over is "function", which becomes NaN and is refused below.
  const numbers = words.slice(cmd.split(' ').length).map(Number);
  const isWellFormed = numbers.every((number) => Number.isSafeInteger(number) && number >= 0);
  // The example also fixes how many arguments a command takes.
  if (!isWellFormed || numbers.length !== command.example.length) return `參數有誤，例如：${exampleOf(command)}`;
  // A command may return its own text; one that returns nothing gets the standard line.
  return command.run(player, ...numbers) ?? `執行成功：${[cmd, ...numbers].join(' ')}`;
}

/** The console's two requests; the commands come from each feature's `gm`. The client's own gate counts for nothing. */
export const gmRules: Rules = {
  name: 'gm',
  requests: [
    on(C_GM_LIST, (player, _request, game) => {
      player.send(M_GM_LIST.of({ cmdList: mayCommand(player) ? catalogue(game.rules) : [] }));
    }),
    on(C_GM_COMMAND, (player, { command }, game) => {
      player.send(
        M_GM_COMMAND.of({ result: mayCommand(player) ? execute(game.rules, player, command) : '沒有GM權限' }),
      );
    }),
  ],
};
