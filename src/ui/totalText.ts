/** What is to pay: "135.0", "1433.95". As it'll be charged, never rounded to fewer decimals than it has. */
export function totalText(amount: number): string {
  const exact = String(Number(amount.toFixed(3)));
  return exact.includes('.') ? exact : `${exact}.0`;
}
