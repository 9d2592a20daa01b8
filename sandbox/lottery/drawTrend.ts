/*
 * Renders the trend chart of a lottery as one HTML page that switches places with CSS alone. The
 * finished draws are read once, oldest first, and each place then gets its own lines, section and
 * radio button from them. Misses are counted over more draws than are shown, and the surplus rows
 * are cut off at the end. The radio inputs, the nav and the sections must stay siblings in this
 * order, because the selectors of showPlace reach only later siblings and pick them by position.
 */
import type { LotteryFamily } from '../../src/domain/lottery/LotteryFamily';
import type { Draws, Lottery } from '../state/Draws';
import { countMisses, totals } from './countMisses';

/**
 * Both fields are lists separated by spaces, and their order matters: the index of a place picks
 * the ball of a draw, and the index of a column is what a hit refers to.
 */
interface Chart {
  readonly places: string;
  readonly columns: string;
}

const digits = '0 1 2 3 4 5 6 7 8 9';

/** The tabs of a chart and the numbers in its columns. Mark Six balls are grouped by their last digit. */
const charts: Readonly<Record<LotteryFamily, Chart>> = {
  SSC: { places: '万位 千位 百位 十位 个位', columns: digits },
  FC3D: { places: '百位 十位 个位', columns: digits },
  B28: { places: '第一位 第二位 第三位', columns: digits },
  K3: { places: '第一骰 第二骰 第三骰', columns: '1 2 3 4 5 6' },
  B11x5: {
    places: '第一位 第二位 第三位 第四位 第五位',
    columns: '01 02 03 04 05 06 07 08 09 10 11',
  },
  PK10: {
    places: '冠军 亚军 季军 第四名 第五名 第六名 第七名 第八名 第九名 第十名',
    columns: '01 02 03 04 05 06 07 08 09 10',
  },
  HK6: {
    places: '正码一 正码二 正码三 正码四 正码五 正码六 特码',
    columns: digits.replaceAll(/\d/g, '$&尾'),
  },
};

/** The number of earlier draws used to count the misses of the first row. */
const LEAD = 60;

interface Row {
  readonly expect: string;
  readonly balls: readonly string[];
}

/** Oldest first. */
const listRows = (draws: Draws, lottery: Lottery, count: number): readonly Row[] => {
  // Draws without an open code are skipped and don't use up the count. The loop stops at the
  // newest draws it needs, so listPast has to give the newest first; the reverse at the end puts
  // the oldest first, as countMisses expects.
  const rows: Row[] = [];
  for (const draw of draws.listPast(lottery)) {
    const balls = draws.findOpenCode(draw);
    if (balls) rows.push({ expect: draw.shortExpect, balls });
    if (rows.length === count) break;
  }
  return rows.reverse();
};

/**
 * Lengths are in rem, which follows the width of the screen up to 540px. At that width 1rem is 540
 * / 10.8 = 50px, so a row of .78rem is 39px high.
 */
const style = `
html{font-size:calc(min(100vw,540px)/10.8)}
*{box-sizing:border-box}
body{display:flex;flex-direction:column;height:100vh;margin:0;background:#fff;color:#1c1d21;font:max(.33rem,11px)/1 system-ui,sans-serif;font-variant-numeric:tabular-nums}
input{position:absolute;opacity:0}
nav{display:flex;flex:none;overflow-x:auto;background:#e8e8e8;scrollbar-width:none}
nav::-webkit-scrollbar{display:none}
label{flex:1 0 auto;min-width:1.5rem;padding:0 .2rem;color:#4f5159;font-size:.42rem;line-height:max(1.17rem,44px);text-align:center}
section{display:none;flex:1;min-height:0;overflow:hidden auto;overscroll-behavior:contain}
.rising{flex-direction:column-reverse}
div{position:relative;flex:none;width:100%}
table{position:relative;width:100%;border-collapse:collapse;table-layout:fixed;text-align:center}
tr{height:.78rem}
th,td{padding:0;font-weight:400}
th:first-child{width:1.65rem;color:#4f5159}
td{color:#666872}
thead,tfoot{position:sticky;z-index:1;background:#efeef3}
thead{top:0}
tfoot{bottom:0}
thead th{font-size:max(.36rem,11px)}
tfoot tr{height:.68rem}
tfoot td{color:#1c1d21}
.fifth{box-shadow:inset 0 -.03rem #e4e3e9}
b{display:grid;place-items:center;width:.63rem;height:.63rem;margin:auto;border-radius:50%;background:#b93028;color:#fff;font-size:max(.38rem,11px);font-weight:600}
svg{position:absolute;top:.78rem;left:1.65rem;width:calc(100% - 1.65rem);fill:none;stroke:#b93028;stroke-width:.045rem;opacity:.4}`;

/** Works without a script: CSS shows the place whose radio button is selected. */
const showPlace = (index: number) =>
  `#p${index}:checked~section:nth-of-type(${index + 1}){display:flex}
#p${index}:checked~nav label:nth-child(${index + 1}){color:#b93028;font-weight:600}
#p${index}:focus-visible~nav label:nth-child(${index + 1}){outline:.06rem solid #2b5f9e;outline-offset:-.09rem}`;

