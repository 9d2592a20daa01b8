import type { ReactNode } from 'react';
import { DateUtil } from '../../domain/time/DateUtil';
import styles from './RecordRow.module.css';
import { Toned, type TonedText } from './Toned';

/** The texts of a record's row, line by line. */
export interface RecordTexts {
  /** Small text above the name, such as "订单号：8012…" or the owner's name. */
  readonly caption?: string;
  /** In milliseconds. Shown at the right end of the caption. */
  readonly time?: number | undefined;
  readonly name: string;
  /** Shown beside the name: the draw, the round or the teams. */
  readonly detail?: ReactNode;
  /** Shown at the right end of the name, with sign and unit. */
  readonly money?: TonedText;
  /** The lines below the name, each with a left and a right text. */
  readonly notes?: readonly (readonly [left: string, right?: TonedText | undefined])[];
}

interface Props extends RecordTexts {
  /** Makes the whole row a button. */
  readonly onOpen?: () => void;
}

/** A record in a list: a bet, a ledger entry, a login. */
export const RecordRow = ({ caption, time, name, detail, money, notes = [], onOpen }: Props) => {
  const lines = (
    <>
      {(caption !== undefined || time !== undefined) && (
        <span className={styles.caption}>
          <span>{caption}</span>
          {time !== undefined && <span>{DateUtil.formatDateTimeFromMilliseconds(time)}</span>}
        </span>
      )}
      <span className={styles.main}>
        <span>
          <b>{name}</b> {detail && <span className={styles.detail}>{detail}</span>}
        </span>
        {money && (
          <b>
            <Toned {...money} />
          </b>
        )}
      </span>
      {notes.map(([left, right], index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: lines are identified by their place.
        <span className={styles.note} key={index}>
          <span>{left}</span>
          {right && <Toned {...right} />}
        </span>
      ))}
    </>
  );
  return onOpen ? (
    <button className={styles.record} onClick={onOpen} type="button">
      {lines}
    </button>
  ) : (
    <div className={styles.record}>{lines}</div>
  );
};
