import { useState } from 'react';
import { Button } from '../../src/ui/Button';
import { showToast } from '../../src/ui/dialog/showToast';
import { Switch } from '../../src/ui/form/Switch';
import { LineActionBar } from '../../src/ui/rows/LineActionBar';
import { LineSection } from '../../src/ui/rows/LineSection';
import styles from './Rows.module.css';

const open = () => showToast('打开');
const notice = '周末的活动改到下午三点开始，请大家提前十分钟到江滩集合';

export const Rows = () => {
  const [isMuted, setIsMuted] = useState(false);
  return (
    <div className={styles.page}>
      <LineSection>
        <LineActionBar
          text="群组头像"
          value={<span className={styles.picture} />}
          onClicked={open}
        />
        <LineActionBar text="群ID" value="1000000286" copyText="1000000286" />
        <LineActionBar text="群组名称" value="河畔茶友群" onClicked={open} />
      </LineSection>
      <LineSection>
        <LineActionBar text="设置群公告" value={notice} onClicked={open} />
        <LineActionBar
          text="全员禁言"
          rightButton={<Switch value={isMuted} onChange={setIsMuted} />}
        />
      </LineSection>
      <LineSection>
        <LineActionBar text="创建时间：" value="2026-05-18" />
        <LineActionBar text="群成员数：" value="86 人" />
      </LineSection>
      <Button look="final">解散群组</Button>
    </div>
  );
};
