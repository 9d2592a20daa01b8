import { createGamePage } from './games/createGamePage';
import { activities } from './methods/content';
import { drawBanner } from './pictures/drawBanner';
import type { State } from './state/State';

/** A page or picture of the server. */
export interface Page {
  readonly type: string;
  readonly body: string | Buffer;
}

const escapeHtml = (text: string) =>
  text.replace(/[&<>"']/g, (character) => `&#${character.charCodeAt(0)};`);

const createPage = (title: string, body: string): Page => ({
  type: 'text/html',
  body: `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${escapeHtml(title)}</title>
<style>body{font:16px/1.7 sans-serif;margin:1em;color:#222}table{border-collapse:collapse;width:100%}td,th{border:1px solid #ddd;padding:.3em;text-align:center}button{font:inherit;padding:.6em 1.2em}</style>
<h1>${escapeHtml(title)}</h1>
${body}`,
});

const texts: Readonly<Record<string, readonly [title: string, text: string]>> = {
  '/register/legalStatement.html': ['用户协议', '这是演示环境的协议：余额仅供体验，没有任何价值。'],
  '/brokerage/explain.html': ['推荐礼金说明', '好友投注后，您按投注额的千分之五获得礼金。'],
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

/** The latest draws of a lottery, as many and in the order that the chart's settings say. */
const createTrend = (state: State, lotteryId: string, query: URLSearchParams): Page => {
  const lottery = state.draws.findLottery(lotteryId);
  const rows: string[] = [];
  const wanted = Math.min(120, Number(query.get('pageSize')) || 30);
  for (const draw of state.draws.listPast(lottery)) {
    const balls = state.draws.findOpenCode(draw);
    if (balls) rows.push(`<tr><td>${draw.shortExpect}<td>${balls.join(' ')}`);
    if (rows.length >= wanted) break;
  }
  if (query.get('orderBy') !== 'DESC') rows.reverse();
  return createPage(
    `${lottery.name}走势图`,
    `<table><tr><th>期号<th>开奖号码${rows.join('')}</table>`,
  );
};

const createPicture = (index: number): Page | undefined => {
  const body = drawBanner(index);
  return body === undefined ? undefined : { type: 'image/svg+xml', body };
};

/** The pages that the client opens in a web view, at the least that shows something. */
export const findPage = (url: URL, state: State): Page | undefined => {
  const [, kind, id = ''] =
    /^\/(lottery\/trend|lottery\/activity|sandbox\/pictures)\/(\d+)\.(?:html|svg)$/.exec(
      url.pathname,
    ) ?? [];
  if (kind === 'lottery/trend') return createTrend(state, id, url.searchParams);
  if (kind === 'sandbox/pictures') return createPicture(Number(id));
  if (kind === 'lottery/activity') {
    const [title, text] = activities[Number(id) - 1] ?? ['活动已结束', ''];
    return createPage(title, `<p>${text}</p>`);
  }
  if (url.pathname === '/sandbox/game.html') {
    const name = escapeHtml(url.searchParams.get('name') ?? '');
    const token = /^[\w-]*/.exec(url.searchParams.get('token') ?? '')?.[0] ?? '';
    return { type: 'text/html', body: createGamePage(url.origin, name, token) };
  }
  if (url.pathname === '/getChatImage.htm')
    return state.chat.pictures.find(url.searchParams.get('filePath') ?? '');
  const text = texts[url.pathname];
  return text && createPage(text[0], `<p>${text[1]}</p>`);
};
