import { useEffect, useState } from 'react';
import { useLoad } from '../useLoad';

const timeLimit = 30_000;

/**
 * The address of a page, or a document from the server. Set `isRepeatable` if the address can be requested more than
 * once.
 */
type Source =
  { readonly address: string; readonly isRepeatable?: boolean } | { readonly html: string };

/** Frames don't report failed requests, so this requests the same address separately. */
const checkAddress = async (address: string) => {
  const rest = new AbortController();
  const answer = await fetch(address, { mode: 'no-cors', signal: rest.signal });
  rest.abort();
  if (answer.type !== 'opaque' && !answer.ok) throw new Error(`Status ${answer.status}`);
};

/**
 * Controls a `WebFrame`. A new source loads at once; `reload` loads the present one again. Failures are reported at
 * once if the address `isRepeatable`. Otherwise it is requested only once, and a failure shows as a time-out.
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
