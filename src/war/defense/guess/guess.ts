/*
 * Registers the guessing game with the program: its controller, two configuration tables, its
 * texts and an opener for each screen. Both tables go to the shared manager, which parses them and
 * also hands out the questions. Manager and panels are looked up inside the functions, so the
 * declaration itself asks for none of them.
 */
import type { Feature } from '#core/app/Feature';
import { singleton } from '#core/lib/singleton';
import { DefenseGuessAwardPanel } from './DefenseGuessAwardPanel';
import { DefenseGuessBettingAlert } from './DefenseGuessBettingAlert';
import { DefenseGuessController } from './DefenseGuessController';
import { DefenseGuessManager } from './DefenseGuessManager';
import { DefenseGuessMapPanel } from './DefenseGuessMapPanel';
import { DefenseGuessPanel } from './DefenseGuessPanel';
import { texts } from './guessTexts';

/** The guessing game on the outcome of the city defense. Its screens open for a player who may fight, too. */
export const guess: Feature = {
  controllers: [DefenseGuessController],
  tables: {
    guess: (table) => DefenseGuessManager.getInstance().parseConfigData(table),
    guess_award: (table) => DefenseGuessManager.getInstance().parseConfigAwardData(table),
  },
  texts,
  screens: {
    defenseGuess: () => singleton(DefenseGuessPanel).open(),
    defenseGuessAward: () => singleton(DefenseGuessAwardPanel).open(),
    defenseGuessMap: () => singleton(DefenseGuessMapPanel).open(),
    defenseGuessBet() {
      // The bet opens on the first answer of the first question of type 1, so that list must be
      // filled by then.
      const [question] = DefenseGuessManager.getInstance().getGuessListByType(1);
      DefenseGuessBettingAlert.show(question.answer[0], question.id);
    },
  },
};
