import { from, readId, readLabel } from '../json/read';
import { record } from '../json/record';

/** A banner (`content` is a picture's address) or a notice. */
export interface AdvAdvertisement extends ReturnType<typeof AdvAdvertisement.fromJson> {}
export const AdvAdvertisement = {
  fromJson: record({
    id: readId,
    content: readLabel,
    title: readLabel,
    linkUrl: from('link_url', readLabel),
    date: readLabel,
  }),
};
