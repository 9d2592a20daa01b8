import type { ComponentType } from 'react';
import { createRoot } from 'react-dom/client';
import '../src/ui/look.css';
import styles from './controls.module.css';

// Every file in sections/ exports one component of its own name. "?only=Name" shows that one alone.
const modules = import.meta.glob<Record<string, ComponentType>>('./sections/*.tsx', {
  eager: true,
});
const only = new URLSearchParams(location.search).get('only');

const sections = Object.entries(modules).flatMap(([path, module]) => {
  const name = path.replace(/^.*\/|\.tsx$/g, '');
  const Section = module[name];
  return Section && (!only || only === name) ? [{ name, Section }] : [];
});

const Controls = () => (
  <main className={styles.page}>
    {sections.map(({ name, Section }) => (
      <section key={name} className={styles.section}>
        <h2>{name}</h2>
        <Section />
      </section>
    ))}
  </main>
);

const root = document.getElementById('root');
if (root) createRoot(root).render(<Controls />);
