import styles from './OpenCode.module.css';

const pips = [
  'M30 30h0',
  'M18 18h0M42 42h0',
  'M16 16h0M30 30h0M44 44h0',
  'M19 19h0M41 19h0M19 41h0M41 41h0',
  'M17 17h0M43 17h0M30 30h0M17 43h0M43 43h0',
  'M20 15h0M40 15h0M20 30h0M40 30h0M20 45h0M40 45h0',
];

/** One face of a die. */
export const OpenCodeK3 = ({ code }: { readonly code: number }) => {
  const path = pips[code - 1];
  return (
    <svg
      role="img"
      aria-label={path ? String(code) : 'err'}
      className={styles.die}
      data-red={code === 1 || code === 4}
      viewBox="0 0 60 60"
    >
      <rect x="1.5" y="1.5" width="57" height="57" rx="12" />
      {path && <path d={path} strokeWidth={code === 1 ? 13 : undefined} />}
    </svg>
  );
};
