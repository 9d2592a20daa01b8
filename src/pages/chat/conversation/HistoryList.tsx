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
import { useIsSeen } from '../../../ui/page/Kept';
import styles from './HistoryList.module.css';

/* In CSS pixels. */
/** So near to its end the list follows what is new. */
const END = 40;
/** So far beyond the view rows are drawn. */
const REACH = 800;
/** Rows that are further away are dropped, many at once: that costs as much as drawing a few. */
const FAR = 4000;
/** Hardly any row is lower. */
const ROW = 70;
/** The title and the input take at least this from the screen. */
const BARS = 100;

/** Each drawing has its price, whatever comes in; many rows at once would hold up a slow phone. */
const ROWS_AT_ONCE = 3;
/** So many rows before the first one is needed, the reader wants older ones. */
const ROWS_AHEAD = 40;

export interface HistoryListHandle {
  scrollToEnd(): void;
}

interface Props<Row> {
  /** The oldest first. */
  readonly rows: readonly Row[];
  readonly getKey: (row: Row) => string;
  /** Called when the reader comes near to the first row. */
  readonly onBeginning: () => void;
  readonly ref: Ref<HistoryListHandle>;
  readonly children: (row: Row) => ReactNode;
}

/** The rows that are drawn. */
interface Part {
  /** The first row after them, and where it was; none while they reach to the end. */
  readonly next?: { readonly key: string; readonly place: number } | undefined;
  readonly count: number;
  /** The height of the space in place of the rows after them, where it is known beforehand. */
  readonly space?: number | undefined;
}

const lastRows = (): Part => ({ count: Math.ceil((innerHeight - BARS) / ROW) });

/**
 * A long list that begins at its end. Its content hangs from the lower edge, so that nothing moves when older rows come
 * in above, when the keyboard opens or when something new is added. Only the rows around the view are drawn; in place of
 * newer ones stands an empty space, which takes up whatever would move the rows that are being read.
 */
export const HistoryList = <Row,>({ rows, getKey, onBeginning, ref, children }: Props<Row>) => {
  const [part, setPart] = useState(lastRows);
  const found = part.next ? rows.findIndex((row) => getKey(row) === part.next?.key) : rows.length;
  const end = found < 0 ? Math.min(part.next?.place ?? 0, rows.length) : found;
  const start = Math.max(0, end - part.count);

  const box = useRef<HTMLDivElement>(null);
  const list = useRef<HTMLUListElement>(null);
  const space = useRef<HTMLDivElement>(null);
  const isAtEnd = useRef(true);
  /** A row in the view, and how far above the end of the content it began when rows were last drawn. */
  const anchor = useRef<{ readonly row: Element; readonly place: number }>(undefined);
  /** Between which distances from the end of the content the drawn rows lie. */
  const drawn = useRef({ top: 0, bottom: 0 });

  const draw = (from: number, to: number, height = part.space) => {
    const next = rows[to];
    const after = next && { key: getKey(next), place: to };
    setPart({ next: after, count: to - from, space: height });
  };

  /** The first drawn row that ends below a place on the screen. */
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

  /** Drops rows far below. The space grows in the same step, or the end of the content would come nearer. */
  const drawOlder = (from: number, bottomOfView: number) => {
    const { row, index } = findRow(bottomOfView + 2 * REACH);
    const content = space.current?.getBoundingClientRect();
    if (!row || !content) draw(from, end);
    else draw(from, start + index, content.bottom - row.getBoundingClientRect().top);
  };

  /** Draws what comes near to the view, and drops then what is far from it at the other side. */
  const follow = useEffectEvent(() => {
    const view = box.current;
    if (!view?.clientHeight) return;
    if (start < ROWS_AHEAD) onBeginning();
    const above = drawn.current.top - (view.clientHeight - view.scrollTop);
    const below = -view.scrollTop - drawn.current.bottom;
    if (start > 0 && above < REACH) {
      const from = Math.max(0, start - ROWS_AT_ONCE);
      if (below > FAR) drawOlder(from, view.getBoundingClientRect().bottom);
      else draw(from, end);
    } else if (end < rows.length && below < REACH) {
      const top = view.getBoundingClientRect().top - 2 * REACH;
      const far = above > FAR ? findRow(top).index : 0;
      draw(start + far, Math.min(rows.length, end + ROWS_AT_ONCE));
    }
  });

  /** Keeps the rows where they are on screen, whatever has changed below them. */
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
    drawn.current = { top: top + growth, bottom: height };
  };
  useIsSeen();
  useLayoutEffect(hold);
  useEffect(() => follow());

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
