// The loader: server list, bulletin and login view. The host page finds it by this name and starts it.
import { GameLoader } from '#core/loader/GameLoader';

window.GameLoader = GameLoader;
