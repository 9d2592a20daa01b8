import { HtmlView } from '../../ui/html/HtmlView';
import styles from './NoticeText.module.css';
import { isHtml } from './writeInLine';

/** The surrounding card has its own margins. */
const htmlStyle = { body: { margin: '0' }, p: { margin: '0 0 0.24rem' } };

/** The text of a notice, plain or HTML. */
export const NoticeText = ({ text }: { readonly text: string }) =>
  isHtml(text) ? (
    <HtmlView html={text} style={htmlStyle} />
  ) : (
    <p className={styles.text}>{text.trim()}</p>
  );
