import type { Json } from '../json/parseJson';
import { asMap, readId, readLabel } from '../json/read';

/** A banner, whose content is a picture's address, or a notice. */
export interface AdvAdvertisement {
  readonly id: string;
  readonly content: string;
  readonly title: string;
  readonly linkUrl: string;
  readonly date: string;
}

export const AdvAdvertisement = {
  fromJson(json: Json): AdvAdvertisement {
    const map = asMap(json);
    return {
      id: readId(map, 'id'),
      content: readLabel(map, 'content'),
      title: readLabel(map, 'title'),
      linkUrl: readLabel(map, 'link_url'),
      date: readLabel(map, 'date'),
    };
  },
};
