import { Loaded } from '../page/Loaded';
import { useCode } from '../useCode';
import type { HtmlProps } from './HtmlView';

const fetchView = () => import('./HtmlView');

/** Renders a text that the server sends as HTML. */
export const HtmlText = (props: HtmlProps) => (
  <Loaded load={useCode(fetchView)}>{({ HtmlView }) => <HtmlView {...props} />}</Loaded>
);
