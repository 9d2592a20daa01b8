/*
 * Puts the betting controls together in a phone-sized frame, for one lottery at a time. Betting
 * chooses the lottery, Lottery loads its play modes, and Panel holds the play mode, the selection
 * and the open menu. Taps go through tapBar, quickSelect or Selection.togglePosition, each of
 * which takes the current selection and yields the next one for Panel to store.
 */
import { useState } from 'react';
import { RuntimeData } from '../../src/device/RuntimeData';
import { quickSelect } from '../../src/domain/bets/quickSelect';
import { Selection } from '../../src/domain/bets/Selection';
import { tapBar } from '../../src/domain/bets/tapBar';
import { LotteryData } from '../../src/domain/lottery/LotteryData';
import type { LotteryInfo } from '../../src/domain/lottery/LotteryInfo';
import { mergeOdds } from '../../src/domain/playmodes/mergeOdds';
import type { PlayMode } from '../../src/domain/playmodes/PlayMode';
import { loadCatalogue } from '../../src/domain/playmodes/PlayModeData';
import { PlayModeMenu as Menu } from '../../src/domain/playmodes/PlayModeMenu';
import { helpEntries } from '../../src/pages/betting/controls/helpEntries';
import { PlayModeMenu } from '../../src/pages/betting/controls/PlayModeMenu';
import { SelectionPanel } from '../../src/pages/betting/controls/SelectionPanel';
import { LotteryHeader } from '../../src/pages/betting/shared/LotteryHeader';
import { LTextButton } from '../../src/pages/betting/shared/LTextButton';
import { LotteryBuyApi } from '../../src/server/apis/LotteryBuyApi';
import { startClock } from '../../src/services/clock';
import { announceDraws } from '../../src/services/lottery/announceDraws';
import { showToast } from '../../src/ui/dialog/showToast';
import { DropDownMenu } from '../../src/ui/page/DropDownMenu';
import { Loaded } from '../../src/ui/page/Loaded';
import { Page } from '../../src/ui/page/Page';
import { TitleButton } from '../../src/ui/page/TitleButton';
import { useLoad } from '../../src/ui/useLoad';
import styles from './Betting.module.css';

/** One lottery of each family. */
const samples = [1029, 1046, 1034, 1025, 1043, 1042, 1023];

// Set while the module loads, so it's in place before Betting can render and start a load.
RuntimeData.apiServer = `${location.origin}/api`;
startClock();
announceDraws();

/**
 * The catalogue is awaited before the bonuses are requested, so the two requests run one after the
 * other. If either fails, the whole load fails and there is nothing to merge.
 */
const loadPlayModes = async ({ id }: LotteryInfo) =>
  mergeOdds(await loadCatalogue(id), await LotteryBuyApi.getPlayModeBonus(id));

const Panel = ({
  lottery,
  playModes,
}: {
  /**
   * Read by the header, the mode menu and tapBar. The play modes below were loaded for this same
   * lottery, so the two props belong together.
   */
  lottery: LotteryInfo;
  playModes: readonly PlayMode[];
}) => {
  // A place is a pair of indexes into playModes and its subPlayModelList, not an object from them.
  // It means something only for the list it was made from.
  const [place, setPlace] = useState(Menu.resolvCheckedMenuIndex(playModes));
  // One value for all three menus, so opening one closes whichever was open. Undefined means that
  // all are closed.
  const [menu, setMenu] = useState<'modes' | 'help' | 'draws'>();
  const sub = playModes[place.modeIndex]?.subPlayModelList[place.subModeIndex];
  // Only the first render uses this argument. Later changes of play mode reset the selection in
  // choose, and the empty selection just satisfies the hook when there's no play mode.
  const [selection, setSelection] = useState<Selection>(
    sub ? Selection.initial(sub) : { bars: [], positions: [] },
  );
  // Has to stay below the hooks, because React needs the same hooks in the same order on each
  // render. An empty play mode list ends here and shows nothing.
  if (!sub) return null;

  // Changes the play mode and starts a new selection for it. The two belong together: a selection
  // made for one sub mode has bars and positions that need not fit another.
  const choose = (next: typeof place) => {
    // Looked up from next, because place keeps its old value until the next render.
    const chosen = playModes[next.modeIndex]?.subPlayModelList[next.subModeIndex];
    setPlace(next);
    if (chosen) setSelection(Selection.initial(chosen));
  };

  // Pressing the button of the open menu closes it; pressing another button switches straight to
  // that menu. With 'modes' open, toggle('modes') gives undefined and toggle('help') gives 'help'.
  const toggle = (next: typeof menu) => setMenu(menu === next ? undefined : next);

  return (
    <div className={styles.phone}>
      <Page
        title={
          <TitleButton isOpen={menu === 'modes'} onClick={() => toggle('modes')}>
            {sub.name}
          </TitleButton>
        }
        left={null}
        right={
          <button type="button" onClick={() => toggle('help')}>
            助手
          </button>
        }
      >
        <LotteryHeader
          lottery={lottery}
          isOpen={menu === 'draws'}
          onOpen={(isOpen) => setMenu(isOpen ? 'draws' : undefined)}
        />
        <SelectionPanel
          subPlayMode={sub}
          selection={selection}
          onPressBar={(bar) => {
            // The returned selection is stored even when there is a refusal, so tapBar decides
            // what remains selected. The toast only tells the reason.
            const result = tapBar(lottery, sub, selection, bar);
            setSelection(result.selection);
            if (result.refusal) showToast(result.refusal);
          }}
          onQuickSelect={(row, tool) => setSelection(quickSelect(sub, selection, row, tool))}
          onTogglePosition={(text) => setSelection(Selection.togglePosition(selection, text))}
        />
        {menu === 'modes' && (
          <PlayModeMenu
            lotteryId={lottery.id}
            playModes={playModes}
            checkedMenuIndex={place}
            onMenuClicked={choose}
            onClose={() => setMenu(undefined)}
          />
        )}
        {menu === 'help' && (
          <DropDownMenu
            entries={helpEntries}
            onChoose={({ name }) => showToast(name)}
            onClose={() => setMenu(undefined)}
          />
        )}
      </Page>
    </div>
  );
};

/**
 * Betting gives this component the lottery's id as its key. Another lottery therefore mounts a new
 * one, with a fresh load and a fresh Panel, and no selection carries over.
 */
const Lottery = ({ lottery }: { lottery: LotteryInfo }) => {
  const load = useLoad(() => loadPlayModes(lottery));
  return (
    <Loaded load={load}>{(playModes) => <Panel lottery={lottery} playModes={playModes} />}</Loaded>
  );
};

export const Betting = () => {
  // Starts with lottery 1029. An id that isn't among the lotteries shows the buttons with nothing
  // under them.
  const [shownId, setShownId] = useState(samples[0]);
  // The buttons follow the order of listInfos, not that of samples, and a sample id that listInfos
  // lacks is left out.
  const lotteries = LotteryData.listInfos.filter(({ id }) => samples.includes(id));
  return (
    <>
      <div className={styles.choices}>
        {lotteries.map(({ id, name }) => (
          <LTextButton
            key={id}
            label={name}
            checked={id === shownId}
            onPressed={() => setShownId(id)}
          />
        ))}
      </div>
      {lotteries
        .filter(({ id }) => id === shownId)
        .map((lottery) => (
          <Lottery key={lottery.id} lottery={lottery} />
        ))}
    </>
  );
};
