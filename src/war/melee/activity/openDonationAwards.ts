import { singleton } from '#core/lib/singleton';
import { MeleeManager } from '../MeleeManager';
import { MeleeStrikeAwardPanel } from './MeleeStrikeAwardPanel';

/** Shows what the rankings of the donation earn, the countries' first. */
export function openDonationAwards(): void {
  const { donateCountryAwardList, donatePlayerAwardList } = MeleeManager.getInstance();
  const panel = singleton(MeleeStrikeAwardPanel);
  panel.open();
  panel.setData(donateCountryAwardList, donatePlayerAwardList);
}
