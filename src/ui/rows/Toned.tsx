import styles from './Toned.module.css';

/** What a text says of money or of a bet: paid out, won, given back, still open, or nothing of note. */
export type Tone = 'out' | 'won' | 'returned' | 'open' | 'quiet';

export interface TonedText {
  readonly text: string;
  readonly tone: Tone;
}

/** A text in the colour of what it says. */
export const Toned = ({ text, tone }: TonedText) => <span className={styles[tone]}>{text}</span>;
