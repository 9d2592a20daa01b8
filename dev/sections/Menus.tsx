/*
 * Tries the ways of choosing something: a bottom sheet, a side drawer, a menu in the title bar and
 * a long press. The sheet and the drawer are awaited like questions and give the choice, or
 * nothing when closed without one. Most results appear as a toast; the greeting is kept in state.
 */
import { useState } from 'react';
import { Button } from '../../src/ui/Button';
import { copyText } from '../../src/ui/copyText';
import { askInDialog } from '../../src/ui/dialog/askInDialog';
import { chooseInSheet } from '../../src/ui/dialog/chooseInSheet';
import { DrawerFrame } from '../../src/ui/dialog/DrawerFrame';
import { showToast } from '../../src/ui/dialog/showToast';
import { Page } from '../../src/ui/page/Page';
import { GameTypeActionMenu } from '../../src/ui/pickers/GameTypeActionMenu';
import { useLongPress } from '../../src/ui/useLongPress';
import styles from './Menus.module.css';

const remarks = ['福利红包', '整点红包', '大神红包', '节日红包', '鸿运红包', '拼手气红包'].map(
  (text) => ({ text }),
);
const messageActions = ['@TA', '禁言', '转发', '复制', '删除', '多选'].map((text) => ({ text }));
const members = Array.from({ length: 24 }, (_, index) => `群友${index + 1}`);

/**
 * Serves both the message button and the long press, so it stands outside the component.
 */
const openMessageActions = async () => {
  const action = await chooseInSheet({ label: '消息', choices: messageActions });
  showToast(action?.text ?? '没有选择');
};

/**
 * Any answer comes from a member button, which passes its name to answer. The copy button in the
 * head doesn't call answer, so it gives the dialog no result.
 */
const openDrawer = async () => {
  const member = await askInDialog<string>(
    (answer) => (
      <DrawerFrame
        head={
          <div className={styles.head}>
            <h2>河畔茶友群</h2>
            <p>
              ID：1000000286
              <button type="button" onClick={() => copyText('1000000286')}>
                复制
              </button>
            </p>
          </div>
        }
      >
        {members.map((name) => (
          <button key={name} type="button" className={styles.member} onClick={() => answer(name)}>
            {name}
          </button>
        ))}
      </DrawerFrame>
    ),
    { frame: 'drawer', label: '群资料' },
  );
  // With no member chosen the fallback text is shown.
  showToast(member ?? '没有选择');
};

export const Menus = () => {
  // Holds one of the objects of remarks itself, and the same object is passed to the sheet as the
  // current choice.
  const [remark, setRemark] = useState(remarks[0]);
  // These props are spread before the button's own onClick, and in JSX the later one wins. An
  // ordinary tap therefore shows its toast.
  const longPress = useLongPress(openMessageActions);
  return (
    <div className={styles.phone}>
      <Page
        title="菜单"
        left={null}
        right={<GameTypeActionMenu showSummary selected={({ text }) => showToast(text)} />}
      >
        <div className={styles.list}>
          <Button
            look="outlined"
            onClick={async () => {
              const chosen = await chooseInSheet({
                label: '祝福语',
                choices: remarks,
                current: remark,
              });
              // Closing the sheet without a choice leaves the earlier greeting in place.
              if (chosen) setRemark(chosen);
            }}
          >
            {remark?.text}
          </Button>
          <Button look="outlined" onClick={openMessageActions}>
            消息
          </Button>
          <Button look="outlined" onClick={openDrawer}>
            侧栏
          </Button>
          <Button look="outlined" {...longPress} onClick={() => showToast('点按')}>
            长按
          </Button>
        </div>
      </Page>
    </div>
  );
};
