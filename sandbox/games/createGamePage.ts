/**
 * A page that stands in for every outside game. It shows the wallet's balance, can win or lose a round, and posts the
 * messages that real games send when the member leaves.
 */
export const createGamePage = (name: string, token: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${name}</title>
<style>
  body { font: 17px/1.6 system-ui, sans-serif; margin: 0; min-height: 100vh; display: grid; place-content: center; gap: 16px; text-align: center; background: #1d3a36; color: #fff }
  h1 { font-size: 20px; margin: 0 }
  output { display: block; font-size: 34px; font-weight: 600; font-variant-numeric: tabular-nums }
  button { font: inherit; min-height: 48px; padding: 0 22px; border: 0; border-radius: 8px }
</style>
<h1>${name}</h1>
<div>余额<output>...</output></div>
<p role="status">每局10元</p>
<div><button data-round="won">赢一局</button> <button data-round="lost">输一局</button></div>
<button onclick="parent.postMessage('backHome', '*')">返回大厅</button>
<script>
  // Like real games, stays blank in a frame without storage.
  localStorage.lastVisit = Date.now();
  const call = async (round) => {
    const answer = await fetch('/sandbox/play?token=${token}' + (round ? '&round=' + round : ''), { method: 'POST' });
    const text = await answer.text();
    if (answer.ok) document.querySelector('output').textContent = JSON.parse(text);
    else document.querySelector('p').textContent = text;
  };
  for (const button of document.querySelectorAll('[data-round]'))
    button.onclick = () => call(button.dataset.round);
  const follow = () => call().catch(() => {}).then(() => setTimeout(follow, 1000));
  follow();
</script>`;
