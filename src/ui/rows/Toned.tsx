import styles from './Toned.module.css';

/** The meaning of a text about money or a bet: paid, won, returned, open, or neutral. */
export type Tone = 'out' | 'won' | 'returned' | 'open' | 'quiet';

export interface TonedText {
  readonly text: string;
  readonly tone: Tone;
}

/** A text in the colour of its meaning. */
export const Toned = ({ text, tone }: TonedText) => <span className={styles[tone]}>{text}</span>;
