import { debugLog } from '../../device/debugLog';
import { ThirdGameAgApi } from '../../server/apis/ThirdGameAgApi';
import { ThirdGameBBliveApi } from '../../server/apis/ThirdGameBBliveApi';
import { ThirdGameChessGameApi } from '../../server/apis/ThirdGameChessGameApi';
import { ThirdGameIBOApi } from '../../server/apis/ThirdGameIBOApi';
import { ThirdGameJDBApi } from '../../server/apis/ThirdGameJDBApi';
import { ThirdGamePGGameApi } from '../../server/apis/ThirdGamePGGameApi';
import { ThirdGameSBOApi } from '../../server/apis/ThirdGameSBOApi';
import { store } from '../../store/store';
import { wait } from '../startUp/timeLimit';
import { renewBalance } from './balance';

/** What has to happen one after the other: a later step waits for the success of the one before. */
const atOnce: readonly (readonly (() => Promise<unknown>)[])[] = [
  [ThirdGameAgApi.checkOrCreateGameAccount, ThirdGameAgApi.transferCreditOutAg],
  [ThirdGameIBOApi.checkOrCreateGameAccount, ThirdGameIBOApi.withdraw],
  [ThirdGameBBliveApi.createSession, ThirdGameBBliveApi.transferOut],
  [ThirdGameChessGameApi.loginOrRegister, ThirdGameChessGameApi.transferOut],
];
const aSecondLater = [
  ThirdGamePGGameApi.transferOut,
  ThirdGameSBOApi.transferOut,
  ThirdGameJDBApi.transferOut,
];

/** The steps belong to one session: after a logout the next one would be refused as a login that has expired. */
const runChain = async (sid: string | undefined, steps: readonly (() => Promise<unknown>)[]) => {
  try {
    for (const step of steps) if (store.getState().authInfo?.sid === sid) await step();
  } catch (error) {
    debugLog(`Error: ${error instanceof Error ? error.name : ''}`);
  }
};

let returnedFor: string | undefined;

/**
 * Brings the balances of the outside games back to the main wallet, once for each session: the steps of a login may
 * run again while a game is being played.
 */
export const returnGameWallets = async (sid: string | undefined) => {
  if (sid === returnedFor) return;
  returnedFor = sid;
  await Promise.all([
    ...atOnce.map((steps) => runChain(sid, steps)),
    wait(1000).then(() => runChain(sid, aSecondLater)),
  ]);
  // What is on screen was asked for before the money was back.
  if (store.getState().authInfo?.sid === sid) renewBalance();
};
