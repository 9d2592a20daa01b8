import { openLayer } from '../../navigation/layers';
import type { DialogHandle } from './openDialog';
import { changeOverlays, getOverlays, nextOverlayId } from './overlays';
import { PopupMenu } from './PopupMenu';

interface Options {
  readonly anchor: Element;
  readonly items: readonly string[];
  /** Items per row, by default three, or two for four items. */
  readonly maxColumn?: number;
  readonly onClickMenu: (item: string) => void;
}

const chooseColumns = (count: number) => (count === 4 ? 2 : Math.min(count, 3));

/** Opens a small menu that points at its anchor. The focused field keeps its keyboard. */
export const showPopupMenu = ({ anchor, items, maxColumn, onClickMenu }: Options): DialogHandle => {
  const id = nextOverlayId();
  const close = () => {
    closeLayer();
    if (getOverlays().menu?.id === id) changeOverlays({ menu: undefined });
  };
  const closeLayer = openLayer(close);
  const content = (
    <PopupMenu
      key={id}
      anchor={anchor.getBoundingClientRect()}
      items={items}
      columns={maxColumn ?? chooseColumns(items.length)}
      onChoose={(item) => {
        close();
        onClickMenu(item);
      }}
      onLeave={close}
    />
  );
  changeOverlays({ menu: { id, content } });
  return { close };
};
