import { HtmlView } from '../../ui/html/HtmlView';
import styles from './NoticeText.module.css';
import { isHtml } from './writeInLine';

/** The card around the text has the outer space. */
const htmlStyle = { body: { margin: '0' }, p: { margin: '0 0 0.24rem' } };

/** What a notice says, plain or in HTML. */
export const NoticeText = ({ text }: { readonly text: string }) =>
  isHtml(text) ? (
    <HtmlView html={text} style={htmlStyle} />
  ) : (
    <p className={styles.text}>{text.trim()}</p>
  );
