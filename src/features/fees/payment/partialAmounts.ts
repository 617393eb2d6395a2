const LEAST = 1000;

/** The school takes no less than 1000, unless less is due. */
export const limitAmount = (amount: number, due: number) => Math.min(Math.max(amount, LEAST), due);

/** The number in a field, in the digits and with the group sign that the device writes; undefined when it is none. */
export function readTypedAmount(text: string): number | undefined {
  const digits = Array.from({ length: 10 }, (_, digit) => digit.toLocaleString());
  const groupSigns = [...(1_111_111).toLocaleString()].filter((sign) => sign !== digits[1]);
  const plain = [...text]
    .filter((sign) => !groupSigns.includes(sign))
    .map((sign) => {
      const digit = digits.indexOf(sign);
      return digit >= 0 ? digit : sign;
    });
  return /^\d*$/.test(plain.join('')) ? Number(plain.join('')) : undefined;
}
