import type { QuickTool } from '../../../domain/bets/quickSelect';
import styles from './SelectionPanel.module.css';

const tools: readonly (readonly [tool: QuickTool, text: string])[] = [
  ['all', '全'],
  ['big', '大'],
  ['small', '小'],
  ['odd', '单'],
  ['even', '双'],
  ['clear', '清'],
];

interface Props {
  readonly rowIndex: number;
  readonly onSelect: (rowIndex: number, tool: QuickTool) => void;
}

/** Buttons that select many bars of a row at once. */
export const QuickTools = ({ rowIndex, onSelect }: Props) => (
  <span className={styles.tools}>
    {tools.map(([tool, text]) => (
      <button key={tool} type="button" onClick={() => onSelect(rowIndex, tool)}>
        <span>{text}</span>
      </button>
    ))}
  </span>
);
