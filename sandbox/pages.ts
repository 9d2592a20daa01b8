/*
 * Finds the page or picture that belongs to a URL. findPage tries the numbered pages, the chat
 * pictures, the game page and the fixed texts in this order, and the first answer wins. What is
 * left becomes a 404 page if it looks like HTML, or undefined so that the caller can go on. Most
 * pages share the HTML frame of createPage.
 */
import { createGamePage } from './games/createGamePage';
import { drawTrend } from './lottery/drawTrend';
import { explainPlayModes } from './lottery/explainPlayModes';
import { activities } from './methods/content';
import { drawBanner } from './pictures/drawBanner';
import type { State } from './state/State';

/** A page or picture of the server. */
export interface Page {
  /** 200 when absent. */
  readonly status?: number;
  readonly type: string;
  readonly body: string | Buffer;
}

/**
 * Replaces in a single pass, so the ampersand of a new reference is not escaped again; a double
 * quote becomes reference 34.
 */
const escapeHtml = (text: string) =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

/**
 * Escapes the title but inserts the body as it is, so callers must pass finished HTML.
 */
const createPage = (title: string, body: string): Page => ({
  type: 'text/html',
  body: `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<style>body{margin:1em;background:#fff;color:#1c1d21;font:16px/1.6 system-ui,sans-serif}h1{margin:0;font-size:1.2em}h2{margin:1.5em 0 .3em;padding-top:1em;border-top:1px solid #e4e3e9;font-size:1.1em}dl,dd{margin:0 0 .6em;color:#4f5159}dt{color:#1c1d21;font-weight:600}button{font:inherit;padding:.6em 1.2em}</style>
<h1>${escapeHtml(title)}</h1>
${body}`,
});

/**
 * Keyed by the whole path, unlike the numbered pages, which are keyed by folder.
 */
const texts: Readonly<Record<string, readonly [title: string, text: string]>> = {
  '/register/legalStatement.html': ['用户协议', '这是演示环境的协议：余额仅供体验，没有任何价值。'],
  '/brokerage/explain.html': ['推荐礼金说明', '好友投注后，您按投注额的百分之一获得礼金。'],
  '/redpacket/rule/normal.html': [
    '普通红包规则',
    '金额随机分成若干份，先到先得；到时未领完的金额自动退回。',
  ],
  '/redpacket/rule/cattle.html': [
    '牛牛红包规则',
    '领到的金额只用来比大小：末位数字越大越好，0为牛牛，同点庄家胜。发包人坐庄，各家与庄家按红包金额除以对家人数结算，牛牛3倍，牛七至牛九2倍，其余1倍。发包和领包时按最高倍数预留余额，结算后退回。',
  ],
  '/redpacket/rule/thunder.html': [
    '扫雷红包规则',
    '领到的金额末位数字与雷号相同即为中雷，须按红包金额乘以赔率赔给发包人。余额不足赔付时不能领取。发包人不能领取自己的扫雷红包。',
  ],
};

const createPicture = (index: number): Page | undefined => {
  const body = drawBanner(index);
  // Without a banner there is no page, and findPage goes on to its later cases.
  return body === undefined ? undefined : { type: 'image/svg+xml', body };
};

/** Pages with a numeric id, by their folder. */
const numbered: Readonly<Record<string, (id: number, state: State, url: URL) => Page | undefined>> =
  {
    '/lottery/trend': (id, { draws }, { searchParams }) => ({
      type: 'text/html',
      body: drawTrend(draws, draws.findLottery(id), searchParams),
    }),
    '/lottery/playinstruction': (id, { draws, clock }) => {
      const lottery = draws.findLottery(id);
      return createPage(`${lottery.name}玩法说明`, explainPlayModes(lottery, clock.now()));
    },
    '/lottery/activity': (id) => {
      // Ids count from 1, so id 1 reads index 0. Id 0 or one past the end shows the notice that
      // the activity is over, not a 404.
      const [title, text] = activities[id - 1] ?? ['活动已结束', ''];
      return createPage(title, `<p>${text}</p>`);
    },
    '/sandbox/pictures': createPicture,
  };

/** Served by the client itself. */
const clientPages = ['/index.html', '/frame.html', '/dev/controls.html'];

/** Returns a page that the client opens in a web view. */
export const findPage = (url: URL, state: State): Page | undefined => {
  const { pathname, searchParams } = url;
  // The folder reaches to the last slash: /lottery/trend/1033.html gives '/lottery/trend' and
  // '1033'. Without a match the folder is empty, no entry is found, and the optional call skips
  // its arguments, so Number(id) is not reached.
  const [, folder = '', id] = /^(.+)\/(\d+)\.(?:html|svg)$/.exec(pathname) ?? [];
  const page = numbered[folder]?.(Number(id), state, url);
  if (page) return page;
  const picture =
    pathname === '/getChatImage.htm' &&
    state.chat.pictures.find(searchParams.get('filePath') ?? '');
  if (picture) return picture;
  if (pathname === '/sandbox/game.html') {
    const name = escapeHtml(searchParams.get('name') ?? '');
    // Keeps the leading letters, digits, underscores and hyphens: 'ab-1?x' gives 'ab-1'. The
    // pattern also matches nothing, which gives an empty token.
    const token = /^[\w-]*/.exec(searchParams.get('token') ?? '')?.[0] ?? '';
    // The token is checked before the game page is built; a refused one gets a normal page with a
    // notice.
    if (!state.plays.open(token)) return createPage('链接已失效', '<p>请重新进入游戏。</p>');
    return { type: 'text/html', body: createGamePage(name, token) };
  }
  const text = texts[pathname];
  if (text) return createPage(text[0], `<p>${text[1]}</p>`);
  // Without an answer here, the client would be shown within the client.
  const isMissing = /\.html?$/.test(pathname) && !clientPages.includes(pathname);
  // Undefined leaves the client's own pages and paths such as scripts to the caller.
  return isMissing ? { ...createPage('页面不存在', ''), status: 404 } : undefined;
};
