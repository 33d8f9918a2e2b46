import { RoleLevelUpPanel } from '#city/hud/popups/RoleLevelUpPanel';
import { stage } from '#engine';
import { SimpleButton } from '#ui/widgets/SimpleButton';
import { shownIn } from './find';
import { until } from './game';
import { firstShown } from './generals';
import { settle } from './hud';
import { sendGm } from './property';
import { tap } from './screen';

/** Raises the player's level and taps the level-up panel away, on which new functions present themselves. */
export async function raiseTo(level: number): Promise<void> {
  sendGm(`set lvl ${level}`);
  await until(() => shownIn(stage, RoleLevelUpPanel).length > 0);
  await settle();
  tap(firstShown(SimpleButton, firstShown(RoleLevelUpPanel)));
}
