// Simulates the native shell: downloads card games, runs them above the client, and shows a menu above other games.
// Downloads last until the tab closes. Pictures for the album become downloads.
{
  const kept = 'shell.games';
  const cardGames = [0, 2, 4, 17, 15, 5, 11, 16, 7, 3, 6, 18, 9];
  // Maps a channel to its handlers, in order of registration.
  const listeners = new Map();

  const emit = (channel, event) => {
    for (const handle of listeners.get(channel) ?? []) handle(event);
  };
  const report = (event) => emit('com.tarn.game/event', event);

  // Session storage lasts as long as the tab. A new tab starts with [0], so game 0 counts as
  // downloaded.
  const readDownloads = () => JSON.parse(sessionStorage.getItem(kept) ?? '[0]');

  const downloadGame = (gameId) => {
    let percent = 0;
    // Adds 10 percent every 200 ms, so a download takes about 2 seconds.
    const timer = setInterval(() => {
      percent += 10;
      if (percent >= 100) {
        clearInterval(timer);
        // Stored before 100 percent is reported, so a listener that then asks for the status
        // already finds the game downloaded.
        sessionStorage.setItem(kept, JSON.stringify([...readDownloads(), gameId]));
      }
      report({ dataType: 'downloadPercent', gameId, percent });
    }, 200);
  };

  let screen;
  const leaveGame = () => {
    // Without a running game nothing is reported, so startGame sends gameStoped only when it
    // replaces one.
    if (!screen) return;
    screen.remove();
    screen = undefined;
    report({ dataType: 'gameStoped' });
  };
  const startGame = (token) => {
    leaveGame();
    screen = document.createElement('iframe');
    screen.title = '棋牌游戏';
    screen.src = `/sandbox/game.html?name=${encodeURIComponent('棋牌')}&token=${token}`;
    screen.style = 'position:fixed;inset:0;width:100%;height:100%;border:0;z-index:9';
    document.body.append(screen);
    report({ dataType: 'gameStarted' });
  };
  addEventListener('message', ({ source, data }) => {
    // Accepts the message only from the running game's own frame, as other windows can post here
    // too.
    if (source === screen?.contentWindow && data === 'backHome') leaveGame();
  });

  let menu;
  const toggleMenu = (state) => {
    // Removing the old menu first keeps a repeated 'show' from stacking two.
    menu?.remove();
    menu = undefined;
    if (state !== 'show') return;
    menu = document.createElement('div');
    menu.style = 'position:fixed;top:30%;right:0;z-index:9;display:grid';
    for (const [text, eventAction] of [
      ['退出', 'exist'],
      ['刷新', 'refresh'],
    ]) {
      const button = document.createElement('button');
      button.textContent = text;
      button.style = 'min-width:56px;min-height:44px;background:#353639;color:#fff';
      button.onclick = () => report({ dataType: 'floatButtonInMainActivityEvent', eventAction });
      menu.append(button);
    }
    document.body.append(menu);
  };

  const methods = {
    getHostServer: () => `${location.origin}/discovery`,
    getHostServer1: () => `${location.origin}/discovery1`,
    getHostServer2: () => `${location.origin}/discovery2`,
    getDeviceToken: () => 'shell',
    // In a new tab 12 of the 13 games need an update, all but game 0.
    checkEgretStatus: () =>
      cardGames.map((gameId) => ({ gameId, needUpdate: !readDownloads().includes(gameId) })),
    requestEgretGameBasicUpdate: () => downloadGame(0),
    // Without a token the call downloads the game, with one it opens the game page.
    startEgretGame: ([token, gameId]) => (token ? startGame(token) : downloadGame(gameId)),
    leaveEgretGame: leaveGame,
    // Only tells the client that the game has stopped; no frame is closed here.
    leavePGGame: () => emit('com.tarn.pggame/event', { dataType: 'pgGameStopped' }),
    toggleFloatMenuWithRefreshExist: toggleMenu,
    showGlobalAlert({ title, message, okCallbackAction }) {
      alert(`${title}\n${message}`);
      // The alert blocks until it is closed, so the callback is reported only after that.
      report({ dataType: 'globalAlertCallback', callback: okCallbackAction });
    },
    checkUpdate: () => ({
      needUpdate: 'false',
      versionString: '1.0.0',
      lastVersion: '1',
      filePath: '',
    }),
    shareNative: ({ shareText, shareUrl }) => alert(`${shareText}\n${shareUrl}`),
    openAppByPackageName: ({ packageName }) => alert(packageName),
    savePicture({ type, data }) {
      const link = document.createElement('a');
      link.href = `data:${type};base64,${data}`;
      link.download = '相册';
      link.click();
    },
  };

  globalThis.hostShell = {
    // Being async, it turns plain results into promises, and an unknown method into a rejection
    // rather than a throw.
    invoke: async (_channel, method, argument) => methods[method](argument),
    // Replaces the array instead of extending it, so a handler added during an event is first
    // called for the next one.
    listen: (channel, handle) =>
      listeners.set(channel, [...(listeners.get(channel) ?? []), handle]),
  };

  // Keeps the browser's login, which the first start of an installed app would drop.
  localStorage.isInstalled = 'true';
  const root = document.documentElement;
  // Keys are stored without the prefix: 'capacitor-storage_isInstalled' is read from
  // 'isInstalled', the key set above.
  const findKey = ({ prefixedKey }) => prefixedKey.replace('capacitor-storage_', '');
  const plugins = {
    App: {
      getInfo: () => ({ name: document.title, version: '1.0.0', build: '1' }),
      exitApp() {},
    },
    AppLauncher: {
      canOpenUrl: () => ({ value: true }),
      openUrl: ({ url }) => ({ completed: Boolean(open(url)) }),
    },
    Network: { getStatus: () => ({ connectionType: navigator.onLine ? 'wifi' : 'none' }) },
    // Desktop browsers can't turn, so the page only notes how it may.
    ScreenOrientation: {
      lock({ orientation }) {
        root.dataset.orientation = orientation;
      },
      unlock() {
        root.dataset.orientation = 'any';
      },
    },
    SecureStorage: {
      // Lists everything in local storage, including entries not written through this plugin, with
      // the requested prefix put in front.
      internalGetPrefixedKeys: ({ prefix }) => ({
        keys: Object.keys(localStorage).map((key) => prefix + key),
      }),
      internalGetItem: (item) => ({ data: localStorage.getItem(findKey(item)) }),
      internalSetItem: (item) => localStorage.setItem(findKey(item), item.data),
      internalRemoveItem: (item) => localStorage.removeItem(findKey(item)),
    },
    SystemBars: { show() {}, hide() {} },
  };
  // What Capacitor injects into the client's page.
  globalThis.androidBridge = {};
  // The headers are built from plugins, so a method added there is announced without further
  // change. In nativePromise each method's plain result becomes a promise.
  globalThis.Capacitor = {
    getPlatform: () => 'android',
    isNativePlatform: () => true,
    PluginHeaders: Object.entries(plugins).map(([name, methods]) => ({
      name,
      methods: [
        ...Object.keys(methods).map((method) => ({ name: method, rtype: 'promise' })),
        { name: 'addListener', rtype: 'callback' },
      ],
    })),
    nativePromise: async (plugin, method, options) => plugins[plugin][method](options),
    // Accepts addListener but never calls back, so these listeners get no events.
    nativeCallback: async () => '',
  };
}
