import { useState } from 'react';
import { Button } from '../../src/ui/Button';
import { useWebFrame } from '../../src/ui/web/useWebFrame';
import { WebFrame } from '../../src/ui/web/WebFrame';
import styles from './WebFrames.module.css';

/** Games come from other sites. */
const site = location.origin.replace('//localhost', '//games.localhost');

const game = `<!doctype html>
<title>游戏</title>
<p></p>
<button onclick="parent.postMessage('backHome', '*')">返回大厅</button>
<a href="${site}/sandbox/game.html?name=PG">更多游戏</a>
<script>
  let reached = '什么也没有';
  try { reached = parent.document.title; } catch {}
  try { reached = localStorage.length; } catch {}
  document.querySelector('p').textContent = '能拿到的：' + reached;
</script>`;

const sources = {
  协议: { address: '/register/legalStatement.html', isRepeatable: true },
  大厅: { address: `${site}/sandbox/game.html?name=AG` },
  游戏: { html: game },
};

export const WebFrames = () => {
  const [name, setName] = useState<keyof typeof sources>('协议');
  const [message, setMessage] = useState('');
  const frame = useWebFrame(sources[name]);
  return (
    <>
      <div className={styles.buttons}>
        {(Object.keys(sources) as (keyof typeof sources)[]).map((next) => (
          <Button key={next} look="quiet" onClick={() => setName(next)}>
            {next}
          </Button>
        ))}
        <Button isBusy={frame.isLoading} look="outlined" onClick={frame.reload}>
          重新加载
        </Button>
      </div>
      <output aria-label="消息">{message}</output>
      <div className={styles.box}>
        <WebFrame
          frame={frame}
          title="网页"
          hearsAnySite={name === '游戏'}
          onMessage={setMessage}
        />
      </div>
    </>
  );
};
