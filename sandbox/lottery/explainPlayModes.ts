import { priceCatalogue } from '../betting/priceCatalogue';
import type { Lottery } from '../state/Draws';

/** Renders the rules of a lottery from the descriptions of its play modes. */
export const explainPlayModes = (lottery: Lottery, time: number): string => {
  const modes = priceCatalogue(lottery, time).map(({ name, subPlayModelList }) => {
    const subs = subPlayModelList
      .filter(({ disable, instruction }) => !disable && instruction)
      .map((sub) => `<dt>${sub.name || name}<dd>${sub.instruction}`);
    return subs.length > 0 ? `<h2>${name}</h2><dl>${subs.join('')}</dl>` : '';
  });
  return `<p>${lottery.frequencyRemark}。每一期的结果都是独立的，以前开出的号码不影响以后的结果。</p>${modes.join('')}`;
};
