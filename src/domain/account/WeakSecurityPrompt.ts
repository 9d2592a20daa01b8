import type { Json } from '../json/parseJson';
import { asMap, readFigure, readLabel } from '../json/read';

/** The server's advice to secure the account better. */
export interface WeakSecurityPrompt {
  /** Name of the page that helps. */
  readonly targetWidget: string;
  readonly title: string;
  /** HTML. */
  readonly message: string;
  readonly okText: string;
  readonly cancelText: string;
  /** "confirm" has two buttons, "alert" one. */
  readonly dialogType: string;
}

export const WeakSecurityPrompt = {
  fromJson(json: Json): WeakSecurityPrompt {
    const map = asMap(json);
    return {
      targetWidget: readLabel(map, 'targetWidget'),
      title: readLabel(map, 'title'),
      message: readFigure(map, 'message'),
      okText: readLabel(map, 'okText'),
      cancelText: readLabel(map, 'cancelText'),
      dialogType: readLabel(map, 'dialogType'),
    };
  },
};
