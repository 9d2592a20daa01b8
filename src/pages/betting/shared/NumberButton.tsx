import type { Wave } from '../../../domain/lottery/findWave';
import type { BarSizes, RowBar } from '../../../domain/playmodes/PlayMode';
import styles from './NumberButton.module.css';

/** Default sizes, in pixels of the 1080-wide design. */
const usualSizes = {
  round: { width: 115, height: 115, xMargin: 26, topMargin: 0, bottomMargin: 20, fontSize: 60 },
  square: { width: 183, height: 94, xMargin: 26, topMargin: 0, bottomMargin: 25, fontSize: 42 },
} satisfies Record<string, Required<BarSizes>>;

export type BarShape = keyof typeof usualSizes;

type Sizes = { readonly [Name in keyof BarSizes]-?: number };

export const findBarSizes = (shape: BarShape, bar: BarSizes, row: BarSizes = {}): Sizes => {
  const find = (name: keyof BarSizes) => bar[name] ?? row[name] ?? usualSizes[shape][name];
  return {
    width: find('width'),
    height: find('height'),
    xMargin: find('xMargin'),
    topMargin: find('topMargin'),
    bottomMargin: find('bottomMargin'),
    fontSize: find('fontSize'),
  };
};

const rem = (pixels: number) => `${pixels / 100}rem`;

interface Props {
  readonly shape: BarShape;
  readonly bar: RowBar;
  /** The bar's row, which can set the sizes of all its bars. */
  readonly row?: BarSizes;
  readonly isTicked: boolean;
  readonly disabled?: boolean;
  /** The colour of a Mark Six ball. */
  readonly wave?: Wave | undefined;
  readonly onPress: () => void;
}

/** Splits the numbers of a sign into two lines. Labels without numbers can break anywhere. */
const breakLabel = (label: string) => {
  const numbers = label.trim().split(/[ ,]+/);
  const middle = Math.floor(numbers.length / 2);
  const halves = [numbers.slice(0, middle), numbers.slice(middle)];
  return halves
    .map((half) => half.join('\u00a0'))
    .join(' ')
    .trim();
};

/** A line from the server. Until it arrives, a hidden typical text keeps its place. */
const Note = (props: {
  readonly text?: string | undefined | 0;
  readonly typical: string;
  readonly className?: string | undefined;
}) => (
  <small className={`${props.className ?? ''} ${props.text ? '' : styles.pending}`}>
    {props.text || props.typical}
  </small>
);

/** A number or an option to bet on. The gap around it reacts to touches too. */
export const NumberButton = ({
  shape,
  bar,
  row,
  isTicked,
  disabled = false,
  wave,
  onPress,
}: Props) => {
  const { width, height, xMargin, topMargin, bottomMargin, fontSize } = findBarSizes(
    shape,
    bar,
    row,
  );
  const { bonus, bar: label } = bar;
  const odds = bonus !== undefined && bonus > 0 ? bonus : undefined;
  return (
    <button
      type="button"
      className={`${styles.button} ${styles[shape]}`}
      style={{ padding: `${rem(topMargin)} ${rem(xMargin)} ${rem(bottomMargin)}` }}
      data-wave={wave}
      aria-pressed={isTicked}
      disabled={disabled}
      onClick={onPress}
    >
      <span
        className={styles.face}
        style={{
          minWidth: rem(width),
          minHeight: rem(height),
          fontSize: rem(fontSize),
        }}
      >
        {bar.text}
        {shape === 'square' && bonus !== undefined && (
          // The prefix distinguishes odds from the numbers of a sign.
          <Note
            className={styles.odds}
            typical="赔0.000"
            text={odds && (label === undefined ? `${odds}` : `赔${odds}`)}
          />
        )}
        {label !== undefined && (
          <Note typical={breakLabel('00,00,00,00')} text={breakLabel(label)} />
        )}
      </span>
      {shape === 'round' && odds && <small>{odds.toFixed(3)}</small>}
    </button>
  );
};
