import { Fragment } from 'react';
import { findLotteryFamily } from '../../../domain/lottery/LotteryFamily';
import type { PlayMode } from '../../../domain/playmodes/PlayMode';
import {
  type CheckedMenuIndex,
  PlayModeMenu as Menu,
  type SubPlayModeMenu,
} from '../../../domain/playmodes/PlayModeMenu';
import { OpenCodeK3 } from '../../../ui/lottery/OpenCodeK3';
import { DropDown } from '../../../ui/page/DropDown';
import styles from './PlayModeMenu.module.css';

interface Props {
  readonly lotteryId: number;
  readonly playModes: readonly PlayMode[];
  readonly checkedMenuIndex: CheckedMenuIndex;
  readonly onMenuClicked: (index: CheckedMenuIndex) => void;
  readonly onClose: () => void;
}

/** Explains a play mode of quick-three with an example throw. */
const Dice = ({ entry: { code, bonusText, diceFaces } }: { entry: SubPlayModeMenu }) => (
  <>
    {bonusText && <small>{bonusText}倍</small>}
    <span className={styles.dice}>
      {diceFaces.map((face, index) => {
        const key = String(index);
        return (
          <Fragment key={key}>
            {index > 0 && code === 'hz_hz' && '+'}
            <OpenCodeK3 code={face} />
          </Fragment>
        );
      })}
    </span>
  </>
);

/** The menu of all sub play modes. It covers the page. */
export const PlayModeMenu = ({
  lotteryId,
  playModes,
  checkedMenuIndex,
  onMenuClicked,
  onClose,
}: Props) => {
  const hasDice = findLotteryFamily(lotteryId) === 'K3';
  const groups = hasDice
    ? [{ name: '', subPlayModeMenu: Menu.flatK3PlayModeList(playModes) }]
    : Menu.flatPlayModeList(playModes);
  const isChecked = ({ modeIndex, subModeIndex }: CheckedMenuIndex) =>
    modeIndex === checkedMenuIndex.modeIndex && subModeIndex === checkedMenuIndex.subModeIndex;
  return (
    <DropDown isWide onClose={onClose}>
      <div className={styles.menu}>
        {groups
          .filter(({ subPlayModeMenu }) => subPlayModeMenu.length > 0)
          .map(({ name, subPlayModeMenu }) => (
            <section key={name}>
              {name && <h2>{name}</h2>}
              <div className={styles.entries}>
                {subPlayModeMenu.map((entry) => (
                  <button
                    key={entry.code}
                    type="button"
                    aria-current={isChecked(entry)}
                    onClick={() => {
                      onClose();
                      onMenuClicked(entry);
                    }}
                  >
                    {entry.name}
                    {hasDice && <Dice entry={entry} />}
                  </button>
                ))}
              </div>
            </section>
          ))}
      </div>
    </DropDown>
  );
};
