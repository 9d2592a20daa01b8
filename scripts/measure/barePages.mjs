import { mkdirSync, rmSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { build } from 'vite';

/** React pages without anything else, to compare the client with. They render the same number of elements. */
const files = {
  'index.html': '<div id="root"></div><script type="module" src="./start.jsx"></script>',
  'start.jsx': `
    import { createRoot } from 'react-dom/client';
    createRoot(document.getElementById('root')).render(<nav><button>首页</button></nav>);`,

  'panel.html': '<div id="root"></div><script type="module" src="./panel.jsx"></script>',
  'panel.css': `
    body { margin: 0; font: 16px system-ui }
    header { position: sticky; top: 0; background: #b93028; color: #fff }
    fieldset { margin: 0; border: 0; border-top: 1px solid #ccc }
    fieldset div { display: grid; grid-template-columns: repeat(5, 64px); justify-content: center }
    button { height: 52px; border: 0; background: none; font: inherit }
    button span { display: grid; place-items: center; height: 44px; width: 44px; border: 1px solid #ccc; border-radius: 50% }
    button[aria-pressed=true] span { background: #b93028; color: #fff }
    footer { position: sticky; bottom: 0; background: #333; color: #fff }`,
  'panel.jsx': `
    import { useState } from 'react';
    import { createRoot } from 'react-dom/client';
    import './panel.css';
    const places = ['冠军', '亚军', '季军', '第四名', '第五名', '第六名', '第七名', '第八名', '第九名', '第十名'];
    const numbers = ['01', '02', '03', '04', '05', '06', '07', '08', '09', '10'];
    const Panel = () => {
      const [ticked, setTicked] = useState([]);
      const toggle = (bar) =>
        setTicked(ticked.includes(bar) ? ticked.filter((other) => other !== bar) : [...ticked, bar]);
      return (
        <>
          <header><h1>赛车</h1></header>
          {places.map((place) => (
            <fieldset aria-label={place} key={place}>
              {place}
              {['全', '大', '小', '单', '双', '清'].map((tool) => (
                <button key={tool} type="button"><span>{tool}</span></button>
              ))}
              <div>
                {numbers.map((number) => (
                  <button
                    aria-pressed={ticked.includes(place + number)}
                    key={number}
                    onClick={() => toggle(place + number)}
                    type="button"
                  >
                    <span>{number}</span>
                  </button>
                ))}
              </div>
            </fieldset>
          ))}
          <footer>{ticked.length}注</footer>
        </>
      );
    };
    const Home = () => {
      const [isOpen, setIsOpen] = useState(false);
      return isOpen ? <Panel /> : <button onClick={() => setIsOpen(true)}>赛车</button>;
    };
    createRoot(document.getElementById('root')).render(<Home />);`,
};

export const buildBarePages = async (outDir) => {
  const root = join(process.cwd(), 'node_modules/.measure');
  rmSync(root, { recursive: true, force: true });
  mkdirSync(root, { recursive: true });
  for (const [name, text] of Object.entries(files)) writeFileSync(join(root, name), text);
  const input = [join(root, 'index.html'), join(root, 'panel.html')];
  await build({
    root,
    configFile: false,
    logLevel: 'error',
    oxc: { jsx: { runtime: 'automatic' } },
    build: { outDir, rollupOptions: { input } },
  });
};
