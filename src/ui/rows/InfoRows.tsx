import type { ComponentProps } from 'react';
import { LineInfo } from './LineInfo';
import { LineTitleBar } from './LineTitleBar';

export interface InfoRow extends ComponentProps<typeof LineInfo> {
  readonly label: string;
  readonly isShown?: boolean;
}

interface Props {
  readonly title?: string;
  readonly rows: readonly InfoRow[];
}

/** Rows of labels and values, for detail pages. */
export const InfoRows = ({ title, rows }: Props) => (
  <>
    {title && <LineTitleBar title={title} />}
    {rows
      .filter(({ isShown = true }) => isShown)
      .map(({ isShown: _, ...row }) => (
        <LineInfo key={row.label} {...row} />
      ))}
  </>
);
