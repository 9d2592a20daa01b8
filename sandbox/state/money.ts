/** An amount as the server writes it: "cent" in thousandths, "amount" in 元 with two decimals, or three if it needs them. */
export const money = (cent: number) => ({ cent, amount: decimal(cent) });

export const decimal = (cent: number): string => (cent / 1000).toFixed(cent % 10 ? 3 : 2);