interface Line {
  readonly expect: string;
  readonly ball: string;
  /** The ball's column. */
  readonly hit: number;
  /**
   * One count for each column, with 0 in the column that was hit.
   */
  readonly misses: readonly number[];
}

/** Connects the hits. One unit of the drawing is one draw high and one column wide. */
const drawPolyline = (lines: readonly Line[], width: number) => {
  // Adding 0.5 moves a point to the middle of its cell: a hit in column 3 of the first row becomes
  // 3.5,0.5.
  const points = lines.map(({ hit }, row) => `${hit + 0.5},${row + 0.5}`).join(' ');
  const height = lines.length;
  // The factor 0.78 must equal the row height in the style, or the line drifts away from the
  // balls. The drawing is stretched to the table without keeping its ratio, and the non-scaling
  // stroke keeps the line equally thick in both directions.
  return `<svg style="height:${height * 0.78}rem" viewBox="0 0 ${width} ${height}" preserveAspectRatio="none"><polyline vector-effect="non-scaling-stroke" points="${points}"/></svg>`;
};

const drawLine = ({ expect, ball, misses }: Line, showsMisses: boolean) => {
  // A count of 0 is the hit, so the ball is printed there even when misses are hidden. The end
  // tags of cells and rows are left out, which HTML allows.
  const cells = misses.map((count) => {
    if (count === 0) return `<td><b>${ball}</b>`;
    return `<td>${showsMisses ? count : ''}`;
  });
  // A number that can't be read as one gives NaN here, and the row stays unmarked.
  return `<tr${Number(expect) % 5 === 0 ? ' class=fifth' : ''}><th>${expect}${cells.join('')}`;
};

const drawTotals = (lines: readonly Line[], columns: readonly string[]) => {
  const rows = Object.entries(totals).map(([name, sum]) => {
    // Sums the shown lines only, but their counts can reach back into the hidden draws. With 30
    // shown after 60 hidden ones, a column without a hit has 61 in the first shown row and 90 in
    // the last, so its greatest miss is 90.
    const cells = columns.map((_, column) => sum(lines.map(({ misses }) => misses[column] ?? 0)));
    return `<tr><th>${name}<td>${cells.join('<td>')}`;
  });
  return `<tfoot>${rows.join('')}`;
};

/** Renders the trend chart of a lottery, with the settings from its address. */
export const drawTrend = (draws: Draws, lottery: Lottery, query: URLSearchParams): string => {
  const places = charts[lottery.family].places.split(' ');
  const columns = charts[lottery.family].columns.split(' ');
  // A missing size gives 0 and a text gives NaN, and both fall back to 30. Other values are held
  // between 1 and 120, so 500 becomes 120 and -5 becomes 1. The size must not be 0, since
  // slice(-0) in listLines would keep every row.
  const size = Math.min(120, Math.max(1, Math.trunc(Number(query.get('pageSize'))) || 30));
  const isFalling = query.get('orderBy') === 'DESC';
  // A part is shown unless the address says exactly "false", so a missing setting means shown.
  const isShown = (name: string) => query.get(name) !== 'false';
  const rows = listRows(draws, lottery, size + LEAD);

  // In HK6 the column is the last digit, so ball 37 hits column 7. In the other families the ball
  // must be spelled like its column, such as "07". A ball that isn't found gives -1, which matches
  // no column.
  const findHit = (ball: string) =>
    lottery.family === 'HK6' ? Number(ball) % 10 : columns.indexOf(ball);

  const listLines = (place: number): readonly Line[] => {
    const balls = rows.map((row) => row.balls[place] ?? '');
    const hits = balls.map(findHit);
    const lines = countMisses(hits, columns.length).map((misses, index) => ({
      expect: rows[index]?.expect ?? '',
      ball: balls[index] ?? '',
      hit: hits[index] ?? 0,
      misses,
    }));
    // The hidden draws are dropped only after counting. Cutting them earlier would start the
    // counts again at the first shown row.
    return lines.slice(-size);
  };

  const drawPlace = (place: number) => {
    const lines = listLines(place);
    // Falling order puts the newest draw on top. In rising order it is the last row, and the
    // reversed flex column makes the section start scrolled to its bottom, where that draw is. The
    // polyline must get the same order as the rows.
    const shown = isFalling ? lines.toReversed() : lines;
    return `<section${isFalling ? '' : ' class=rising'}><div>
${isShown('showPolyline') ? drawPolyline(shown, columns.length) : ''}
<table><thead><tr><th>期号<th>${columns.join('<th>')}
<tbody>${shown.map((line) => drawLine(line, isShown('showDisappear'))).join('\n')}
${isShown('showStatistic') ? drawTotals(lines, columns) : ''}</table></div></section>`;
  };

  // The first radio button is checked, so one section is visible from the start. The ids tie each
  // button to its label and to its rules in showPlace.
  const choices = places.map(
    (_, index) => `<input type=radio name=place id=p${index}${index === 0 ? ' checked' : ''}>`,
  );
  return `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${lottery.name}走势图</title>
<style>${style}
${places.map((_, index) => showPlace(index)).join('\n')}</style>
${choices.join('')}
<nav>${places.map((place, index) => `<label for=p${index}>${place}</label>`).join('')}</nav>
${places.map((_, index) => drawPlace(index)).join('\n')}`;
};
