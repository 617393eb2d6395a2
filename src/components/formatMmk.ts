/** "1,500,000 MMK", grouped as the device writes numbers. */
export const formatMmk = (amount: number) => `${amount.toLocaleString()} MMK`;
