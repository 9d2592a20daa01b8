/*
 * Opens games of outside providers straight from a row of buttons, with the login state and
 * balance beside them. Mounting runs the start-up steps, and the login button goes away once the
 * store says that someone is logged in. PageStack is rendered below the buttons.
 */
import { useEffect } from 'react';
import { PageStack } from '../../src/app/PageStack';
import { RuntimeData } from '../../src/device/RuntimeData';
import { ThirdGameUtils } from '../../src/pages/providers/shared/ThirdGameUtils';
import { OauthApi } from '../../src/server/apis/OauthApi';
import { reloadBalance } from '../../src/services/account/balance';
import { logIn } from '../../src/services/account/logIn';
import { continueStartUp } from '../../src/services/startUp/startUp';
import { useAppState } from '../../src/store/useAppState';
import { Button } from '../../src/ui/Button';
import styles from './Games.module.css';

/**
 * Each key is a button's text. Entries that need arguments are wrapped in arrows; the others are
 * handed over bare and are called without ThirdGameUtils as their this.
 */
const games = {
  AG: () => ThirdGameUtils.forwardGameAgGame('21'),
  BB: () => ThirdGameUtils.forwardGameBBliveGame({ uriMethod: 'LobbyUrl', activeSite: 'live' }),
  JDB: () => ThirdGameUtils.forwardGameJDBGame('8001'),
  JDB大厅: ThirdGameUtils.forwardGameJDBLobby,
  PG: () => ThirdGameUtils.forwardGamePGGameHTML(1),
  PG大厅: ThirdGameUtils.forwardGamePGLobby,
  皇冠体育: ThirdGameUtils.forwardIBOSport,
  SBO体育: ThirdGameUtils.forwardSBOSport,
};

/**
 * The order counts: the configuration is loaded before start-up continues, and the balance is
 * requested last. A failure in either awaited step skips what follows.
 */
const start = async () => {
  await RuntimeData.loadConfig();
  await continueStartUp();
  reloadBalance();
};

/**
 * The balance is reloaded only after logIn has received the answer. A rejected login reaches
 * neither.
 */
const logInAsMember = async () => {
  logIn(
    await OauthApi.login({
      userName: 'linxia',
      loginPassword: 'Play2027',
      captcha: '',
    }),
  );
  reloadBalance();
};

/** Every way to open an outside game, without its lobby. */
export const Games = () => {
  // The void drops the promise, because React accepts only a clean-up function or nothing from an
  // effect. The empty list runs it on mount alone.
  useEffect(() => void start(), []);
  const isLogin = useAppState((state) => state.isLogin);
  const balance = useAppState((state) => state.userBalance.amount);
  return (
    <>
      <output aria-label="余额">{balance}</output>
      <div className={styles.buttons}>
        {!isLogin && <Button onClick={logInAsMember}>登录</Button>}
        {Object.entries(games).map(([name, open]) => (
          <Button key={name} look="outlined" onClick={open}>
            {name}
          </Button>
        ))}
      </div>
      <div className={styles.pages}>
        <PageStack />
      </div>
    </>
  );
};
