import { RouteHelper } from '../../../navigation/RouteHelper';
import { Icon } from '../../../ui/Icon';
import { iconPlusCircle } from '../../../ui/icons/chat';
import { iconDelete, iconEdit } from '../../../ui/icons/common';
import { NoRecordPage } from '../../../ui/page/NoRecordPage';
import { LineTitleBar } from '../../../ui/rows/LineTitleBar';
import styles from './NoticeTexts.module.css';

interface Props {
  readonly texts: readonly string[];
  readonly onChange: (texts: readonly string[]) => void;
}

const askText = (text = '') =>
  RouteHelper.pushWidget('TextEditWidget', {
    title: '请输入公告内容',
    text,
    hint: '请填写群组公告，1-100个字',
    lines: 5,
    maxLength: 100,
  });

/** The texts of a notice, newest first. Each can be edited or deleted. */
export const NoticeTexts = ({ texts, onChange }: Props) => {
  const add = async () => {
    const text = await askText();
    if (text !== undefined) onChange([text, ...texts]);
  };

  const edit = async (place: number) => {
    const text = await askText(texts[place]);
    if (text !== undefined) onChange(texts.map((old, index) => (index === place ? text : old)));
  };

  return (
    <div className={styles.list}>
      <div className={styles.head}>
        <LineTitleBar title="请添加文字公告（注：最多可添加三个）" />
        {texts.length < 3 && (
          <button aria-label="添加文字公告" onClick={add} title="添加文字公告" type="button">
            <Icon path={iconPlusCircle} />
          </button>
        )}
      </div>
      {texts.length === 0 && <NoRecordPage text="您还没有添加任何文字公告" />}
      {texts.map((text, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: two texts can be the same
        <div className={styles.notice} key={place}>
          <p>{text}</p>
          <button aria-label={`编辑公告${place + 1}`} onClick={() => edit(place)} type="button">
            <Icon path={iconEdit} size={60} />
          </button>
          <button
            aria-label={`删除公告${place + 1}`}
            onClick={() => onChange(texts.filter((_, index) => index !== place))}
            type="button"
          >
            <Icon path={iconDelete} size={60} />
          </button>
        </div>
      ))}
    </div>
  );
};
