import { useState } from 'react';
import { ChatGroupNotice, type NoticeKind } from '../../../domain/chat/ChatGroupNotice';
import { usePage } from '../../../navigation/PageContext';
import type { PageArgs } from '../../../navigation/Pages';
import { lotteries } from '../../../services/lottery/lotteries';
import { showToast } from '../../../ui/dialog/showToast';
import { LotteryGrid } from '../../../ui/lottery/LotteryGrid';
import { EditPage } from '../../../ui/page/EditPage';
import { LineActionBar } from '../../../ui/rows/LineActionBar';
import { LineTitleBar } from '../../../ui/rows/LineTitleBar';
import { useSendCommand } from '../../../ui/useSendCommand';
import { NoticeTexts } from './NoticeTexts';
import styles from './SetGroupNotice.module.css';

const kinds = [
  { kind: 'text', label: '文字公告' },
  { kind: 'lottery', label: '开奖公告' },
] as const satisfies readonly { readonly kind: NoticeKind; readonly label: string }[];

const findKind = (type: string | undefined) => kinds.find(({ kind }) => kind === type)?.kind;

/**
 * Edits the notice above a group's messages: texts, or the draws of some lotteries. Saving keeps the list of the
 * other kind.
 */
export const SetGroupNotice = ({ group }: PageArgs<'SetGroupNotice'>) => {
  const { close } = usePage<'SetGroupNotice'>();
  const send = useSendCommand();
  const { id: groupId, name, noticeJson: notice } = group;
  const [kind, setKind] = useState(notice ? findKind(notice.noticeType) : 'text');
  const [texts, setTexts] = useState(notice?.listNoticeTexts ?? []);
  // A lottery that is no longer offered can't be deselected, and would take up a place.
  const [lotteryIds, setLotteryIds] = useState(
    notice?.listLotteries.flatMap(({ id }) => (lotteries.find(id) ? [id] : [])) ?? [],
  );

  const choose = (id: number) => {
    if (lotteryIds.includes(id)) setLotteryIds(lotteryIds.filter((chosen) => chosen !== id));
    else if (lotteryIds.length < 3) setLotteryIds([...lotteryIds, id]);
    else showToast('展示彩种已超上限');
  };

  const save = () => {
    if (!kind) showToast('请选择公告类型');
    else if (texts.length > 3) showToast('最多只能添加3条文字公告');
    else if (lotteryIds.length > 3) showToast('最多只能添加3个彩种');
    else {
      const noticeJson = ChatGroupNotice.toJsonText(kind, texts, lotteryIds);
      if (send('saveGroupInfo', { groupId, noticeJson })) close();
    }
  };

  return (
    <EditPage onCancel={close} onSave={save}>
      <div className={styles.page}>
        <LineActionBar text="群组名称：" value={name} />
        <LineActionBar text="群ID：" value={groupId} />
        <div aria-label="公告类型" className={styles.kinds} role="radiogroup">
          公告类型：
          {kinds.map((one) => (
            <label key={one.kind}>
              <input
                checked={one.kind === kind}
                name="kind"
                onChange={() => setKind(one.kind)}
                type="radio"
              />
              <span>{one.label}</span>
            </label>
          ))}
        </div>
        {kind === 'text' && <NoticeTexts onChange={setTexts} texts={texts} />}
        {kind === 'lottery' && (
          <>
            <LineTitleBar title="请选择开奖彩种（注：最多可选择三个）" />
            <LotteryGrid chosenIds={lotteryIds} onSelected={({ id }) => choose(id)} />
          </>
        )}
      </div>
    </EditPage>
  );
};
