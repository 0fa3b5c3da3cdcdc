/** The last character of an ID number, from its first seventeen. */
export function idCheckDigit(digits: string): string {
  const sum = [...digits].reduce((total, digit, index) => total + Number(digit) * (2 ** (17 - index) % 11), 0);
  return '10X98765432'[sum % 11];
}

const CODE_LETTERS = '0123456789ABCDEFGHJKLMNPQRTUWXY';

/** The last character of a company's credit code, from its first seventeen. */
export function creditCheckDigit(letters: string): string {
  const sum = [...letters].reduce(
    (total, letter, index) => total + CODE_LETTERS.indexOf(letter) * (3 ** index % 31),
    0,
  );
  return CODE_LETTERS[(31 - (sum % 31)) % 31];
}

export const isIdNumber = (text: string) => idCheckDigit(text.slice(0, 17)) === text.slice(17).toUpperCase();

export const isCreditCode = (text: string) =>
  new RegExp(`^[${CODE_LETTERS}]{18}$`).test(text) && creditCheckDigit(text.slice(0, 17)) === text[17];

export function isCardNumber(text: string): boolean {
  const weighed = [...text].reverse().map((digit, index) => Number(digit) * (index % 2 ? 2 : 1));
  return (
    /^\d{12,19}$/.test(text) && weighed.reduce((sum, value) => sum + (value > 9 ? value - 9 : value), 0) % 10 === 0
  );
}
