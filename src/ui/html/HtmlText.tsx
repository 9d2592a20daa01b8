import { useState } from 'react';
import { Loaded } from '../page/Loaded';
import { useLoad } from '../useLoad';
import type { HtmlProps } from './HtmlView';

let loaded: typeof import('./HtmlView') | undefined;

const loadView = async () => {
  loaded = await import('./HtmlView');
  return loaded;
};

/** Shows a text that the server writes in HTML. What reads it is loaded with the first one; later ones show at once. */
export const HtmlText = (props: HtmlProps) => {
  const [present] = useState(() => loaded);
  const load = useLoad(loadView);
  return (
    <Loaded load={present ? { ...load, value: present } : load}>
      {({ HtmlView }) => <HtmlView {...props} />}
    </Loaded>
  );
};
