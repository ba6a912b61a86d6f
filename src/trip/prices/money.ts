/**
 * Adds amounts without the trace that binary fractions leave: 0.1 and 0.2 make 0.3, and what is taken away again leaves
 * 0. No currency has more than three decimals.
 */
export const addUp = (...amounts: number[]): number =>
  Number(amounts.reduce((total, amount) => total + amount, 0).toFixed(3));

const symbols: Readonly<Record<string, string>> = { EUR: '€', USD: '$' };

const group = (digits: string, separator: string) => digits.replace(/\B(?=(\d{3})+$)/g, separator);

/** 9876543.219 and "EUR" → "9,876,543.22 €" */
export function formatMoney(amount: number | string, currency = ''): string {
  const value = Number(amount) || 0;
  const sign = value < 0 ? '-' : '';
  const [whole, decimals] = Math.abs(value).toFixed(2).split('.');
  if (currency === 'KZT') return `${sign}${group(whole, ' ')} ₸`;
  return `${sign}${group(whole, ',')}.${decimals} ${symbols[currency] ?? currency}`.trimEnd();
}
