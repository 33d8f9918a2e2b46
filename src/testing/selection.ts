import { vi } from 'vitest';
import { PrepFightBaseFrame } from '#battle/prebattle/PrepFightBaseFrame';
import type { PrepFightItem } from '#battle/shared/PrepFightItem';
import { PrepFightShowItem } from '#battle/shared/PrepFightShowItem';
import { CityMapManager } from '#city/cityMap/CityMapManager';
import { EventName } from '#core/app/EventName';
import type { PrepFightOpening } from '#core/app/events/battle';
import { GameDispatcher } from '#core/app/GameDispatcher';
import { SocketProxy } from '#core/net/SocketProxy';
import { stage } from '#engine';
import { C_SYS_PING } from '#protocol';
import { Alert } from '#ui/base/Alert';
import { Message } from '#ui/base/Message';
import { ZorScroller } from '#ui/base/ZorScroller';
import { buttonLabelled, shownIn } from './find';
import { enterHud, settle } from './hud';
import { tap } from './screen';

/** Five of the rich player's generals who may go to war together, and a second form of the second. */
export const FIVE = [1001, 1004, 1010, 1002, 1007];
export const TWIN = 5000004;

/** The army selection on the screen, as a player works it. */
export const selection = {
  async open(battleType: number, opening: Omit<PrepFightOpening, 'battleType'> = {}): Promise<void> {
    GameDispatcher.getInstance().emit(EventName.OPEN_PREP_FIGHT_SELECT_PANEL, { battleType, ...opening });
    await settle();
  },
  get panel(): PrepFightBaseFrame {
    return shownIn(stage, PrepFightBaseFrame)[0];
  },
  get isOpen(): boolean {
    return this.panel !== undefined;
  },
  get list(): ZorScroller<PrepFightItem> {
    return shownIn(this.panel, ZorScroller<PrepFightItem>)[0];
  },
  get listed(): number[] {
    return this.list.items.map(({ id }) => id);
  },
  /** The filled slots; the adviser's comes first. */
  get slots(): PrepFightShowItem[] {
    return shownIn(this.panel ?? stage, PrepFightShowItem).filter((slot) => slot.masterId > 0);
  },
  get chosen(): number[] {
    return this.slots.map((slot) => slot.masterId);
  },
  /** Scrolls to it. */
  cellOf(generalId: number): PrepFightItem {
    const index = this.listed.indexOf(generalId);
    this.list.scrollToIndex(index);
    const cell = this.list.getItemByIndex(index);
    if (!cell) throw new Error(`General ${generalId} is not listed`);
    return cell;
  },
  pick(...generalIds: number[]): void {
    for (const id of generalIds) tap(this.cellOf(id));
  },
  tapAdviser(): void {
    tap(this.panel.localToStage(this.panel.width - 895, 555));
  },
  /** Or sweeps: both buttons have the same place. */
  confirm(): void {
    tap(this.panel.gBtnFight);
  },
  close(): void {
    tap(this.panel.gBtnClose ?? this.panel);
  },
  async answer(label: string): Promise<void> {
    await settle();
    tap(buttonLabelled(Alert.getInstance(), label));
  },
};

/** Enters the world with all slots open. From then on only pings reach the server: `sent` and `told` record. */
export async function enterForSelection() {
  await enterHud();
  vi.spyOn(CityMapManager.getInstance(), 'getCityIdIsPass').mockReturnValue(true);
  const sent: object[] = [];
  const told: string[] = [];
  const socket = SocketProxy.getInstance();
  const send = socket.send.bind(socket);
  vi.spyOn(socket, 'send').mockImplementation((message) => {
    if (message instanceof C_SYS_PING) return send(message);
    sent.push(message);
    return true;
  });
  vi.spyOn(Message, 'show').mockImplementation((text) => void told.push(text ?? ''));
  return { sent, told };
}
