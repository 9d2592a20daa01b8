import { useEffect, useState } from 'react';
import { useLoad } from '../useLoad';

const timeLimit = 30_000;

/** A page, which may work only once unless it `isRepeatable`, or a document as the server sent it. */
type Source =
  { readonly address: string; readonly isRepeatable?: boolean } | { readonly html: string };

/** A frame tells nobody that its page couldn't be fetched, so the same address is asked for beside it. */
const checkAddress = async (address: string) => {
  const rest = new AbortController();
  const answer = await fetch(address, { mode: 'no-cors', signal: rest.signal });
  rest.abort();
  if (answer.type !== 'opaque' && !answer.ok) throw new Error(`Status ${answer.status}`);
};

/**
 * Steers a `WebFrame`: another source loads at once, `reload` begins anew with the same one. That a page can't be
 * fetched is told at once if it `isRepeatable`. Any other address is asked for exactly once, and can only be late.
 */
export const useWebFrame = (source: Source) => {
  const content = 'html' in source ? source.html : source.address;
  const [load, setLoad] = useState({ content, count: 0, hasArrived: false, isLate: false });
  const { count, hasArrived, isLate } = load;
  const reload = () => setLoad({ content, count: count + 1, hasArrived: false, isLate: false });
  if (load.content !== content) reload();

  useEffect(() => {
    const timer = setTimeout(
      () => setLoad((now) => (now.count === count ? { ...now, isLate: true } : now)),
      timeLimit,
    );
    return () => clearTimeout(timer);
  }, [count]);

  const check = useLoad(async () => {
    if ('address' in source && source.isRepeatable) await checkAddress(source.address);
  }, count);

  const findState = () => {
    if (check.error !== undefined) return 'failed';
    if (hasArrived && !check.isLoading) return 'shown';
    return isLate ? 'failed' : 'loading';
  };
  const state = findState();
  const finish = () => setLoad({ ...load, hasArrived: true });
  return { source, count, state, isLoading: state === 'loading', reload, finish };
};
