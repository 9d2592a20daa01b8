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
/** So far beyond the view rows are drawn; twice as far they are dropped. */
const REACH = 800;
/** Hardly any row is lower. */
const ROW = 70;
/** The title and the input take at least this from the screen. */
const BARS = 100;

/** Each drawing has its price, whatever comes in; many rows at once would hold up a slow phone. */
const ROWS_AT_ONCE = 6;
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
  /** Where the view was when it was last known. */
  const scrolled = useRef(0);
  /** How far above the end of the content each drawn row begins. */
  const heights = useRef<ReadonlyMap<Element, number>>(new Map());

  const draw = (from: number, to: number) => {
    const next = rows[to];
    setPart({ next: next && { key: getKey(next), place: to }, count: to - from });
  };

  /** Draws what comes near to the view, and drops then what is far from it at the other side. */
  const follow = useEffectEvent(() => {
    const view = box.current?.getBoundingClientRect();
    const drawn = list.current?.getBoundingClientRect();
    if (!view?.height || !drawn) return;
    if (start < ROWS_AHEAD) onBeginning();
    const countFar = (isFar: (row: DOMRect) => boolean) =>
      [...(list.current?.children ?? [])].filter((row) => isFar(row.getBoundingClientRect()))
        .length;
    if (start > 0 && drawn.top > view.top - REACH) {
      const far = countFar(({ top }) => top > view.bottom + 2 * REACH);
      draw(Math.max(0, start - ROWS_AT_ONCE), end - far);
    } else if (end < rows.length && drawn.bottom < view.bottom + REACH) {
      const far = countFar(({ bottom }) => bottom < view.top - 2 * REACH);
      draw(start + far, Math.min(rows.length, end + ROWS_AT_ONCE));
    }
  });

  /** Keeps the rows where they are on screen, whatever has changed below them. */
  const hold = () => {
    const view = box.current;
    const content = space.current?.getBoundingClientRect();
    if (!view?.clientHeight || !space.current || !content) return;
    const now = new Map(
      [...(list.current?.children ?? [])].map((item) => [
        item,
        content.bottom - item.getBoundingClientRect().top,
      ]),
    );
    // Where rows have gone and nothing stands in their place yet, the browser moves the view to the content's beginning.
    const present = view.scrollTop;
    const isMoved = present < view.clientHeight - view.scrollHeight + 2;
    const scrollTop = isMoved ? Math.min(present, scrolled.current) : present;
    const viewTop = view.clientHeight - scrollTop;
    const anchor = [...now.keys()].find(
      (item) => (heights.current.get(item) ?? Infinity) <= viewTop,
    );
    const change = anchor ? (now.get(anchor) ?? 0) - (heights.current.get(anchor) ?? 0) : 0;
    const isWhole = end === rows.length;
    const height = isWhole ? 0 : Math.max(0, content.height - change);
    const growth = height - content.height;
    if (growth !== 0) space.current.style.height = `${height}px`;
    scrolled.current = isAtEnd.current && isWhole ? 0 : scrollTop - change - growth;
    if (Math.abs(scrolled.current - present) > 0.1) view.scrollTop = scrolled.current;
    heights.current = new Map([...now].map(([item, place]) => [item, place + growth]));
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
        scrolled.current = currentTarget.scrollTop;
        isAtEnd.current = end === rows.length && scrolled.current > -END;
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
        <div ref={space} />
      </div>
    </div>
  );
};
