import { useEffect, useState } from 'react';

const timeLimit = 30_000;

/** An address, which may work only once, or a document as the server sent it. */
type Source = { readonly address: string } | { readonly html: string };

interface Load {
  readonly content: string;
  readonly count: number;
  readonly state: 'loading' | 'late' | 'shown';
}

/**
 * Steers a `WebFrame`: another source loads at once, `reload` begins anew with the same one. Each load asks for its
 * address exactly once. A frame tells nobody that its page couldn't be fetched: all there is to know is that it is late.
 */
export const useWebFrame = (source: Source) => {
  const content = 'html' in source ? source.html : source.address;
  const [load, setLoad] = useState<Load>({ content, count: 0, state: 'loading' });
  const { count, state } = load;
  const reload = () => setLoad({ content, count: count + 1, state: 'loading' });
  if (load.content !== content) reload();

  useEffect(() => {
    if (state !== 'loading') return;
    const timer = setTimeout(
      () => setLoad((now) => (now.count === count ? { ...now, state: 'late' } : now)),
      timeLimit,
    );
    return () => clearTimeout(timer);
  }, [count, state]);

  const finish = () => setLoad({ ...load, state: 'shown' });
  return { source, count, state, isLoading: state === 'loading', reload, finish };
};
