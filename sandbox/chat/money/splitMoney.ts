/** Splits an amount in thousandths into random shares of whole 分, none of them empty. */
export const splitMoney = (total: number, count: number, random: () => number): number[] => {
  let rest = total / 10;
  return Array.from({ length: count }, (_, index) => {
    const left = count - index;
    const highest = left === 1 ? rest : Math.floor((2 * rest) / left) - 1;
    const share = left === 1 ? rest : 1 + Math.floor(random() * highest);
    rest -= share;
    return share * 10;
  });
};
