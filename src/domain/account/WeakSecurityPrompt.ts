import { readFigure, readLabel } from '../json/read';
import { record } from '../json/record';

/** The server's advice on how to secure the account better. */
export interface WeakSecurityPrompt extends ReturnType<typeof WeakSecurityPrompt.fromJson> {}
export const WeakSecurityPrompt = {
  fromJson: record({
    /** Name of the page to open. */
    targetWidget: readLabel,
    title: readLabel,
    /** HTML. */
    message: readFigure,
    okText: readLabel,
    cancelText: readLabel,
    /** "confirm" has two buttons, "alert" one. */
    dialogType: readLabel,
  }),
};
