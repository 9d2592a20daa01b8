/*
 * Builds a development page that shows each file of the sections folder under a heading with its
 * name. The glob gives one loader per file, and each loader becomes a lazy component in its own
 * Suspense, so a slow section doesn't hold back the others.
 */
import { type ComponentType, lazy, Suspense } from 'react';
import { createRoot } from 'react-dom/client';
import { listenToHistory } from '../src/navigation/layers';
import { RouteHelper } from '../src/navigation/RouteHelper';
import { DialogHost } from '../src/ui/dialog/DialogHost';
import '../src/ui/look.css';
import styles from './controls.module.css';

// Every file in sections/ exports one component of its own name. "?only=Name" shows that one alone.
const modules = import.meta.glob<Record<string, ComponentType>>('./sections/*.tsx');
/**
 * Null without the parameter and empty for "?only=". Both are falsy, so both show every section.
 */
const only = new URLSearchParams(location.search).get('only');

const Missing = () => <p>Exports no component of its own name.</p>;

const sections = Object.entries(modules).map(([path, load]) => {
  // './sections/Betting.tsx' becomes 'Betting', which is also the export looked up below.
  const name = path.replace(/^.*\/|\.tsx$/g, '');
  return { name, Section: lazy(async () => ({ default: (await load())[name] ?? Missing })) };
});

const Controls = () => (
  <main className={styles.page}>
    {sections
      .filter(({ name }) => !only || only === name)
      .map(({ name, Section }) => (
        <section key={name} className={styles.section}>
          <h2>{name}</h2>
          <Suspense>
            <Section />
          </Suspense>
        </section>
      ))}
  </main>
);

listenToHistory();
// Dialogs belong to the page on which they open.
RouteHelper.pushWidget('MainApp');
const root = document.getElementById('root');
if (root)
  createRoot(root).render(
    <>
      <Controls />
      <DialogHost />
    </>,
  );
