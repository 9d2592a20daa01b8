import {
  type ReactNode,
  type Ref,
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { countRowsInView } from '../../../ui/list/countRowsInView';
import { useIsSeen } from '../../../ui/page/Kept';
import styles from './HistoryList.module.css';

/* In CSS pixels. */
/** Within this distance of its end, the list follows new rows. */
const END = 40;
/** Rows are rendered up to this distance beyond the view. */
const REACH = 800;
/** Rows beyond this distance are removed, many at once, because that takes as long as rendering a few. */
const FAR = 4000;

/* In rem. */
/** The height of a message with one line. Only notes are lower. */
const ROW = 1.85;
/** The least height of the title and the input together. */
const BARS = 3.2;

/** Rendering many rows at once would block a slow phone. */
const ROWS_AT_ONCE = 3;
/** Older rows load when only this many are left above the view. */
const ROWS_AHEAD = 40;

/** A new list renders only the rows in the view until its page has slid in, or until the reader scrolls. */
const SETTLING_MS = 300;

export interface HistoryListHandle {
  scrollToEnd(): void;
}

interface Props<Row> {
  /** The oldest first. */
  readonly rows: readonly Row[];
  readonly getKey: (row: Row) => string;
  /** Called when the first row is near. */
  readonly onBeginning: () => void;
  readonly ref: Ref<HistoryListHandle>;
  readonly children: (row: Row) => ReactNode;
}

/** The rendered rows. */
interface Part {
  /** The first row after them and its index, or undefined if they reach the end. */
  readonly next?: { readonly key: string; readonly place: number } | undefined;
  readonly count: number;
  /** The height of the space that replaces the rows after them, if it is already known. */
  readonly space?: number | undefined;
}

const lastRows = (): Part => ({ count: countRowsInView(ROW, BARS) });

/**
 * A long list that starts at its end. Its content is aligned to the lower edge. Rows therefore stay in place when older
 * ones are added or the keyboard opens.
 *
 * Only rows near the view are rendered. An empty space replaces the newer ones. It absorbs changes of height below the
 * view.
 */
export const HistoryList = <Row,>({ rows, getKey, onBeginning, ref, children }: Props<Row>) => {
  const [part, setPart] = useState(lastRows);
  const [hasSettled, setHasSettled] = useState(false);
  const last = rows.at(-1);
  const lastKey = last === undefined ? undefined : getKey(last);
  const [knownKey, setKnownKey] = useState(lastKey);
  if (knownKey !== lastKey) {
    setKnownKey(lastKey);
    // Keeps the first rendered row when others arrive: removing a high one would move the view.
    const known = rows.findIndex((row) => getKey(row) === knownKey);
    const added = known < 0 ? 0 : rows.length - 1 - known;
    if (!part.next) setPart({ ...part, count: part.count + added });
  }
  const found = part.next ? rows.findIndex((row) => getKey(row) === part.next?.key) : rows.length;
  const end = found < 0 ? Math.min(part.next?.place ?? 0, rows.length) : found;
  const start = Math.max(0, end - part.count);

  const box = useRef<HTMLDivElement>(null);
  const list = useRef<HTMLUListElement>(null);
  const space = useRef<HTMLDivElement>(null);
  const isAtEnd = useRef(true);
  /** A row in the view, and its distance from the end of the content at the last rendering. */
  const anchor = useRef<{ readonly row: Element; readonly place: number }>(undefined);
  /** The distances of the rendered rows from the end of the content. */
  const rendered = useRef({ top: 0, bottom: 0 });

  const renderRows = (from: number, to: number, height = part.space) => {
    const next = rows[to];
    const after = next && { key: getKey(next), place: to };
    setPart({ next: after, count: to - from, space: height });
  };

  /** Finds the first rendered row that ends below a place on the screen. */
  const findRow = (place: number) => {
    const items = list.current?.children ?? [];
    let first = 0;
    for (let last = items.length; first < last; ) {
      const middle = (first + last) >> 1;
      if ((items[middle]?.getBoundingClientRect().bottom ?? 0) > place) last = middle;
      else first = middle + 1;
    }
    return { row: items[first], index: first };
  };

  /** Removes rows far below. The space grows in the same step, so that the end of the content stays in place. */
  const renderOlder = (from: number, bottomOfView: number) => {
    const { row, index } = findRow(bottomOfView + 2 * REACH);
    const content = space.current?.getBoundingClientRect();
    if (!row || !content) renderRows(from, end);
    else renderRows(from, start + index, content.bottom - row.getBoundingClientRect().top);
  };

  /** Renders rows that come near the view, and removes those far away on the other side. */
  const follow = useEffectEvent(() => {
    const view = box.current;
    if (!view?.clientHeight) return;
    if (start < ROWS_AHEAD) onBeginning();
    const above = rendered.current.top - (view.clientHeight - view.scrollTop);
    const below = -view.scrollTop - rendered.current.bottom;
    if (start > 0 && above < REACH) {
      const from = Math.max(0, start - ROWS_AT_ONCE);
      if (below > FAR) renderOlder(from, view.getBoundingClientRect().bottom);
      else renderRows(from, end);
    } else if (end < rows.length && below < REACH) {
      const top = view.getBoundingClientRect().top - 2 * REACH;
      const far = above > FAR ? findRow(top).index : 0;
      renderRows(start + far, Math.min(rows.length, end + ROWS_AT_ONCE));
    } else if (isAtEnd.current && above > FAR) {
      renderRows(start + findRow(view.getBoundingClientRect().top - 2 * REACH).index, end);
    }
  });

  /** Keeps the rows in place on the screen when something changes below them. */
  const hold = () => {
    const view = box.current;
    const content = space.current?.getBoundingClientRect();
    if (!view?.clientHeight || !space.current || !list.current || !content) return;
    const findPlace = (row: Element) => content.bottom - row.getBoundingClientRect().top;
    const held = anchor.current?.row.isConnected ? anchor.current : undefined;
    const change = held ? findPlace(held.row) - held.place : 0;
    const { row } = findRow(view.getBoundingClientRect().top - change);
    const place = row && findPlace(row);
    const top = findPlace(list.current);
    const isWhole = end === rows.length;
    const height = isWhole ? 0 : Math.max(0, content.height - change);
    const growth = height - content.height;
    if (Math.abs(growth) > 0.1) space.current.style.height = `${height}px`;
    if (isAtEnd.current && isWhole) view.scrollTop = 0;
    else if (Math.abs(change + growth) > 0.1) view.scrollTop -= change + growth;
    anchor.current = row && place !== undefined ? { row, place: place + growth } : undefined;
    rendered.current = { top: top + growth, bottom: height };
  };
  // Renders again when the page is uncovered, because a hidden list can't be measured.
  useIsSeen();
  useLayoutEffect(hold);
  useEffect(() => {
    const timer = setTimeout(() => setHasSettled(true), SETTLING_MS);
    return () => clearTimeout(timer);
  }, []);
  useEffect(() => {
    const { clientHeight = 0, scrollTop = 0 } = box.current ?? {};
    if (hasSettled || scrollTop || rendered.current.top < clientHeight) follow();
  });

  useImperativeHandle(ref, () => ({
    scrollToEnd() {
      isAtEnd.current = true;
      if (end < rows.length) setPart(lastRows());
      else if (box.current) box.current.scrollTop = 0;
    },
  }));

  return (
    <div
      className={styles.box}
      onScroll={({ currentTarget }) => {
        isAtEnd.current = end === rows.length && currentTarget.scrollTop > -END;
        follow();
      }}
      ref={box}
    >
      <div>
        <ul ref={list}>
          {rows.slice(start, end).map((row) => (
            <li key={getKey(row)}>{children(row)}</li>
          ))}
        </ul>
        <div ref={space} style={{ height: part.space }} />
      </div>
    </div>
  );
};
