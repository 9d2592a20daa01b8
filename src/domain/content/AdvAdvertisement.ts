import { readId, readLabel } from '../json/read';
import { record } from '../json/record';

/** A banner (`content` is a picture's address) or a notice. */
export interface AdvAdvertisement extends ReturnType<typeof AdvAdvertisement.fromJson> {}
export const AdvAdvertisement = {
  fromJson: record({
    id: readId,
    content: readLabel,
    title: readLabel,
    date: readLabel,
  }),
};
