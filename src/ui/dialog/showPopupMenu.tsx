import { openLayer } from '../../navigation/layers';
import type { DialogHandle } from './openDialog';
import { changeOverlays, getOverlays, nextOverlayId } from './overlays';
import { PopupMenu } from './PopupMenu';

interface Options {
  readonly anchor: Element;
  readonly items: readonly string[];
  /** Cells in a row; four items make two rows of two, five or six make rows of three. */
  readonly maxColumn?: number;
  readonly onClickMenu: (item: string) => void;
}

const chooseColumns = (count: number) => (count === 4 ? 2 : Math.min(count, 3));

/** A small menu that points at what it is about. The field in use keeps the focus and its keyboard. */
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
